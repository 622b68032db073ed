/*
 * Sends server messages straight to the client's receiver and checks what the hero, a monster,
 * another hero and the screen make of them. Play places the monster once, and the stages up to
 * OthersChangeAndLeave rely on it; that stage sends it away, so a stage that needs it must come
 * earlier. The stages share the live hero, whose buffs, place, health and level carry over from
 * one to the next. BuffOf builds the buffs for the first two stages, and the last two need only
 * the hero and the messages.
 */
using Shared;

namespace ZV.Scenarios;

/// <summary>
/// A server buffs and shoves the hero, turns a monster, moves the hero's level and spreads the realm's news.
/// </summary>
public sealed class ServerNotices : Scenario
{
    private const int Monster = 900_001;
    private const int Stranger = 900_002;

    protected override void Play(Player player)
    {
        player.StartInField();
        // Three units from the hero, at the health of 50 from which the later damage and healing
        // are reckoned.
        var place = MyHero!.getPosition() + 3 * Vector3.UnitZ;
        player.Receiver.Send_EnterSector_MonsterList([
            ServerSteps.MonsterCalled("Restless Soldier", Monster, place, health: 50),
        ]);
        player.Wait(2);

        BuffsComeAndGo(player);
        AKnockbackEndsWhereTheServerSays(player);
        HealthSpeedAndSidesFollow(player);
        OthersChangeAndLeave(player);
        BonusesFollowTheLevelBeyondTheCap(player);
        NewsIsAnnounced(player);
    }

    private static void BuffsComeAndGo(Player player)
    {
        var receiver = player.Receiver;
        var stun = BuffOf("BUFF_Stun", "SE_Stun");
        var id = (_ID_Buff)stun.BuffZParamID;
        var (mine, its) = (MyHero!.getBuffManager(), UnitWith(Monster)!.getBuffManager());

        // The list goes to the hero alone, so the monster must still be without the buff.
        receiver.Send_BuffList_ToME(new() { m_BuffList = [stun] });
        Assert.Equal((true, false), (mine.HasBuff(id), its.HasBuff(id)));
        // The buff began with 1000 left, one second if read as milliseconds, and would be over
        // before the three-second wait ends. Still having it afterwards shows that the update took
        // hold. The monster is sent the same changed object.
        stun.LeftTime = 60_000;
        receiver.Send_UpdateBuff_ToME(stun);
        receiver.Send_AddBuff_ToAREA(Monster, stun);
        player.Wait(3);
        Assert.Equal((true, true), (mine.HasBuff(id), its.HasBuff(id)));

        receiver.Send_RemoveBuff_ToME(stun);
        receiver.Send_RemoveBuff_ToAREA(Monster, stun);
        player.Step(2);
        Assert.Equal((false, false), (mine.HasBuff(id), its.HasBuff(id)));

        // This pair carries only the buff's id, with no time or level, and must start and end it
        // just the same.
        receiver.Send_Unit_Buff_Start(Monster, (int)id);
        Assert.True(its.HasBuff(id));
        receiver.Send_Unit_Buff_End(Monster, (int)id);
        // Sent before the check, which so also shows that a resisted buff is not put on.
        receiver.Send_ResistBuff_ToCaster(Monster, new());
        Assert.False(its.HasBuff(id));
    }

    private static void AKnockbackEndsWhereTheServerSays(Player player)
    {
        var knockback = BuffOf("BUFF_Knockback", "SE_Knockback");
        var goal = MyHero!.getPosition() + Vector3.UnitX * 2;

        player.Receiver.Send_AddBuff_ToME(knockback);
        // The buff and the shove are separate messages: the first puts the state on the hero, the
        // second names the goal and the same buff id.
        player.Receiver.Send_Unit_Knockback(
            MyHero!.UnitIdx,
            goal,
            250,
            new() { BuffZParamID = knockback.BuffZParamID }
        );
        player.Wait(1);
        player.Receiver.Send_RemoveBuff_ToME(knockback);

        // Height is left out by giving the goal the hero's own Y. A hero at (2.3, 1, 0) with a
        // goal of (2, 0, 0) is measured against (2, 1, 0), which is 0.3 away and passes.
        Assert.InRange((MyHero!.getPosition() - goal with { Y = MyHero!.getPosition().Y }).Length(), 0, 0.5f);
    }

