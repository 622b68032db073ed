using Shared;
using ZV.UI;

namespace ZV.Logic;

// What the windows of dungeons ask for: quick clears, entries bought back, records and recharged tickets.
public static partial class Map
{
    private const int QuickClearScore = 10;

    /// <summary>Offers to buy the day's entries back.</summary>
    public static void RequestDungeonEnterCountInit(_ID_DungeonInfo dungeonID)
    {
        if (
            !Me.DungeonManager.IsEnableInitEnterCount(dungeonID)
            || Design.GetData_DungeonInfo(dungeonID) is not { } dungeon
        )
            return;

        Prompts.AskPrice(
            T_MB_TITLE_ENTERCOUNT_RESET,
            T_MB_MESSAGE_ENTERCOUNT_RESETCONFIRM.Text(),
            ServicePrices.ForEntries(dungeon),
            () => BuyEntries(dungeonID)
        );
    }

    public static void ReceiveDungeonEnterCountInit(
        ErrorResult error_result,
        int dungeon_zparam_id,
        List<CostData> cost_datas
    )
    {
        Prompts.EndWait();
        if (!CheckAnswer(error_result))
            return;

        Me.DungeonManager.InitDungeonEnterCount((_ID_DungeonInfo)dungeon_zparam_id);
        Items.updateCurrency(cost_datas, XRL_ACTION_NONE, 0);
        Prompts.Notice(T_MB_TITLE_ENTERCOUNT_RESET, T_MB_MESSAGE_ENTERCOUNT_RESETCOMPLETE);
    }

    /// <param name="callback">Takes the experience, beyond experience and gold gained, and each run's rewards.</param>
    /// <returns>Whether the request was sent.</returns>
    public static bool RequestDungeonSuppression(
        _ID_DungeonInfo dungeonID,
        int suppressCount,
        Action<int, int, int, List<QuickClearReward>>? callback
    )
    {
        if (Me.CurrencyContainer.IsCurrencyFull(CurrencyType.Gold))
        {
            Prompts.Notice(T_MB_MESSAGE_CANTENTER_SUPPRESS_GOLD_MAX_TITLE, T_MB_MESSAGE_CANTENTER_SUPPRESS_GOLD_MAX);
            return false;
        }

        if (!Me.DungeonManager.IsEnableSuppression(dungeonID, suppressCount, out var reason))
        {
            Prompts.Notice(RefusalText(reason, Design.GetData_DungeonInfo(dungeonID) ?? new()));
            return false;
        }

        Server.ReqQuickClearSingleGame(
            (int)dungeonID,
            suppressCount,
            Prompts.Awaiting<ErrorResult, GameResult, List<QuickClearReward>>(
                (error, result, rewards) =>
                {
                    if (!CheckAnswer(error))
                        return;

                    var goldBefore = Holdings.Gold;
                    ApplyQuickClear((int)dungeonID, suppressCount, result);
                    callback?.Invoke(result.AcquireExp, result.AcquireBeyondExp, Holdings.Gold - goldBefore, rewards);
                }
            )
        );
        return true;
    }

    /// <param name="callback">Takes the holder's class, name, level, time and second class.</param>
    public static void RequestDungeonRecord(
        _ID_DungeonInfo dungeonZparamID,
        Action<int, string, int, int, int>? callback
    ) =>
        Server.ReqDungeonRecodInfo(
            (int)dungeonZparamID,
            new(
                Prompts.Awaiting<ErrorResult, int, int, string, int, int, int>(
                    (error, _, heroType, name, level, time, secondClass) =>
                    {
                        if (
                            CheckAnswer(error, "ReqDungeonRecordInfo Error")
                            && Me.DungeonManager.GetEnterableDungeonInfo(dungeonZparamID) is { } entry
                        )
                        {
                            entry.heroZParamID = heroType;
                            entry.recordClearTime = time;
                            entry.recordHeroLevel = level;
                            entry.secondClassID = secondClass;
                            entry.recordUserName = string.IsNullOrEmpty(name) ? Formats.Unknown : name;
                        }
                        callback?.Invoke(heroType, name, level, time, secondClass);
                    }
                )
            )
        );

