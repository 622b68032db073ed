using Shared;

namespace ZV.UI;

/// <summary>Turns a fully grown item into that of the next grade.</summary>
public sealed class WigItemPromotion : SmithyPage
{
    private readonly InterfaceEffect _objPromotionRunFX = new("FX_UI_Gear_Upgrade_Slot");
    private readonly SlotHints _hints = new();
    private ItemSlot _promotionItem = null!;
    private ItemSlot _resultItem = null!;
    private Label _promotionItemLabel = null!;
    private Label _resultItemLabel = null!;
    private SceneObject _costs = null!;
    private ItemSlot _stoneSlot = null!;
    private ItemSlot _goldSlot = null!;
    private SceneObject _btnPurchase = null!;
    private SceneObject _guideText = null!;
    private SceneObject _runButton = null!;
    private WigPromotionResult _wigPromotionResult = null!;
    private bool enoughPromotionStone;
    private bool enoughGold;

    public override _ID_Advice Advice => _ID_Advice.ADVICE_BLACKSMITH_UPGRADE;

    public override IEnumerable<Item> Candidates => SmithyCandidates.ForPromotion;

    public override _ID_TextTable NoCandidates => T_WORK_NO_PROMOTION;

    public override bool IsReady(Item item) => item.EnablePromotion;

    public override void Register(Item item)
    {
        SetItemInfo(item);
        SetCostInfo(item);
    }

    public void SetItemInfo(Item item)
    {
        Target = item;
        _promotionItem.ShowNamed(_promotionItemLabel, item);
        _resultItem.ShowNamed(_resultItemLabel, PreviewOf(item));
        _wigPromotionResult.SetBeforeStat([
            .. item.GetBaseStatInfoList(),
            .. item.GetBonusStatInfoList(),
            .. item.GetUniqueStatInfoList(),
        ]);
        CheckPromotionCondition();
    }

    public void SetCostInfo(Item item)
    {
        if (SmithyPrices.ForPromotion(item) is not { } price)
        {
            _stoneSlot.EmptySlot();
            _goldSlot.EmptySlot();
            return;
        }

        var (stone, stones) = price.Materials[0];
        _showCostInfo(true);
        enoughPromotionStone = _stoneSlot.ShowItemCost(stone, stones);
        enoughGold = _goldSlot.ShowGoldCost(price.Money);
        _btnPurchase.LeadToSourceOf(stone);
        CheckPromotionCondition();
    }

    public override void Clear()
    {
        _showCostInfo(false);
        Target = null;
        _promotionItem.ShowNamed(_promotionItemLabel, null);
        _resultItem.ShowNamed(_resultItemLabel, null);
        enoughGold = enoughPromotionStone = false;
        CheckPromotionCondition();
    }

    public bool CheckPromotionCondition()
    {
        var ready = Target is not null && enoughGold && enoughPromotionStone;
        _runButton.SetUsable(
            ready,
            ButtonFace.Accent,
            explains: Target is not null,
            why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
        );
        if (_wigPromotionResult.IsOpen())
            _hints.Hide();
        else
            _hints.Show(_promotionItem, _resultItem, _resultItem, ready);
        return ready;
    }

    public override void ActiveWorkEffect(Action effectDoneCallback) =>
        PlayWork(_objPromotionRunFX, _promotionItem, effectDoneCallback);

    public override void ShowResult(bool succeeded, Item item)
    {
        _wigPromotionResult.Open();
        _wigPromotionResult.SetResultInfo(item);
        _wigPromotionResult.ActiveWorkEffect();
        _wigPromotionResult.SetCloseCallback(() =>
        {
            BMPopupManager.Instance.CheckBMPopup(
                BMActiveType.BM_ItemPromotion,
                item.Data.MainCategory,
                item.Data.MiddleCategory,
                item.Data.Grade
            );
            CheckPromotionCondition();
        });
        Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _runButton.OnTap(OnTouchRun);
        _promotionItem.SetCallbackWhenTouch(_ => Smithy?.Unregister(Target), T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        _resultItem.SetCallbackWhenTouch(_ => Smithy?.Unregister(Target));
        Clear();
    }

    private static Item? PreviewOf(Item item)
    {
        if (Design.GetData_Item(item.Data.PromotionResultID) is not { } promoted)
            return null;

        ItemData record = new();
        item.copyTo(ref record);
        (record.ItemIdx, record.ZParamID, record.BreakCount) = (Constants.INVALID_ITEM_IDX, promoted.ID, 0);
        (record.JewelLinkList, record.SubGrade) = (
            item.DBData.JewelLinkList,
            (byte)ItemHelper.RankAfterPromotion(item, promoted)
        );
        return new(record);
    }

    private void _showCostInfo(bool active) => _costs.ShowInsteadOf(_guideText, active);

    private void OnTouchRun()
    {
        if (!ItemPrompts.CheckCosts(enoughGold, enoughPromotionStone))
            return;
        if (Target is { } item && ItemHelper.IsUnique(item.SubGrade))
            Prompts.Ask(
                T_COMMON_WARNING,
                T_MESSAGE_UNIQUE_UPGRADE_CAUTION,
                Send,
                yes: T_COMMON_CONFIRM,
                no: T_COMMON_CANCEL
            );
        else
            Send();
    }

    private void Send()
    {
        if (Target is null)
            return;

        _hints.Hide();
        Smithy?.CheckPrevBattlePower();
        Logic.Items.RequestPromotionItem(Target.Idx);
    }
}
