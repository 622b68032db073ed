/*
 * Holds what is offered on the equipment and dragon blood tabs, and sends it off. SetActive picks
 * the mode by sub-category: one item in _exchangeItem for an exchange, or the places of
 * _exchangeItemList for a synthesis. SetExchangeInfo and UnregisterItem change the offer and lead
 * to Redraw, which derives slots, costs, buttons and bag grid from it. After a request,
 * _RunExchange plays the effect, hands the new item to the window and empties the offer; the
 * window calls back into ShowExchangeResult here.
 */
namespace ZV.UI;

/// <summary>Trades one piece of mythic armour for another, or melts four dragon bloods into one.</summary>
public sealed partial class WigExchangeEquipAndImmortalDB : Widget
{
    public const int IMMORTAL_DB_FULL_COUNT = 4;

    /// <summary>
    /// A null marks a free place, and a new blood takes the lowest one.
    /// </summary>
    private readonly Item?[] _exchangeItemList = new Item?[IMMORTAL_DB_FULL_COUNT];
    private SceneObject _BtnBeginExchange = null!;
    private SceneObject _BtnBeginSynthesis = null!;
    private WigExchangeEquipItemInfo _wigExchangeEquipItemInfo = null!;
    private WigExchangeEquipAndImmortalCostInfo _wigExchangeEquipCostInfo = null!;
    private WigExchangeImmortalDBInfo _wigExchangeImmortalDBInfo = null!;
    private WigExchangeEquipAndImmortalCostInfo _wigExchangeImmortalDBCostInfo = null!;
    private WigExchangeEquipAndImmortalDBResult _wigExchaneEquipResult = null!;
    private Item? _exchangeItem;
    private ItemSubCategory _cur_SubCategory;

    // The place in the full list that the next choice replaces.
    private int _listFullIndex;

    public enum eTabCategory
    {
        Weapon,
        Armor,
        Accessory,
    }

    private bool IsSynthesis => _cur_SubCategory == IC_Sub_Unique_DragonBlood;
    private WinExchange? Host => GetComponentInParent<WinExchange>();

    public void SetActive(bool active, ItemSubCategory subCategory)
    {
        this.SetShown(active);
        if (!active)
        {
            DetailPopups.Close();
            return;
        }
        // Set first, because IsSynthesis and the bag list below both read it.
        _cur_SubCategory = subCategory;
        _wigExchangeEquipItemInfo.ShowInsteadOf(_wigExchangeImmortalDBInfo, !IsSynthesis);
        foreach (var tab in new[] { eTabCategory.Weapon, eTabCategory.Accessory })
            _bagTabs[(int)tab].SetUsable(IsSynthesis, why: T_REFUSED_ARMOUR_ONLY);
        // An exchange is forced onto the armour tab, as the other two are unusable there. A
        // synthesis keeps the tab chosen last.
        ShowBagTabCategory(IsSynthesis ? CurrentCategory : eTabCategory.Armor);
        OnTabChanged();
    }

    public void OnTabChanged()
    {
        MarkSeen();
        DetailPopups.Close();
        UnregisterItem(true, 0);
    }

    /// <summary>Warns of what the item would lose, before it is registered.</summary>
    public void CheckItemState(
        int subGrade,
        int enchantLV,
        int breakLimitCount,
        bool hasJewel,
        Action callback,
        bool isGrown = false
    )
    {
        // The first arm that fits wins. An enchanted item with a jewel that is not ESG_Plus gives
        // (false, true, true) and gets the third arm's text, which is chosen without regard to the
        // jewel.
        _ID_TextTable? warning = (
            subGrade == (int)ESG_Plus,
            enchantLV > 0 || breakLimitCount > 0 || isGrown,
            hasJewel
        ) switch
        {
            (true, _, true) => T_MB_MESSAGE_ITEM_CONTENTS_EQUIPMENT_EXCHANGE_WARNING04,
            (true, _, _) => T_MB_MESSAGE_ITEM_CONTENTS_EQUIPMENT_EXCHANGE_WARNING02,
            (_, true, _) => T_MB_MESSAGE_ITEM_CONTENTS_EQUIPMENT_EXCHANGE_WARNING,
            (_, _, true) => T_MB_MESSAGE_ITEM_CONTENTS_EQUIPMENT_EXCHANGE_WARNING03,
            _ => null,
        };
        if (warning is { } text)
            Prompts.Ask(T_COMMON_WARNING, text, callback, yes: T_COMMON_CONFIRM, no: T_COMMON_CANCEL);
        else
            callback();
    }

    public void SetExchangeInfo(Item exchangeItem)
    {
        if (!IsSynthesis)
        {
            _exchangeItem = exchangeItem;
        }
        else if (Array.IndexOf(_exchangeItemList, null) is >= 0 and int free)
        {
            _exchangeItemList[free] = exchangeItem;
        }
        else
        {
            // With no place free, the places are replaced in turn: 0, 1, 2, 3, and then (3 + 1) %
            // 4 = 0 again.
            _exchangeItemList[_listFullIndex] = exchangeItem;
            _listFullIndex = (_listFullIndex + 1) % IMMORTAL_DB_FULL_COUNT;
        }
        Redraw();
    }

