using GameS2C;
using Shared;

namespace ZV.Network;

// Getting into a zone or a single-player dungeon, and out of it again.
public sealed partial class GameReceiver
{
    public void ResEnterGame(ErrorResult result, int unitIdx) =>
        Answered(Common.Res_EnterGame, ref ResEnterGameCallback)(result, unitIdx);

    public void Res_MoveZone(Error_MoveZone result, SubError_MoveZone detail, int unitIdx) =>
        Answered(Common.Res_MoveZone, ref ResMoveZoneCallback)(result, detail, unitIdx);

    public void ResEnterSingleGame(ErrorResult result, int dungeonID, List<CostData> costs, byte clearCount) =>
        Answered(Common.Res_EnterSingleGame, ref ResEnterSingleGameCallback)(result, costs, clearCount);

    public void SendStartSingleGame(int dungeonID) => GameMode.Dungeon_Single.ReceiveStartSingleGame(dungeonID);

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

    public void ResResetSingleGameLimitStartCount(int dungeonID, List<CostData> costs)
    {
        ResponseLock.Unlock(Common.Res_ResetSingleGameLimitStartCount);
        Logic.Map.ReceiveDungeonEnterCountInit(ErrorResult.SUCCESS, dungeonID, costs);
    }

    public void Res_InfinityDungeonInfo(int stage, int battlePower)
    {
        var done = AnsweredIfAsked(Common.Res_InfinityDungeonInfo, ref Res_InfinityDungeonnfo_Callback);
        Logic.Heroes.Received_InfinityDungeonInfo(stage, battlePower);
        done?.Invoke();
    }

    public void ResRevivalHero(Error_Revival result, Vector3 position, byte direction, int health)
    {
        ResponseLock.Unlock(Common.Res_RevivalHero);
        Logic.Heroes.ReceiveHeroRevival(result, position, Utility.ConvertDir_ByteToVector(direction), health);
    }

    public void Send_UpdateCostDataList(int actionID, List<CostData> costs) =>
        Logic.Items.ReceivedUpdateCostDataList(costs, (_ID_XRL_Action_ID)actionID);

    public void SendEnterSingleGame(string ip, int port, int zoneID, int zoneIdx, long heroIdx, int unitIdx) =>
        GameMode.Dungeon_Single.Receive_SendEnterSingleGame(ip, port, zoneID, zoneIdx, heroIdx, unitIdx);

    // Elite dungeons are entered through group matching, so these invitations need no answer.
    public void SendEliteDungeonEnterAsk(long heroIdx, byte zoneType, int zoneID, EliteDungeon_EnterType entry) { }

    public void SendEliteDungeonAnswer(
        long heroIdx,
        byte zoneType,
        int zoneID,
        EliteDungeon_EnterType entry,
        EliteDungeon_AcceptType answer
    ) { }

    public void SendEliteDungeonCancel(byte zoneType, int zoneID) { }

    public void SendEliteDungeonMatchingCancel(int partyIdx) { }
}
