/*
 * Takes one rival through four duels in the field: refused, broken off in the countdown, lost and
 * won. The duel messages are fed in by hand, and the checks follow the rival's faction, which
 * turns hostile only while a duel is really being fought. Guild membership is set up in between,
 * since the colour of a name must survive a duel. The option to receive invitations starts out
 * closed and has to be set before an invitation can appear.
 */
using Shared;
using ZV.Logic;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>A duel in the field is refused, ends during its countdown, is won, and is lost.</summary>
public sealed class FieldDuel : PvpScenario
{
    protected override void Fight(Player player)
    {
        Meet(Ally, AllianceType.Verere);
        var (rival, flag) = (UnitWith(Ally)!, MyHero!.getPosition());
        // While the option is off, an invitation gets only the cancel notice. Setting it to 1
        // makes the same message open the question.
        Receiver.Send_HeroDuelInvite(Ally);
        player.WaitForText(T_SYSTEM_MESSAGE_DUEL_CANCEL.Text());
        Options.SetOptionValue(GameOptionType.Option_Game_ReceiveDuelInvite, 1);
        Receiver.Send_HeroDuelInvite(Ally);
        player.Picture("invited");
        Assert.Contains(player.Texts(), text => text.Contains("challenges you"));
        Receiver.Send_HeroDuelStart(Error_HeroDuel.FAILED_TARGET_HERO_REJECT_DUEL, 0, 0, 0, MyIdx, Ally);
        Player.ExpectInFeed(T_SYSTEM_MESSAGE_DUEL_REJECTION);

        // A duel that ends during its countdown makes no enemy.
        Receiver.Send_HeroDuelStart(Error_HeroDuel.SUCCESS, flag.X + 2, flag.Z + 2, 90_000, MyIdx, Ally);
        Receiver.Send_HeroDuelEnd(true, MyIdx, Ally);
        // The wait outlasts the countdown, so a start that was still pending would have turned the
        // rival hostile by now.
        player.Wait(6);
        Assert.Equal(FactionGroupType.FGT_PC_1, rival.getFaction());

        // A member of the own guild is known by the colour of the name, after a duel as before it.
        Me.GuildContainer.MyGuildData.GIDX = 7;
        // The same guild number, 7, on both sides is what makes the rival a guild member. The
        // colour taken next is the one to compare with later.
        Receiver.SyncGuildSimpleData(Ally, new() { GIDX = 7, GuildName = "Larks" });
        var guildColor = NameColor();
        Receiver.Send_HeroDuelStart(Error_HeroDuel.SUCCESS, flag.X + 2, flag.Z + 2, 90_000, Ally, MyIdx);
        // The duel counts as running from the start message on, but the rival stays friendly until
        // the countdown is over.
        Assert.Equal((true, FactionGroupType.FGT_PC_1), (DuelPVP.IsDuel(), rival.getFaction()));
        player.WaitUntil(() => rival.getFaction() == FactionGroupType.FGT_MOB_1);
        player.Shot("duel");
        Assert.False(Map.checkEnterDungeon(_ID_DungeonInfo.Grass_0101_Normal));
        player.Confirm("refused", "You cannot travel there during battle.");
        Receiver.Send_HeroDuel_Message(HeroDuel_Message.DUEL_AREA_BREAK_AWAY, 10_000);
        player.Wait(1.5f);
        // The warning gives 10,000 ms, so after a second and a half the feed has come down to 9
        // seconds.
        Player.ExpectInFeed(T_DEATHMATCH_REMAINTIME, Utility.GetRemainTime(9));
        // The first index is the winner's: here the rival wins, and the notice names him first. In
        // the last duel the own index comes first.
        Receiver.Send_HeroDuelEnd(false, Ally, MyIdx);
        Player.ExpectInFeed(T_SYSTEM_MESSAGE_DUEL_RESULT_WIN_NOTICE, rival.Name, MyHero.Name);
        Assert.Equal((false, FactionGroupType.FGT_PC_1), (DuelPVP.IsDuel(), rival.getFaction()));
        Assert.Equal(guildColor, NameColor());
        // Being told the own faction again must not repaint the names of others.
        Receiver.Send_NonPVP_Info(MyIdx, (byte)MyHero.getFaction());
        Assert.Equal(guildColor, NameColor());
        Assert.True(player.Sees("PVE"));

        Receiver.Send_HeroDuelStart(Error_HeroDuel.SUCCESS, flag.X + 2, flag.Z + 2, 90_000, Ally, MyIdx);
        // The duel lasts 90,000 ms, so the clock passes 84 once 6 seconds are gone.
        player.Picture("duel-clock", Utility.GetRemainTime(84));
        player.Tap("pvp_Button");
        player.Tap("pvp_Button");
        // The rival goes out of sight and comes back in the middle of the duel. From here on he is
        // looked up afresh, as the unit held in rival has left the sector.
        Receiver.Send_LeaveSector_HeroList([new() { ObjectIDX = Ally }]);
        Meet(Ally, AllianceType.Verere);
        Assert.True(IsEnemy(UnitWith(Ally)), "An opponent who was out of sight cannot be attacked.");
        player.Click("autoBattleButton");
        Receiver.Send_HeroDuelEnd(false, MyIdx, Ally);
        Assert.False(IsEnemy(UnitWith(Ally)));
        Assert.True(AutoPlay!.HasBattle(), "Auto battle stays on after a duel, but never fights again.");
        player.Picture("duel-won", "PVP");
        player.WaitUntil(() => player.Find("sprites0") is null);

        // Reads the colour from the label whose text is the rival's name, as his tag may hold
        // other labels too. It goes through the unit in rival, so it is called only before that
        // unit leaves.
        Color NameColor() =>
            Manager
                .Instance.UnitLabelManager!.GetLabel(rival.UnitTagIdx)!
                .GetComponentsInChildren<Label>()
                .First(label => label.Text == rival.Name)
                .Color;
    }
}
