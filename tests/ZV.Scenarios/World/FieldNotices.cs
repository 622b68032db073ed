using Shared;

namespace ZV.Scenarios;

/// <summary>News of the realm and of bosses reaches the hero in the field, and a trigger puts it elsewhere.</summary>
public sealed class FieldNotices : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        RealmNotices(player);
        BossNotices(player);

        var place = MyHero!.getPosition() + new Vector3(2, 0, 0);
        player.Receiver.Send_TriggerCommand_Teleport(Me.CurrentUnitIdx, place);
        Assert.False(Player.HasControl);
        player.WaitUntil(() => Player.HasControl);
        Assert.Equal(place.X, MyHero.getPosition().X, 0.1);
    }

    private static void BossNotices(Player player)
    {
        const int Boss = 9001;
        const int Raid = 9002;
        var golem = Design.GetAllData_Monster().Values.First(row => row.Name == "Mossback Golem");
        foreach (
            var (id, kind) in ((int, BossEventType)[])
                [(Boss, BossEventType.BET_FIELD_BOSS), (Raid, BossEventType.BET_FIELD_UNIONRAID)]
        )
        {
            Design.GetAllData_BossEventInfo()[id] = new()
            {
                ID = id,
                Type = (int)kind,
                MonsterID = golem.ID,
                MapID = CurrentMapID,
                EnvironmentEvent = "Default",
                NoticeMessageID = (int)T_FIELDRAID_MESSAGE_REMAIN_TIME,
                StartMessageID = (int)T_FB_BATTLE_START,
                EndMessageID = (int)T_FIELDRAID_BOSS_KILL_SUCCESS,
            };
            player.Receiver.SendBossEventMsgNotify(id, 300);
            Player.ExpectInFeed(T_FIELDRAID_MESSAGE_REMAIN_TIME, 5);
            player.Receiver.SendBossEvent(
                new()
                {
                    BossEventID = id,
                    BossEventState = BossEventState.Open,
                    RemainTime = 600,
                }
            );
            Player.ExpectInFeed(T_FB_BATTLE_START);
            if (id == Raid)
                Assert.NotNull(Me.BossEventContainer.FindOpendBossEventInfo(CurrentMapID, golem.ID));
            else
                player.Receiver.SendBossEventEndMsg(id, isKilled: true);
            player.Receiver.SendBossEvent(
                new()
                {
                    BossEventID = id,
                    BossEventState = BossEventState.Close,
                    bBossDead = true,
                }
            );
            Player.ExpectInFeed(T_FIELDRAID_BOSS_KILL_SUCCESS, golem.Name);
        }
    }

    private static void RealmNotices(Player player)
    {
        (PVP_KillType Kind, int Honor, int WarPoints, _ID_TextTable Line)[] cases =
        [
            (PVP_KillType.Dead, 30, 0, T_HERO_PVP_MESSAGE_DIE),
            (PVP_KillType.Kill, 30, 5, T_HERO_PVP_MESSAGE_KILL_02),
            (PVP_KillType.Assist, 30, 0, T_HERO_PVP_MESSAGE_ASSIST),
            (PVP_KillType.Kill, 0, 0, T_GUILDALLIANCE_PVP_MESSAGE_NOWARPOINT_02),
        ];
        foreach (var (kind, honor, warPoints, line) in cases)
        {
            player.Receiver.Send_SystemMessage_PVP(
                (byte)kind,
                "Mira",
                0,
                honor,
                (byte)PvP_WarPointType.InactiveMapType,
                warPoints
            );
            Player.ExpectInFeed(line, "Mira", honor, warPoints);
        }
        player.Receiver.Send_SystemMessage_RankerKill("Mira", "Dorn");
        Player.ExpectInFeed(T_SYSTEM_MESSAGE_SERVER_GUILDALLIANCE_PVP_KILL_ELITE, "Mira", "Zivaradi Dominion", "Dorn");

        var captain = Design.GetAllData_AllianceClasses().Values.First(row => row.Name == "Captain").ID;
        player.Receiver.Send_ChangeAllianceClasses(captain);
        player.WaitUntil(() => player.Texts().Any(text => text.Contains("Captain")));
        Assert.Equal(captain, Me.CurrentHeroAllianceData!.ClassesZParamID);
    }
}
