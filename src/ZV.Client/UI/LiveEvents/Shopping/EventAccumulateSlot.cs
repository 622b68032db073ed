/*
 * Draws one goal of the shopping list from two sources: the cell's design row gives texts, reward
 * and targets, and Goal gives the account's progress under the same index. Draw fills the whole
 * cell. WigAccumulate also calls UpdateRemainTime on its own tick, to renew the countdown and
 * learn whether a goal has ended. GoShopping turns the goods that the goal asks for into a
 * shortcut.
 */
using PurchaseGoodsType = ZParam3.ZParamData_Ziv.PurchaseGoodsType;
using RewardLimitType = ZParam3.ZParamData_Ziv.RewardLimitType;

namespace ZV.UI;

/// <summary>One shopping goal, and the way to where its goods are sold.</summary>
public sealed class EventAccumulateSlot : RecordCell<WigAccumulate.EventAccumulateSlotCellData>
{
    private Picture _taskIcon = null!;
    private SceneObject _shopMoveBtn = null!;
    private SceneObject _completedProgressObj = null!;
    private EventRewardSlot _rewardSlot = null!;
    private ProgressBar _purchaseStackProgress = null!;
    private Label _progressPurchaseStackLabel = null!;
    private Label _rewardLimitTypeLabel = null!;
    private Label _remainTimeLabel = null!;
    private Label _missionName = null!;

    /// <summary>
    /// Looked up on each read, so the countdown follows a goal that has been replaced since the
    /// cell was drawn.
    /// </summary>
    private PurchaseGoodsCumulateInfo? Goal =>
        Me.EventContainer.PurchaseGoodsCumulateInfos.GetValueOrDefault(_currentCellData?.purchaseGoodsEvent.Index ?? 0);

    /// <summary>
    /// Writes the countdown and tells the callback whether the goal has ended. A missing goal, or
    /// one that lasts forever, blanks the label and leaves the callback uncalled, so the caller
    /// does not count it as ended.
    /// </summary>
    public void UpdateRemainTime(Action<bool>? callback)
    {
        if (Goal is not { RewardLimitType: not RewardLimitType.RLT_Forever } goal)
        {
            _remainTimeLabel.Text = "";
            return;
        }

        // A goal that expires exactly now counts as ended, and the label is held at zero instead
        // of going negative.
        var hasEnded = goal.ExpireTime <= Time.UtcNow;
        _remainTimeLabel.Text = Utility.GetRemainTimeToString(hasEnded ? TimeSpan.Zero : goal.ExpireTime - Time.UtcNow);
        callback?.Invoke(hasEnded);
    }

    protected override void Draw(WigAccumulate.EventAccumulateSlotCellData record)
    {
        if (Goal is not { } goal)
            return;

        var row = record.purchaseGoodsEvent;
        // Completion depends on GetCount and the reward limit, not on the progress bar, which
        // compares Progress with PurchaseStack. With a limit of 3, the goal is open at 2 and
        // complete at 3.
        var isCompleted = goal.GetCount >= row.RewardLimitValue1;
        _taskIcon.ShowIcon(row.ShopGoodsImage);
        _missionName.Text = TextInfo.PurchaseGoodsEvent.ShopGoodsDesc.Of(row.Index);
        _rewardSlot.SetInfo(row.RewardParam, row.RewardType, row.RewardImage);
        _rewardSlot.SetCompleted(isCompleted);
        _completedProgressObj.SetActive(isCompleted);
        _shopMoveBtn.SetUsable(!isCompleted, ButtonFace.Accent, why: T_REFUSED_DONE);
        _progressPurchaseStackLabel.Text = isCompleted
            ? T_COMMON_COMPLETE.Text()
            : T_BAR_DESC_ADDITONAL_REWARD_REMAIN_COUNT.Text(goal.Progress, row.PurchaseStack);
        // The cast keeps the fraction, so 3 of 4 gives 0.75. The divisor is at least 1, which
        // avoids dividing by a PurchaseStack of 0.
        _purchaseStackProgress.Value = (float)goal.Progress / Math.Max(1, row.PurchaseStack);
        // An undefined limit type is only logged, and drawing goes on.
        if (row.RewardLimitType == (int)RewardLimitType.RLT_NoneType)
            Logger.error("기한 타입이 정의되어 있지 않다. limit_type : {0}", row.RewardLimitType);
        _rewardLimitTypeLabel.Text =
            SaleTexts.LimitText(row.RewardLimitType, goal.GetCount, row.RewardLimitValue1) ?? "";
        // No callback is passed: drawing only renews the label, and reacting to an ended goal is
        // left to the page's tick.
        UpdateRemainTime(null);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _shopMoveBtn.OnTap(GoShopping);
    }

    private void GoShopping()
    {
        if (_currentCellData?.purchaseGoodsEvent is not { } row)
            return;

        (int, int)? goods = (PurchaseGoodsType)row.PurchaseGoodsType switch
        {
            PurchaseGoodsType.PGT_ShopGoodsID when Design.GetData_ShopGoods(row.ShopGoodsIndex) is { } sold => (
                sold.GoodsType,
                sold.GoodsParam
            ),
            PurchaseGoodsType.PGT_InAppGoodsID when Design.GetData_InAppPurchaseGoods(row.ShopGoodsIndex) is { } sold =>
                (sold.GoodsType, sold.GoodsParam),
            _ => null,
        };
        // The pair is null both for an unhandled purchase type and for an index without a row in
        // its table, so the log entry can mean either. Cash, dia and gold go to the currency
        // shortcut; other types use param as an item ID.
        if (goods is not var (type, param))
            Logger.error("잘못된 PurchaseGoodsType : {0}", row.PurchaseGoodsType);
        else if ((CostType)type is CostType.CT_Cash or CostType.CT_Dia or CostType.CT_Gold)
            Logic.Shortcut.Execute(
                Logic.Shortcut.TargetType.Currency,
                CurrencyContainer.ConvertToCurrencyType((CostType)type, param)
            );
        else
            Logic.Shortcut.Execute(Logic.Shortcut.TargetType.Item, (_ID_Item)param);
    }
}
