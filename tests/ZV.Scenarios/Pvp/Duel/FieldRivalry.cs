/*
 * Checks what a hero in the field is told and how the client's state follows. One ally is met
 * first, as the duels need a rival; then come the realm's notices and the bosses', a teleport
 * within the map and the move to the guild's territory. The messages are fed in by hand, and Heard
 * checks the line that each should bring. The boss events are written into the design data before
 * they are announced, because the messages carry only their ids.
 */
using Shared;
using ZV.Logic;

namespace ZV.Scenarios;

/// <summary>Duels in the field, the realm's and the bosses' notices there, and a visit to the guild's territory.</summary>
public sealed class FieldRivalry : PvpScenario
{
    protected override void Fight(Player player)
    {
        Meet(Ally, AllianceType.Verere);
        Duel(player);
        RealmNotices(player);
        BossNotices();

        var place = MyHero!.getPosition() + new Vector3(2, 0, 0);
        Server.Send_TriggerCommand_Teleport(MyUnit, place);
        // Control is gone the moment the teleport begins and returns on arrival, so the position
        // is compared only after the wait.
        Assert.False(HasControl);
        player.WaitUntil(() => HasControl);
        Assert.Equal(place.X, MyHero.getPosition().X, 0.1);

        // The territory is told apart by the mode asked for along with the map.
        SendTo(_ID_Map.WM_Grass_01, GameMode.Type.GuildTerritory);
        Arrive<GameMode.GuildTerritory>();
        Server.Send_GuildRaidInfo(Error_GuildRaidInfo.SUCCESS, new() { GuildLevel = 4, CurrentStage = 2 });
        // A failed answer comes with empty data, which must not replace the good one: the guild
        // level still reads 4.
        Server.Send_GuildRaidInfo(Error_GuildRaidInfo.FAILED_NOT_EXIST_GUILD, new());
        Assert.Equal(4, Me.GuildTerritoryContainer.GuildRaidInfo.GuildLevel);
    }

    /// <summary>
    /// Runs through a refused, a broken off and a lost duel with the ally. It leaves the option to
    /// receive invitations switched on and no duel running.
    /// </summary>
    private void Duel(Player player)
    {
        var (rival, flag) = (UnitOf(Ally), MyHero!.getPosition());
        // The invitation is sent twice: with the option off it brings the cancel notice, with it
        // on the question appears.
        Server.Send_HeroDuelInvite(Ally);
        player.WaitForText(T_SYSTEM_MESSAGE_DUEL_CANCEL.Text());
        Options.SetOptionValue(GameOptionType.Option_Game_ReceiveDuelInvite, 1);
        Server.Send_HeroDuelInvite(Ally);
        player.Picture("invited");
        Assert.Contains(player.Texts(), text => text.Contains("challenges you"));
        Server.Send_HeroDuelStart(Error_HeroDuel.FAILED_TARGET_HERO_REJECT_DUEL, 0, 0, 0, MyIdx, Ally);
        Heard(T_SYSTEM_MESSAGE_DUEL_REJECTION);

        // A duel that ends during its countdown makes no enemy.
        Server.Send_HeroDuelStart(Error_HeroDuel.SUCCESS, flag.X + 2, flag.Z + 2, 90_000, MyIdx, Ally);
        Server.Send_HeroDuelEnd(true, MyIdx, Ally);
        // Long enough for the countdown to have run out, so a start that had not been called off
        // would show in the rival's faction.
        player.Wait(6);
        Assert.Equal(FactionGroupType.FGT_PC_1, rival.getFaction());

        Server.Send_HeroDuelStart(Error_HeroDuel.SUCCESS, flag.X + 2, flag.Z + 2, 90_000, Ally, MyIdx);
        // A duel is on as soon as it is announced, yet the rival turns hostile only when the
        // countdown ends.
        Assert.Equal((true, FactionGroupType.FGT_PC_1), (DuelPVP.IsDuel(), rival.getFaction()));
        player.WaitUntil(() => rival.getFaction() == FactionGroupType.FGT_MOB_1);
        player.Shot("duel");
        Server.Send_HeroDuel_Message(HeroDuel_Message.DUEL_AREA_BREAK_AWAY, 10_000);
        player.Wait(1.5f);
        // Of the 10,000 ms granted for coming back, 9 full seconds are left to announce after a
        // second and a half.
        Heard(T_DEATHMATCH_REMAINTIME, Utility.GetRemainTime(9));
        // The winner's index comes first, so the ally wins and is named first in the notice.
        Server.Send_HeroDuelEnd(false, Ally, MyIdx);
        Heard(T_SYSTEM_MESSAGE_DUEL_RESULT_WIN_NOTICE, rival.Name, MyHero.Name);
        Assert.Equal((false, FactionGroupType.FGT_PC_1), (DuelPVP.IsDuel(), rival.getFaction()));
    }