    public static void RequestUpdateChargedCosts(Action? callback) =>
        Server.ReqUpdateChargedCosts(costs =>
        {
            Items.updateCurrency(costs, XRL_ACTION_EQUIPMENT_UPGRADE, 0);
            foreach (var (index, cost) in costs.Index())
            {
                var currency = CurrencyContainer.ConvertToCurrencyType(cost.CostSet);
                if (Enum.IsDefined(currency))
                    Me.DungeonManager.UpdateChargedRemainTime(currency, cost.ChargedRemainTime);
                else
                    Logger.error("정의되지 않은 costtype 이 있다, type : index:{0} type:{1}", index, currency);
            }
            Me.DungeonManager.UpdatingDone();
            callback?.Invoke();
        });

    public static void ReqDungeonClearInfo(Action? callback)
    {
        if (Here is not null)
            Me.DungeonManager.Req_DungeonClearInfos(callback);
    }

    public static void Request_QuickClearSingleGame_Infinity(int dungeon_zparam_id, int stage)
    {
        Prompts.BeginWait();
        Server.Req_QuickClearSingleGame_Infinity(dungeon_zparam_id, stage);
    }

    public static void Received_QuickClearSingleGame_Infinity(
        GameResult gameResult,
        List<QuickClearReward> uiRewardList
    ) =>
        Heroes.Request_InfinityDungeonClearInfos(() =>
        {
            Prompts.EndWait();
            ApplyQuickClear(gameResult.DungeonZParamID, 1, gameResult);
            if (uiRewardList is [var reward, ..])
                Prompts
                    .ListItems(
                        T_WINDOW_STORY_SUPPRESSION_RESULT_TITLE,
                        T_COMMON_GET_ITEM,
                        Constants.FX_UI_Antiquity_Open
                    )
                    ?.SetData(reward.Rewards, null);
            else
                Logger.error("심연미궁 토벌보상 리스트가 0 !!!");
            WorldScreen.IfOpen<WinInfinityTower>()?.RefreshFloorButton();
        });

    /// <summary>Names an answer's failure in a box.</summary>
    private static bool CheckAnswer(ErrorResult result, string title = "Error")
    {
        if (result != ErrorResult.SUCCESS)
            Prompts.Notice(title, result.ToString());
        return result == ErrorResult.SUCCESS;
    }

    private static void BuyEntries(_ID_DungeonInfo dungeonID)
    {
        if (!Me.DungeonManager.IsEnableInitEnterCount(dungeonID))
            return;

        Prompts.BeginWait();
        Server.ReqResetSingleGameLimitStartCount((int)dungeonID);
    }

    private static void ApplyQuickClear(int dungeonID, int runs, GameResult result)
    {
        for (var i = 0; i < runs; i++)
            GameMode.RunReport.LogScore(dungeonID, QuickClearScore);
        Heroes.ReceiveDungeonResult(result);
        Heroes.refreshMainHeroLevelAndExp(true);
        Me.DungeonManager.UpdateGameResult(result);
    }

    private static string RefusalText(DungeonManager.ReasonCantSuppression reason, Data_DungeonInfo dungeon) =>
        reason switch
        {
            DungeonManager.ReasonCantSuppression.NotEnterable => T_MB_MESSAGE_CANTENTER_NOT_OPEN.Text(),
            DungeonManager.ReasonCantSuppression.HaveNotEnterCount => T_MB_MESSAGE_NEED_ENTERREMAINCOUNT.Text(),
            DungeonManager.ReasonCantSuppression.HaveNotCurrency => T_MB_MESSAGE_NEED_CURRENCY.Text(
                TicketName(dungeon)
            ),
            DungeonManager.ReasonCantSuppression.HaveNotItem => T_MB_MESSAGE_NEED_ITEM.Text(
                Names.Item(dungeon.EnterCost)
            ),
            DungeonManager.ReasonCantSuppression.NotClearSRank => T_MB_MESSAGE_NEED_SRANKCLEAR.Text(),
            DungeonManager.ReasonCantSuppression.DisableSuppression => T_MB_MESSAGE_CANT_QUICKCLEAR_DUNGEON.Text(),
            DungeonManager.ReasonCantSuppression.HaveNotTicket => T_MB_MESSAGE_HAVE_NOT_QUICKCLEAR_TICKET.Text(),
            _ => "",
        };
}