    public void UnregisterItem(bool isAll, long itemIdx)
    {
        // Cleared whatever index is given, which is compared with the synthesis places only. An
        // empty place has a null Idx there, which equals no index.
        _exchangeItem = null;
        for (var i = 0; i < IMMORTAL_DB_FULL_COUNT; i++)
        {
            if (isAll || _exchangeItemList[i]?.Idx == itemIdx)
                _exchangeItemList[i] = null;
        }
        // A hidden widget is not redrawn; SetActive comes through here again once it is shown.
        if (SceneObject.ActiveInHierarchy)
            Redraw();
    }

    public void UnLockWidget() => Host?.SetShield(false);

    /// <summary>
    /// The shield is lifted even when there is no item. SetResultInfo then closes the popup that
    /// was just opened.
    /// </summary>
    public void ShowExchangeResult(Item? resultItem, bool isDB)
    {
        UnLockWidget();
        _wigExchaneEquipResult.Open();
        _wigExchaneEquipResult.SetResultInfo(resultItem, isDB);
    }

    public override void OnCloseWindowDone()
    {
        _itemSorting.Close();
        _currentSorting.ResetTypes();
        OnTabChanged();
        // Reset only here, so the turn of replacement carries on through tab changes and
        // withdrawals.
        _listFullIndex = 0;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        HookGrid();
        _wigExchangeEquipItemInfo.SetOnTouchSlotCallback(_OnTouchSlot);
        _wigExchangeImmortalDBInfo.SetOnTouchSlotCallback(_OnTouchSlot);
        _BtnBeginExchange.OnTap(BeginExchange);
        _BtnBeginSynthesis.OnTap(AskToSynthesize);
    }

    private void _OnTouchSlot(ItemSlot slot) => UnregisterItem(false, slot.GetItemIdx());

    private void Redraw()
    {
        _wigExchangeEquipItemInfo.SetInfo(_exchangeItem);
        _wigExchangeImmortalDBInfo.SetInfo(_exchangeItemList);
        // Both cost views are emptied first, since the conditions below fill them only for a
        // complete offer. Otherwise the costs of a withdrawn item would stay on view.
        _wigExchangeEquipCostInfo.SetEmptyInfo();
        _wigExchangeImmortalDBCostInfo.SetEmptyInfo();
        // SetInfo draws the costs as well as telling whether they can be paid, so evaluating this
        // condition also fills the view.
        _BtnBeginExchange.SetUsable(
            _exchangeItem is { } item && _wigExchangeEquipCostInfo.SetInfo(item),
            why: _exchangeItem is null ? T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED : T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL
        );
        // The average is a whole-number division and drops the remainder: levels that add up to 11
        // give 11 / 4 = 2. It is reached only when no place is empty, so the divisor matches the
        // bloods summed.
        _BtnBeginSynthesis.SetUsable(
            !_exchangeItemList.Contains(null)
                && _wigExchangeImmortalDBCostInfo.SetInfo(_GetDBSumLevel() / IMMORTAL_DB_FULL_COUNT),
            why: _exchangeItemList.Contains(null)
                ? T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
                : T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL
        );
        BuildHaveItemGrid();
    }

    private int _GetDBSumLevel() => _exchangeItemList.OfType<Item>().Sum(SmithyPrices.SynthesisLevelOf);

    private void BeginExchange()
    {
        MarkSeen();
        if (_exchangeItem is { } item)
            Logic.Logic_Exchange.ReqExchangedPlusItem(item.Idx, made => _RunExchange(made, _wigExchangeEquipItemInfo));
    }

    private void AskToSynthesize()
    {
        MarkSeen();
        // Collected before the question is asked, so the request carries the bloods offered at
        // that moment, even if the offer changes before the player confirms.
        List<long> bloods = [.. _exchangeItemList.OfType<Item>().Select(blood => blood.Idx)];
        Prompts.Ask(
            T_MB_TITLE_NOTICE,
            T_MESSAGE_UNIQUE_CAUTION_COMPOSE,
            () =>
                Logic.Logic_Exchange.ReqDragonBloodSynthesis(
                    bloods,
                    made => _RunExchange(made, _wigExchangeImmortalDBInfo)
                ),
            yes: T_COMMON_CONFIRM,
            no: T_COMMON_CANCEL
        );
    }

    /// <summary>
    /// The offer is emptied only when the effect ends. That happens even if the window is no longer
    /// active, in which case the result is not shown.
    /// </summary>
    private void _RunExchange(Item? newItem, ExchangeOffering offering)
    {
        DetailPopups.Close();
        offering.RunFX(() =>
        {
            if (Host?.IsActive() == true)
                Host.ShowExchangeResult(newItem);
            UnregisterItem(true, 0);
        });
    }
}
