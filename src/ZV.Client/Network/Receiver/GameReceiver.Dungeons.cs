/*
 * Settles the requests a player makes about single-player dungeons and relays the server's start
 * and enter notices to GameMode.Dungeon_Single. Most answers go through Answered, which releases
 * the response lock before the waiting callback runs. Several of these messages carry no error
 * code, so their handlers pass ErrorResult.SUCCESS to fill the callback's first argument.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

/// <summary>Who holds a dungeon's record.</summary>
public delegate void DungeonRecordRecvCallback(
    ErrorResult error_result,
    int dungeonZParamId,
    int heroType,
    string name,
    int level,
    int clearTime,
    int secondClassID
);

public sealed partial class GameReceiver
{
    /// <summary>
    /// The callback is not given the dungeon ID, so a requester that needs it must remember it.
    /// </summary>
    public void ResEnterSingleGame(ErrorResult result, int dungeonID, List<CostData> costs, byte clearCount) =>
        Answered(Common.Res_EnterSingleGame, ref ResEnterSingleGameCallback)(result, costs, clearCount);

    public void SendStartSingleGame(int dungeonID) => GameMode.Dungeon_Single.ReceiveStartSingleGame(dungeonID);

    /// <summary>
    /// The message is empty; its arrival alone reports success.
    /// </summary>
    public void ResFinishSingleGame() =>
        Answered(Common.Res_FinishSingleGame, ref ResFinishSingleGameCallback)(ErrorResult.SUCCESS);

    public void ResClearSingleGame(GameResult result) =>
        Answered(Common.Res_ClearSingleGame, ref ResClearSingleGameCallback)(ErrorResult.SUCCESS, result);

    public void ResGiveUpSingleGame(GameResult result) =>
        Answered(Common.Res_GiveUpSingleGame, ref ResGiveUpSingleGameCallback)(ErrorResult.SUCCESS, result);

    public void ResQuickClearSingleGame(GameResult result, List<QuickClearReward> rewards) =>
        Answered(Common.Res_QuickClearSingleGame, ref ResQuickClearSingleGameCallback)(
            ErrorResult.SUCCESS,
            result,
            rewards
        );

    /// <summary>
    /// Unpacks the record into the callback's separate arguments. Unlike the answers above, it
    /// tolerates a missing callback: the lock is released and the record dropped.
    /// </summary>
    public void ResDungeonRecodInfo(DungeonRecodData record) =>
        AnsweredIfAsked(Common.Res_DungeonRecodInfo, ref ResDungeonRecodInfoCallback)
            ?.Invoke(
                ErrorResult.SUCCESS,
                record.DungeonZParamID,
                record.HeroZParamID,
                record.HeroName,
                record.Level,
                record.ClearTime,
                record.SecondClassID
            );

    /// <summary>
    /// No callback is involved: the lock is released, then Logic.Map gets the dungeon ID and the
    /// costs.
    /// </summary>
    public void ResResetSingleGameLimitStartCount(int dungeonID, List<CostData> costs)
    {
        ResponseLock.Unlock(Common.Res_ResetSingleGameLimitStartCount);
        Logic.Map.ReceiveDungeonEnterCountInit(ErrorResult.SUCCESS, dungeonID, costs);
    }

    public void SendEnterSingleGame(string ip, int port, int zoneID, int zoneIdx, long heroIdx, int unitIdx) =>
        GameMode.Dungeon_Single.Receive_SendEnterSingleGame(ip, port, zoneID, zoneIdx, heroIdx, unitIdx);
}
