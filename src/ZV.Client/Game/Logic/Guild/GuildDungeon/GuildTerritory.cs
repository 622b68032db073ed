using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The raid in a guild's territory: its stage, its bosses and the way out.</summary>
public static class GuildTerritory
{
    /// <summary>Casts the portal, unless the hero is fighting.</summary>
    public static void TravelByPortal(Action travel)
    {
        if (!RefusesInBattle(T_MESSAGE_UNABLE_GUILD_MOVE_INBATTLE))
            Quest.TravelByPortal(travel);
    }

    public static void Req_GuildRaidInfo() =>
        Server.Req_GuildRaidInfo(
            Prompts.Awaiting<Error_GuildRaidInfo, GuildRaidInfo>(
                (error, info) => ReceiveRaidInfo(error, info, announce: false)
            )
        );

    public static void Receive_GuildRaidInfo(Error_GuildRaidInfo error, GuildRaidInfo info) =>
        ReceiveRaidInfo(error, info, announce: true);

    public static void Receive_GuildRaidMessage(int stageStep, GuildRaidState state)
    {
        if (!WorldScreen.IsReady)
            return;

        if (GetBossMonsterData(stageStep) is not { } boss)
            Logger.error("Receive_GuildRaidMessage 몬스터데이타를 찾을수 없다, {0}/{1}", stageStep, state);
        else if (state is GuildRaidState.Dead or GuildRaidState.Battle)
            Prompts.Tell(
                state == GuildRaidState.Dead ? T_GUILDRAID_CLEAR : T_GUILDRAID_ONGOING,
                Names.Monster(boss.ID)
            );
        else
            Logger.error("Receive_GuildRaidMessage 예상외의 길드상태, {0}", state);
    }

    internal static Data_GuildRaidInfo? StageAt(int step) =>
        Design.GetAllData_GuildRaidInfo().Values.FirstOrDefault(row => row.OpenStageStep == step);

    public static Data_Monster? GetBossMonsterData(int stageStep) =>
        stageStep != 0
        && AreaManager.Instance.getAreas<Area_GuildRaidBossSpawn>().Find(area => area.StageStep == stageStep)
            is { } spawn
            ? Design.GetData_Monster(spawn.raidBossID)
            : null;

    public static void Req_GuildRaidBossInfo(Action? callback) =>
        Server.Req_GuildRaidBossInfo(
            Prompts.Awaiting<List<Shared.GuildRaidBossInfo>>(bosses =>
            {
                bosses.ForEach(Me.GuildTerritoryContainer.SetGuildRaidBossInfo);
                callback?.Invoke();
            })
        );

    public static void RefreshRaidBossWindow(WindowBase win)
    {
        if (win is not WinGuildRaidBoss window)
        {
            Logger.error("길드보스 윈도우가 아니다");
            return;
        }

        PacketChecker.Instance.SendUnlessLocked(
            PacketCheckType.GuildRaidBoss,
            () => Req_GuildRaidBossInfo(Show),
            instead: Show
        );

        void Show() => window.Refresh(Me.GuildTerritoryContainer.GetGuildRaidBossInfoList(), true);
    }

    public static void Req_ForceSpawnGuildRaidBoss(int guildRaidBossID, string bossName) =>
        Server.Req_ForceSpawnGuildRaidBoss(
            guildRaidBossID,
            Prompts.Awaiting<Error_ForceSpawnGuildRaid>(result =>
            {
                TellRespawn(result, bossName);
                Req_GuildRaidBossInfo(() =>
                    WorldScreen
                        .IfOpen<WinGuildRaidBoss>()
                        ?.Refresh(Me.GuildTerritoryContainer.GetGuildRaidBossInfoList(), false)
                );
            })
        );

    public static void ReqEscapeGuildTerritory() =>
        Server.Req_EscapeGuildTerritory(
            Prompts.Awaiting<ErrorResult, int>(
                (result, zoneID) =>
                {
                    if (result == ErrorResult.SUCCESS)
                        Map.prepareChangeField((_ID_Map)zoneID, "");
                    else
                        PacketResult.ShowErrorResult(result);
                }
            )
        );

    public static void Send_ReservedTerritoryEnter() => Prompts.EndWait();

    private static void ReceiveRaidInfo(Error_GuildRaidInfo error, GuildRaidInfo info, bool announce)
    {
        if (error == Error_GuildRaidInfo.SUCCESS)
            Me.GuildTerritoryContainer.SetGuildRaidInfo(info);
        else if (error != Error_GuildRaidInfo.FAILED_NOT_EXIST_GUILD)
            Logger.error("Req_GuildRaidInfo 요청실패했는데 예상외의 에러타입, {0}", error);

        MessageCenter.Instance.Post(
            Here,
            new Message_CheckGuildLevel
            {
                GuildLevel = Me.GuildTerritoryContainer.GuildRaidInfo.GuildLevel,
                StageStep = Me.GuildTerritoryContainer.GuildRaidInfo.CurrentStage,
                ShowOpenMessage = announce,
            }
        );
    }

    private static void TellRespawn(Error_ForceSpawnGuildRaid result, string bossName)
    {
        if (result == Error_ForceSpawnGuildRaid.SUCCESS)
        {
            Prompts.Tell(T_MESSAGE_GUILDRAID_RESET_SUCCESS, bossName);
        }
        else if (result == Error_ForceSpawnGuildRaid.FAILED_LACK_COST_USE_CONTENTS)
        {
            Prompts.Tell(T_MESSAGE_GUILDRAID_RESET_FAIL_DIA);
            Shop.OfferDiamonds();
        }
        else
        {
            Prompts.Notice(T_WINDOW_RIDE_SUMMON_FAIL_TITLE, RespawnRefusalText(result));
        }
    }

    private static _ID_TextTable RespawnRefusalText(Error_ForceSpawnGuildRaid result) =>
        result switch
        {
            Error_ForceSpawnGuildRaid.FAILED_SHORT_RESET_CLOSE_TIME => T_MESSAGE_GUILDRAID_RESET_FAIL_CLOSE_TIME,
            Error_ForceSpawnGuildRaid.FAILED_ALIVE_BOSS => T_MESSAGE_GUILDRAID_RESET_FAIL_ALIVE_NOW,
            _ => T_MESSAGE_GUILDRAID_RESET_FAIL,
        };
}