    /// <summary>
    /// Takes a field boss and a union raid through announcement, opening and end. Both share one
    /// monster and the same three lines, so what differs between them is the kind of event alone.
    /// </summary>
    private void BossNotices()
    {
        const int Boss = 9001;
        const int Raid = 9002;
        var golem = Design.GetAllData_Monster().Values.First(row => row.Name == "Mossback Golem");
        foreach (
            var (id, kind) in ((int, BossEventType)[])
                [(Boss, BossEventType.BET_FIELD_BOSS), (Raid, BossEventType.BET_FIELD_UNIONRAID)]
        )
        {
            // The event must be tied to the map the hero is on, because the open raid is later
            // looked up by this map and the monster.
            Design.GetAllData_BossEventInfo()[id] = new()
            {
                ID = id,
                Type = (int)kind,
                MonsterID = golem.ID,
                MapID = World.Instance.CurrentMapResourceID,
                EnvironmentEvent = "Default",
                NoticeMessageID = (int)T_FIELDRAID_MESSAGE_REMAIN_TIME,
                StartMessageID = (int)T_FB_BATTLE_START,
                EndMessageID = (int)T_FIELDRAID_BOSS_KILL_SUCCESS,
            };
            // The time goes in as 300 seconds and comes out as 5 minutes.
            Server.SendBossEventMsgNotify(id, 300);
            Heard(T_FIELDRAID_MESSAGE_REMAIN_TIME, 5);
            Server.SendBossEvent(
                new()
                {
                    BossEventID = id,
                    BossEventState = BossEventState.Open,
                    RemainTime = 600,
                }
            );
            Heard(T_FB_BATTLE_START);
            // The raid is checked to be open while it lasts. The field boss gets a separate end
            // message before its event closes.
            if (id == Raid)
                Assert.NotNull(
                    Me.BossEventContainer.FindOpendBossEventInfo(World.Instance.CurrentMapResourceID, golem.ID)
                );
            else
                Server.SendBossEventEndMsg(id, isKilled: true);
            // Closing with the boss dead must bring the line of the kill with the monster's name,
            // for both kinds.
            Server.SendBossEvent(
                new()
                {
                    BossEventID = id,
                    BossEventState = BossEventState.Close,
                    bBossDead = true,
                }
            );
            Heard(T_FIELDRAID_BOSS_KILL_SUCCESS, golem.Name);
        }
    }

    /// <summary>
    /// Checks which line the client picks for a fight between realms, then the notice of a fallen
    /// ranker and a change of the hero's class in the realm.
    /// </summary>
    private void RealmNotices(Player player)
    {
        (PVP_KillType Kind, int Honor, int WarPoints, _ID_TextTable Line)[] cases =
        [
            (PVP_KillType.Dead, 30, 0, T_HERO_PVP_MESSAGE_DIE),
            (PVP_KillType.Kill, 30, 5, T_HERO_PVP_MESSAGE_KILL_02),
            (PVP_KillType.Assist, 30, 0, T_HERO_PVP_MESSAGE_ASSIST),
            (PVP_KillType.Kill, 0, 0, T_GUILDALLIANCE_PVP_MESSAGE_NOWARPOINT_02),
        ];
        // The kind alone does not settle the line: a kill worth 30 honor and 5 war points gets the
        // usual one, while a kill worth 0 and 0 gets the line for no war points.
        foreach (var (kind, honor, warPoints, line) in cases)
        {
            Server.Send_SystemMessage_PVP(
                (byte)kind,
                "Mira",
                0,
                honor,
                (byte)PvP_WarPointType.InactiveMapType,
                warPoints
            );
            Heard(line, "Mira", honor, warPoints);
        }
        Server.Send_SystemMessage_RankerKill("Mira", "Dorn");
        // The message carries just the two names; the realm between them is filled in by the
        // client.
        Heard(T_SYSTEM_MESSAGE_SERVER_GUILDALLIANCE_PVP_KILL_ELITE, "Mira", "Zivaradi Dominion", "Dorn");

        // The id is looked up by name, so the check holds when the table is numbered differently.
        var captain = Design.GetAllData_AllianceClasses().Values.First(row => row.Name == "Captain").ID;
        Server.Send_ChangeAllianceClasses(captain);
        // The new title must appear on the screen as well as in the hero's data, and the screen
        // may take a moment.
        player.WaitUntil(() => player.Texts().Any(text => text.Contains("Captain")));
        Assert.Equal(captain, Me.CurrentHeroAllianceData!.ClassesZParamID);
    }
}
