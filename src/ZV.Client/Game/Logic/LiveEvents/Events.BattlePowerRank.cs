/*
 * Fetches the battle-power ranking and stores it only on BPE_SUCCESS; any other result keeps the
 * stored ranking, and the callback runs in every case.
 */
using Shared;

namespace ZV.Logic;

// The ranking by battle power.
public static partial class Events
{
    public static void ReqBattlePowerRankEventOpenInfo(Action? callback) =>
        Server.Req_CH_EventBattlePowerRankInfo(
            (result, rankings) =>
            {
                if (result == BattlePowerRankEventResult.BPE_SUCCESS)
                    Me.EventContainer.UpdateBattlePowerRankEventData(rankings);
                else if (result == BattlePowerRankEventResult.BPE_FAILED)
                    Logger.error("전투력 랭킹 이벤트 정보를 불러오는데 실패, error : {0} 이벤트 off", result);
                callback?.Invoke();
            }
        );
}
