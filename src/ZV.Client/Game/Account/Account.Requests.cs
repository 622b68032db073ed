using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV;

// The requests for the currencies and for deleting the account.
public sealed partial class Account
{
    private const float DeletedNoticeSeconds = 6f;

    public void Req_CostDatas(Action? callback) =>
        Server.ReqCostDatas(costs =>
        {
            for (var i = 0; i < costs.Count; i++)
            {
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

    private void StoreCost(CostData cost)
    {
        var type = CurrencyContainer.ConvertToCurrencyType(cost.CostSet);
        if (type is CurrencyType.None or CurrencyType.Item)
            return;

        CurrencyContainer.SetCurrency(type, cost.CostSet.Amount, XRL_ACTION_NONE, 0);
        if (CurrencyContainer.IsRecharged(type))
            DungeonManager.UpdateChargedRemainTime(type, cost.ChargedRemainTime);
    }

    public void Req_DeleteAccount()
    {
        if (ZaltMain.PlayerInfo is not { } player)
        {
            ShowDeletionFailed();
            return;
        }

        Interface
            .sender<IContentsSender>()
            .ReqAccountDelete(
                ZaltMain.AppID,
                player.did,
                $"{player.playerId}",
                player.playerToken,
                LoginKey,
                AccountIDX,
                (code, message) =>
                {
                    if (code == 0 && message == "SUCCESS")
                        ShowDeleted();
                    else
                        ShowDeletionFailed();
                }
            );
    }

    private static void ShowDeletionFailed() =>
        Prompts.Notice(T_MB_ACCOUNT_DELETE_TITLE_01, T_MB_ACCOUNT_DELETE__DONE_DESC_03);

    private static void ShowDeleted() =>
        Prompts.CountDown(
            T_MB_ACCOUNT_DELETE_TITLE_01.Text(),
            T_MB_ACCOUNT_DELETE__DONE_DESC_04.Text(),
            DeletedNoticeSeconds,
            buttonCount: 0,
            () => GameStateManager.Instance.changeState(GameState.Type.Title)
        );
}
