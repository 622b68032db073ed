/*
 * Loads the account's currency balances and hands the player's other requests on to Logic. The
 * server's cost answer is walked entry by entry: StoreCost writes each balance to
 * CurrencyContainer and, for a currency that recharges, the remaining time to DungeonManager.
 * DungeonManager and then the caller are told once, after the whole list is stored, so the
 * callback reads finished balances.
 */
using Shared;

namespace ZV;

// What the account is asked for. Requests with steps on the screen are taken in Logic.
public sealed partial class Account
{
    public void Req_CostDatas(Action? callback) =>
        Server.ReqCostDatas(costs =>
        {
            for (var i = 0; i < costs.Count; i++)
            {
                // A bad entry is logged with its index and skipped, so the rest still get stored;
                // StoreCost relies on both null checks.
                if (costs[i] is null)
                    Logger.error("Res_CostDatas::서버에서 받은 데이터에 널(costData == null)이라니!!!! index:{0}", i);
                else if (costs[i].CostSet is null)
                    Logger.error(
                        "Res_CostDatas::서버에서 받은 데이터에 널(costData.CostSet == null)이라니!!!! index:{0}",
                        i
                    );
                else
                    StoreCost(costs[i]);
            }
            DungeonManager.UpdatingDone();
            callback?.Invoke();
        });

    public void Req_RestoreBeyondExpList(Action? callback) => Logic.RestoreExp.Load(callback);

    public void Req_RestoreBeyondExp(RestoreBeyondExpCostType costType, Action? callback) =>
        Logic.RestoreExp.Buy(costType, callback);

    public void Req_RestoreExpAdvertise(Action? callback) => Logic.RestoreExp.WatchAdvert(callback);

    public void Req_DeleteAccount() => Logic.AccountDeletion.Request();

    private void StoreCost(CostData cost)
    {
        // None and Item have no balance to set here, so such costs are dropped.
        var type = CurrencyContainer.ConvertToCurrencyType(cost.CostSet);
        if (type is CurrencyType.None or CurrencyType.Item)
            return;

        CurrencyContainer.SetCurrency(type, cost.CostSet.Amount, XRL_ACTION_NONE, 0);
        if (CurrencyContainer.IsRecharged(type))
            DungeonManager.UpdateChargedRemainTime(type, cost.ChargedRemainTime);
    }
}
