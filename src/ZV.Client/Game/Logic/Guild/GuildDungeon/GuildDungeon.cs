using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// The timed raid that an officer opens for the guild: its requests, and the server's notices about a run.
/// </summary>
public static partial class GuildDungeon
{
    public static MultiRaid.PairIDInfo CurrentPairIDInfo { get; } = new();

    private static GameMode.Dungeon_Guild? Run => Mode<GameMode.Dungeon_Guild>();

    public static void prepare() => CurrentPairIDInfo.ClearUnlessReconnecting();

    public static void SetCurrentDungeoID(Data_Map mapData) => CurrentPairIDInfo.SetMap(mapData.ID);

    public static void Req_GuildRaidDungeonInfo(bool fistReq, Action? callback) =>
        Server.Req_GuildRaidDungeonInfo(
            fistReq,
            Prompts.Awaiting<bool, int, int, int, int, int>(
                (_, dungeonID, secondsLeft, tribute, rewards, entries) =>
                {
                    var dungeon = Me.GuildDungeonContainer;
                    dungeon.SetGuildDungeonInfo(dungeonID, secondsLeft, tribute, rewards, entries);
                    dungeon.SetGuildDungeonState(secondsLeft > 0 && dungeonID > 0);
                    if (fistReq && dungeon.IsOpen)
                        Prompts.Tell(T_SYSTEM_MESSAGE_GUILDDUNGEON_ALREADY_OPEN);
                    callback?.Invoke();
                }
            )
        );

    /// <summary>Officers open the dungeons, one at a time, for tribute.</summary>
    public static bool MayOpen(_ID_DungeonInfo id) =>
        Design.GetData_GuildDungeonInfo((int)id) is { } row
        && Me.GuildContainer.IsAdministrator
        && Me.GuildContainer.MyGuildData.GuildLevel >= row.OpenGuildLv
        && !Me.GuildDungeonContainer.AreThereAnyGuildDungeonOpen()
        && Me.GuildDungeonContainer.GuildTributePoint >= ServicePrices.TributeFor(row);

    public static void Req_GuildRaidDungeonOpen(int dungeonID, Action? callback) =>
        Server.Req_GuildRaidDungeonOpen(
            dungeonID,
            Prompts.Awaiting<Error_GuildRaidDungeon>(result =>
            {
                if (result != Error_GuildRaidDungeon.SUCCESS)
                {
                    Logger.error("길드 던전 열기에 실패했습니다!, Error Result : {0}", result);
                    return;
                }

                Me.GuildDungeonContainer.SetGuildDungeonState(true);
                callback?.Invoke();
            })
        );

    public static void Req_GuildRaidDungeonEnterEnableCheck(int dungeonID, bool useDia, Action<bool>? callback) =>
        Server.Req_GuildRaidDungeonEnterEnableCheck(
            dungeonID,
            useDia,
            Prompts.Awaiting<Error_GuildRaidDungeon, List<CostData>>(
                (result, costs) =>
                {
                    if (result == Error_GuildRaidDungeon.SUCCESS)
                    {
                        Items.updateCurrency(costs, XRL_ACTION_ITEM_USE);
                        callback?.Invoke(true);
                    }
                    else if (result == Error_GuildRaidDungeon.FAILED_NOT_EXIST_DUNGEON)
                    {
                        Prompts
                            .Notice(T_SYSTEM_MESSAGE_GUILDDUNGEON_CLOSED)
                            ?.setButtonInfo(MessageBox.ButtonType._1, () => callback?.Invoke(false));
                    }
                    else
                    {
                        Logger.error("길드 입장 체크에 실패했습니다!");
                    }
                }
            )
        );

    public static void ReceivedGuildRaidOpenInfo(GuildDungeonOpenType openType, string heroName, int dungeonID)
    {
        if (openType == GuildDungeonOpenType.Close)
            Prompts.Tell(T_SYSTEM_MESSAGE_GUILDDUNGEON_CLOSED);
        else if (openType == GuildDungeonOpenType.Open && Design.GetData_GuildDungeonInfo(dungeonID) is { } dungeon)
            Prompts.Tell(T_SYSTEM_MESSAGE_GUILDDUNGEON_OPEN, heroName, dungeon.DungeonLv);

        // Members wait at the gate with the window open, and officers until they can open the next dungeon.
        if (openType is GuildDungeonOpenType.Open or GuildDungeonOpenType.Close)
            WorldScreen.IfOpen<WinGuildDungeon>()?.Refresh(showOpened: openType == GuildDungeonOpenType.Open);
    }

    public static void Req_Obj_Handling_Action(
        int gimmickIdx,
        int gimmickZParamId,
        Obj_Handing_Action actionType,
        Action<ErrorResult>? callback
    ) => MultiRaid.Req_Obj_Handling_Action(gimmickIdx, gimmickZParamId, actionType, callback);

    public static void Received_Obj_Handling_Action(
        int unitIdx,
        int gimmickIdx,
        int gimmickZParamId,
        Obj_Handing_Action actionType
    ) =>
        MultiRaid.ApplyHandling(
            unitIdx,
            MultiRaid.GimmickAt(gimmickIdx, gimmickZParamId),
            actionType,
            Run,
            nameof(GuildDungeon)
        );

    public static void ReceivedMultiGimmickState(List<GimmickState> list) => MultiRaid.ReceivedMultiGimmckState(list);

    /// <summary>Casts the portal that takes the hero back to where it came from.</summary>
    public static void ExitGuildDungeon() => RaidPhases.Leave((_ID_Map)Me.LastZoneZParamID);
}