    private static void HealthSpeedAndSidesFollow(Player player)
    {
        var receiver = player.Receiver;
        var monster = UnitWith(Monster)!;

        receiver.Send_Damage_ToME(5, 31, Monster, new());
        // The numbers sent agree with each other: the monster's 50 less 8 is 42, and the heal of 3
        // below makes it 45.
        receiver.Send_Damage_ToAREA(Monster, 8, 42, MyHero!.UnitIdx, new());
        Assert.Equal((31L, 42L), (MyHero!.getHP(), monster.getHP()));
        receiver.Send_Heal_ToAREA(Monster, 3, 45, Monster, 0, 0, new() { SkillEffectZParamID = -1 });
        Assert.Equal(45L, monster.getHP());
        receiver.Send_CurHP_Sync_ToArea(MyHero!.UnitIdx, 77);
        Assert.Equal(77, MyHeroData.HP);

        var speed = MyHero!.getMoveSpeed();
        // The stat is cut to a whole number and then doubled. The check asks only that the hero's
        // speed grows, not that it doubles, and needs the speed noted before the message.
        var doubled = 2 * (int)MyHero!.getStat().getStat(STAT_MoveSpeed);
        receiver.Send_Buff_Stat_Inc_ToMe(
            new()
            {
                kStatInfo = new() { StatType = (int)STAT_MoveSpeed, Value = doubled },
            }
        );
        Assert.True(MyHero!.getMoveSpeed() > speed);

        receiver.Send_Unit_FactionChanged(Monster, (byte)FactionGroupType.FGT_PC_2);
        Assert.Equal(FactionGroupType.FGT_PC_2, monster.getFaction());
    }

    private static void OthersChangeAndLeave(Player player)
    {
        var receiver = player.Receiver;
        // Zivaradi makes Meet put the stranger in FGT_PC_2, which the faction notice below changes
        // to FGT_PC_1.
        player.Meet(Stranger, "Morwen", AllianceType.Zivaradi, MyHero!.getPosition() - 3 * Vector3.UnitX);
        var stranger = (Hero)UnitWith(Stranger)!;

        // A foe who can no longer be fought is no longer the target.
        MyHero!.setMainTargetUnit(new(stranger), force: true, show_log: false);
        Assert.Equal(Stranger, MyHero!.getMainTargetUnit().Living()?.UnitIdx);
        receiver.Send_NonPVP_Info(Stranger, (byte)FactionGroupType.FGT_PC_1);
        Assert.Equal(FactionGroupType.FGT_PC_1, stranger.getFaction());
        // Nothing here clears the target by hand: the change of side alone must have done it.
        Assert.Null(MyHero!.getMainTargetUnit().Living());

        receiver.Send_SyncChangeDisplayItem(Stranger, default, new());
        // Exactly one error must come of the empty item; none at all fails as surely as two.
        Assert.Single(player.TakeErrors());

        // The two options are sent opposite values and then swapped, so each is seen on and off,
        // and a client that mixed them up would fail.
        foreach (var shown in (bool[])[true, false])
        {
            receiver.Send_SyncGameOption((byte)OptionFlags.OptionFlags_ShowHelmet, Stranger, shown);
            receiver.Send_SyncGameOption((byte)OptionFlags.OptionFlags_ShowSecondClassDress, Stranger, !shown);
            Assert.Equal((shown, !shown), (stranger.HelmetViewInfo.IsView, stranger.SecondDressViewInfo.IsView));
        }

        // Noted before the flight starts, as the wait below asks for a rise of more than 3 above
        // it. Any route will do, so the first is taken.
        var ground = stranger.getPosition();
        var route = Design.GetAllData_CityFlightPathInfo().Keys.First();
        receiver.Send_CityFlightStart(route, new() { UnitIdx = Stranger });
        player.WaitUntil(() => stranger.getRootObject().Transform.Position.Y > ground.Y + 3);

        receiver.Send_LeaveSector_HeroList([new() { ObjectIDX = Stranger }]);
        receiver.Send_LeaveSector_MonsterList([Monster]);
        // Each must be gone from the lookup, since the later stages expect neither.
        player.WaitUntil(() => UnitWith(Stranger) is null && UnitWith(Monster) is null);
    }

