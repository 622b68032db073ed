/*
 * Runs the tab that enchants one item by a chosen number of levels. SetEnchantInfo takes a
 * snapshot of the item and what the player can pay for, then Choose limits the count, redraws the
 * estimate and sets the buttons. A tap sends the request. When the answer comes,
 * OnReceiveEnchantResult plays the effect and ShowResult rebuilds each attempt from the snapshot.
 * Closing the result loads the item again for the next round.
 */
using static ZParam3.ZParamData_Ziv.BMActiveType;
using ProbControlType = ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>Enchants an item by one level or by several in a row.</summary>
public sealed class WigItemEnchant : WorkTab
{
    private readonly WorkEffect _fxEnchantRun = new("FX_UI_Gear_Strengthen_Slot");
    private readonly WorkEffect _fxEnchantRunMulti = new("FX_UI_Gear_Strengthen_Slot_02");
    private WigSelectItemInfo wigSelectItemInfo = null!;
    private WigEnchantInfo wigEnchantInfo = null!;
    private WigEnchantNotice wigEnchantNotice = null!;
    private WigEnchantCounter _wigEnchantCounter = null!;
    private WigEnchantResult wigEnchantResult = null!;
    private SceneObject _gobjBtnEnchant = null!;
    private SceneObject _btnMin = null!;
    private SceneObject _btnMax = null!;
    private Item? _selctEnchantDestItem;
    /// <summary>
    /// Level and first stat as they were when the item was loaded. ShowResult uses them as the
    /// state before the work, reading the state after it from the item itself.
    /// </summary>
    private int _selectItemEnchantLeval;
    private ItemStatInfo _selectItemStat = ItemStatInfo.Empty();
    private bool _Enchantable;
    private int _requireStoneItemID;
    /// <summary>
    /// How many levels the gold and stones held will pay for. At 0, Choose still shows the estimate
    /// for one level.
    /// </summary>
    private int _enchantEnableCount;
    /// <summary>
    /// The last count after limiting. SetEnchantInfo offers it to Choose again, so a round of 5 is
    /// followed by another 5 if that many can still be paid for.
    /// </summary>
    private int _formerEnchanted;
    private bool _isSatisfyNeedGold;
    private bool _isSatisfyNeedMaterial;

    public void SetActive_Enchant_EventProbText(bool active, ProbControlType activeEventType) =>
        SetEvent(active, activeEventType);

    public void SetEnchantInfo(Item enchantDestItem)
    {
        var item = _selctEnchantDestItem = enchantDestItem;
        (_selectItemEnchantLeval, _selectItemStat) = (item.EnchantLV, FirstStatOf(item));
        _requireStoneItemID = ItemHelper.GetMatchEnchantStoneID(item);
        _Enchantable = !ItemHelper.IsEnchantMax(item);
        _enchantEnableCount = EnchantSteps.MostLevels(item, Holdings.Gold, Holdings.CountOf(_requireStoneItemID));
        wigSelectItemInfo.setData(item, _selectItemStat.Texts().Name, _selectItemStat.Texts().Value);
        wigEnchantInfo.SetEmptyInfo();
        wigEnchantInfo.Show(_Enchantable, true);
        wigEnchantNotice.Show(!_Enchantable);
        // The first case that applies gives the text: breaks still left, then promotion possible,
        // then nothing more to gain.
        wigEnchantNotice.SetData(
            (
                !ItemHelper.IsBreakCountMax(item) ? T_WINDOW_ITEM_CONTENTS_REACH_MAX_ENCHANT_BREAKLIMIT
                : ItemHelper.IsEnablePromotion(item, false) ? T_WINDOW_ITEM_CONTENTS_REACH_MAX_ENCHANT_PROMOTION
                : T_WINDOW_ITEM_CONTENTS_REACH_MAX_ENCHANT
            ).Text()
        );
        if (_Enchantable && _requireStoneItemID == 0)
            Logger.error("대상 아이템 {0}의 강화석 정보를 제대로 못찾았다.", item.ZParamID);
        Choose(_formerEnchanted);
    }

    public void Clear()
    {
        (_selctEnchantDestItem, _Enchantable, _enchantEnableCount) = (null, false, 0);
        // The item is dropped before this, because the callback ShowResult gives the popup reloads
        // the item only while one is selected.
        wigEnchantResult.Close();
        wigSelectItemInfo.SetEmptyInfo();
        wigEnchantInfo.SetEmptyInfo();
        wigEnchantInfo.Show(false, false);
        wigEnchantNotice.Show(false);
        // Needs _Enchantable already false: the count then becomes 0 and every button is turned
        // off.
        Choose(0);
    }

    /// <summary>
    /// A list with one entry plays the single effect, and a list of any other length the multiple
    /// one.
    /// </summary>
    public void OnReceiveEnchantResult(List<bool> resultList, Action closeCallback) =>
        PlayWork(
            resultList.Count == 1 ? _fxEnchantRun : _fxEnchantRunMulti,
            wigSelectItemInfo.Slot,
            () => ShowResult(resultList, closeCallback),
            linger: 0
        );