    private static void BonusesFollowTheLevelBeyondTheCap(Player player)
    {
        var cap = Logic.Heroes.TopOrdinaryLevel;
        // The result is dropped on purpose: the call only puts the hero at the cap with nothing
        // beyond it, so that the next is a true step from 0 to 1.
        AttackAt(0);
        var first = AttackAt(1);

        Assert.True(AttackAt(5) > first);
        // Going back from 5 to 1 must give the very same attack as before. Bonuses that were added
        // without taking the old ones away would leave it higher.
        Assert.Equal(first, AttackAt(1));

        // Sends the capped level with the given levels beyond it, then steps the game once before
        // reading the stat, so the reading follows the message.
        double AttackAt(byte beyond)
        {
            player.Receiver.Send_UpdateExpAndLevel(
                new()
                {
                    ObjectIdx = MyHero!.UnitIdx,
                    HeroLevel = (short)cap,
                    BeyondLevel = beyond,
                }
            );
            player.Step();
            return MyHero!.getStat().getStat(STAT_Attack);
        }
    }

    private static void NewsIsAnnounced(Player player)
    {
        var receiver = player.Receiver;
        var (ours, theirs) = ((byte)Me.CurrentAlliance, (byte)Me.CurrentAlliance.Rival);

        // Two entries that must stay silent go first: rank 1 of the rival realm and rank 11 of the
        // hero's own. Once Aldric's line shows, theirs have had their turn, and only then does the
        // absence of "Stranger" mean something.
        receiver.Send_BPRankHeroEnterMsgNotify(theirs, 1, "Stranger");
        receiver.Send_BPRankHeroEnterMsgNotify(ours, 11, "Stranger");
        receiver.Send_BPRankHeroEnterMsgNotify(ours, 1, "Aldric");
        player.WaitForText("Aldric, one of the realm's mightiest");
        Assert.False(player.Sees("Stranger"));

        receiver.Send_BPRankHeroKilledMsgNotify("Aldric", 1, "Morwen", 3, theirs);
        player.WaitForText("Aldric (rank 1) has slain Morwen");
        player.Wait(14);
        receiver.Send_BPRankHeroBuffDeployMsgNotify(ours, 1, "Aldric", Player.IdOf("RankerBuff_First"));
        player.Picture("ranker", "bestows the Champion's Blessing");

        Assert.True(receiver.SendMngNotice("The realm rests at midnight."));
        player.WaitForText("The realm rests at midnight.");

        receiver.Send_ShowGuidePopup(ServerGuidePopupType.GUILD_LEVEL_SHORTAGE);
        player.WaitForText(T_GUILD_TERRITORY_LEVEL_TOO_LOW.Text());
    }

    /// <summary>
    /// Makes a new object at each call, so a test may change its LeftTime without touching another
    /// buff. The ids are looked up by name, and the monster is the caster.
    /// </summary>
    private static Shared.BuffData BuffOf(string buff, string effect) =>
        new()
        {
            BuffZParamID = Player.IdOf(buff),
            SkillEffectZParamID = Player.IdOf(effect),
            Level = 1,
            StackCount = 1,
            LeftTime = 1000,
            CasterObjIdx = Monster,
        };
}