    protected override void OnCreate()
    {
        base.OnCreate();
        _gobjBtnEnchant.OnTap(OnTouchEnchant);
        _btnMin.OnTap(() => Choose(1));
        _btnMax.OnTap(() => Choose(_enchantEnableCount));
        _wigEnchantCounter.Init();
        _wigEnchantCounter.SetOnClickBtnCallback(Choose);
        wigSelectItemInfo.SetOnTouchSlotCallback(_ => Smithy?.Unregister(_selctEnchantDestItem));
        Clear();
    }

    private static ItemStatInfo FirstStatOf(Item item) => item.GetBaseStatInfo(0) ?? ItemStatInfo.Empty();

    private void Choose(int levels)
    {
        // With 5 levels affordable, a request for 8 becomes 5 and one for 0 becomes 1. With none
        // affordable the count is still 1, so the player sees the cost of a level. An item that
        // cannot be enchanted gets 0.
        var count = _formerEnchanted = _Enchantable ? Math.Max(1, Math.Min(levels, _enchantEnableCount)) : 0;
        _wigEnchantCounter.SetCount(count);
        if (_selctEnchantDestItem is { } item)
            ShowEstimate(item, count);

        // At a count of 1 there is nothing to take away, and at the affordable limit nothing to
        // add. With nothing affordable both are off.
        var (fewer, more) = (count != 1 && _enchantEnableCount > 0, count < _enchantEnableCount);
        _wigEnchantCounter.SetEnableBtnMinus(fewer);
        _btnMin.SetUsable(fewer);
        _wigEnchantCounter.SetEnableBtnPlus(more);
        _btnMax.SetUsable(more);
        _gobjBtnEnchant.SetUsable(
            _Enchantable && _isSatisfyNeedGold && _isSatisfyNeedMaterial,
            ButtonFace.Accent,
            explains: _Enchantable
        );
    }

    private void ShowEstimate(Item item, int count)
    {
        ItemStatInfo after = new(_selectItemStat._type, _selectItemStat._value + EnchantSteps.StatGain(item, count));
        wigSelectItemInfo.RefreshAfterData($"{item.EnchantLV + count}", after.Texts().Value);
        // Averaging an empty range would throw. The cost flags keep their old values here, which
        // is why Choose also asks for _Enchantable.
        if (count == 0)
            return;

        // The mean of the single steps, not the chance that all succeed. Three levels from level 7
        // average the chances at 7, 8 and 9.
        var chance = Enumerable
            .Range(item.EnchantLV, count)
            .Average(level => EnchantSteps.ChanceAt(level, _activeEventProbType));
        var (gold, stones) = EnchantSteps.Total(item, count);
        (_isSatisfyNeedGold, _isSatisfyNeedMaterial) = wigEnchantInfo.setData(
            T_WINDOW_ITEM_CONTENTS_ENCHANT_CHANCE.Text(EnchantSteps.Worded(chance)),
            gold,
            _requireStoneItemID,
            stones
        );
    }

    private void OnTouchEnchant()
    {
        if (
            !WorkDrawing.CheckCosts(_isSatisfyNeedGold, _isSatisfyNeedMaterial) || _selctEnchantDestItem is not { } item
        )
            return;

        Smithy?.CloseDetailInfo();
        Smithy?.CheckPrevBattlePower();
        // Stays off until Choose runs again, so the same request is not sent twice while the
        // answer is awaited.
        _gobjBtnEnchant.SetUsable(false, ButtonFace.Accent);
        Logic.Items.RequestItemEnchant(item.Idx, _wigEnchantCounter.GetCount());
    }

    private void ShowResult(List<bool> resultList, Action closeCallback)
    {
        Smithy?.ShowBattlePowerFX();
        // The item may have been cleared while the effect played. The caller's callback must run
        // all the same.
        if (_selctEnchantDestItem is not { } item)
        {
            closeCallback();
            return;
        }

        List<EnchantResultInfo> attempts = [];
        // Replays the attempts in order, reading each chance before the level moves. From level 5,
        // success, failure, success gives levels 6, 6 and 7, with chances taken at 5, 6 and 6.
        var level = _selectItemEnchantLeval;
        foreach (var success in resultList)
        {
            var chance = EnchantSteps.Worded(EnchantSteps.ChanceAt(level, _activeEventProbType));
            level += success ? 1 : 0;
            attempts.Add(
                new(
                    success,
                    WigEnchantResult.Verdict(success),
                    chance,
                    T_WINDOW_ITEM_CONTENTS_ENCHANT_RESULT.Text(level)
                )
            );
        }

        wigEnchantResult.SetData(
            attempts,
            item,
            _selectItemEnchantLeval,
            _selectItemStat,
            FirstStatOf(item),
            () =>
            {
                // The selection is tested again after closeCallback, since that call may have
                // cleared it.
                if (_selctEnchantDestItem is not null)
                    SetEnchantInfo(item);
                closeCallback();
                if (_selctEnchantDestItem is not null)
                    BMPopupManager.Instance.CheckBMPopup(
                        BM_ItemEnchant,
                        item.Data.MainCategory,
                        item.Data.MiddleCategory,
                        item.Data.Grade
                    );
            }
        );
    }
}
