using static ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>Enchants an item by one level or by several in a row.</summary>
public sealed class WigItemEnchant : SmithyPage
{
    private readonly InterfaceEffect _fxEnchantRun = new("FX_UI_Gear_Strengthen_Slot");
    private readonly InterfaceEffect _fxEnchantRunMulti = new("FX_UI_Gear_Strengthen_Slot_02");
    private WigSelectItemInfo wigSelectItemInfo = null!;
    private WigEnchantInfo wigEnchantInfo = null!;
    private WigEnchantNotice wigEnchantNotice = null!;
    private WigCounter _wigEnchantCounter = null!;
    private WigEnchantResult wigEnchantResult = null!;
    private SceneObject _gobjBtnEnchant = null!;
    private int _selectItemEnchantLeval;
    private ItemStatInfo _selectItemStat = ItemStatInfo.Empty();
    private bool _Enchantable;
    private int _requireStoneItemID;
    private int _enchantEnableCount;
    private int _formerEnchanted;
    private bool _isSatisfyNeedGold;
    private bool _isSatisfyNeedMaterial;
    private List<bool> _attempts = [];

    public override _ID_Advice Advice => _ID_Advice.ADVICE_BLACKSMITH_ENCHANT;

    public override IEnumerable<Item> Candidates => SmithyCandidates.ForEnchant;

    public override ProbControlType[] Boosts => [ProbControlType_EnchantItem_1, ProbControlType_EnchantItem_2];

    public override bool IsReady(Item item) => item.EnableEnchant;

    public override bool CheckAdmission(Item item)
    {
        if (item.EnchantLV < SharedConstants.MAX_ITEM_ENCHANT_LEVEL)
            return true;

        Prompts.Notice(T_MESSAGE_BOX_ERROR_CANT_ENCHANT_MAX_LEVEL);
        return false;
    }

    public override void Register(Item item) => SetEnchantInfo(item);

    public void SetEnchantInfo(Item enchantDestItem)
    {
        var item = Target = enchantDestItem;
        (_selectItemEnchantLeval, _selectItemStat) = (item.EnchantLV, FirstStatOf(item));
        _requireStoneItemID = ItemHelper.GetMatchEnchantStoneID(item);
        _Enchantable = !ItemHelper.IsEnchantMax(item);
        _enchantEnableCount = EnchantSteps.MaxLevels(item);
        wigSelectItemInfo.setData(item, _selectItemStat.Texts().Name, _selectItemStat.Texts().Value);
        wigEnchantInfo.SetEmptyInfo();
        wigEnchantInfo.Show(_Enchantable, true);
        wigEnchantNotice.Show(!_Enchantable);
        wigEnchantNotice.SetData(
            (
                !ItemHelper.IsBreakCountMax(item) ? T_WINDOW_ITEM_CONTENTS_REACH_MAX_ENCHANT_BREAKLIMIT
                : ItemHelper.IsEnablePromotion(item, false) ? T_WINDOW_ITEM_CONTENTS_REACH_MAX_ENCHANT_PROMOTION
                : T_WINDOW_ITEM_CONTENTS_REACH_MAX_ENCHANT
            ).Text()
        );
        if (_Enchantable && _requireStoneItemID == 0)
            Logger.error("대상 아이템 {0}의 강화석 정보를 제대로 못찾았다.", item.ZParamID);
        OfferLevels();
    }

    public override void Clear()
    {
        (Target, _Enchantable, _enchantEnableCount) = (null, false, 0);
        wigEnchantResult.Close();
        wigSelectItemInfo.SetEmptyInfo();
        wigEnchantInfo.SetEmptyInfo();
        wigEnchantInfo.Show(bShow: false, bItem: false);
        wigEnchantNotice.Show(false);
        _formerEnchanted = 0;
        OfferLevels();
    }

    /// <summary>Whether each attempt succeeded.</summary>
    public void SetResult(List<bool> attempts) => _attempts = attempts;

    public override void ActiveWorkEffect(Action done) =>
        PlayWork(_attempts.Count == 1 ? _fxEnchantRun : _fxEnchantRunMulti, wigSelectItemInfo.Slot, done, linger: 0);

    public override void ShowResult(bool succeeded, Item item)
    {
        List<EnchantResultInfo> attempts = [];
        var level = _selectItemEnchantLeval;
        foreach (var success in _attempts)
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
                if (Target != item)
                    return;

                SetEnchantInfo(item);
                BMPopupManager.Instance.CheckBMPopup(
                    BMActiveType.BM_ItemEnchant,
                    item.Data.MainCategory,
                    item.Data.MiddleCategory,
                    item.Data.Grade
                );
            }
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _gobjBtnEnchant.OnTap(OnTouchEnchant);
        _wigEnchantCounter.SetOnClickBtnCallback(Choose);
        wigSelectItemInfo.SetOnTouchSlotCallback(_ => Smithy?.Unregister(Target));
        Clear();
    }

    private static ItemStatInfo FirstStatOf(Item item) => item.GetBaseStatInfo(0) ?? ItemStatInfo.Empty();

    private void OfferLevels()
    {
        var most = _Enchantable ? Math.Max(1, _enchantEnableCount) : 0;
        _wigEnchantCounter.WhyNoLess = Target is null ? T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED : T_REFUSED_NO_FURTHER;
        _wigEnchantCounter.WhyNoMore = Target is null ? T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED : T_REFUSED_MORE_LEVELS;
        _wigEnchantCounter.Set_MinMax(Math.Min(1, most), most, _formerEnchanted);
    }

    private void Choose(int count)
    {
        _formerEnchanted = count;
        if (Target is { } item)
            ShowEstimate(item, count);

        _gobjBtnEnchant.SetUsable(
            _Enchantable && _isSatisfyNeedGold && _isSatisfyNeedMaterial,
            ButtonFace.Accent,
            explains: _Enchantable,
            why: Target is null ? T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED : T_REFUSED_AT_BEST
        );
    }

    private void ShowEstimate(Item item, int count)
    {
        ItemStatInfo after = new(_selectItemStat._type, _selectItemStat._value + EnchantSteps.StatGain(item, count));
        wigSelectItemInfo.RefreshAfterData($"{item.EnchantLV + count}", after.Texts().Value);
        if (count == 0)
            return;

        var chance = Enumerable
            .Range(item.EnchantLV, count)
            .Average(level => EnchantSteps.ChanceAt(level, _activeEventProbType));
        (_isSatisfyNeedGold, _isSatisfyNeedMaterial) = wigEnchantInfo.setData(
            T_WINDOW_ITEM_CONTENTS_ENCHANT_CHANCE.Text(EnchantSteps.Worded(chance)),
            SmithyPrices.ForEnchant(item, count)
        );
    }

    private void OnTouchEnchant()
    {
        if (!ItemPrompts.CheckCosts(_isSatisfyNeedGold, _isSatisfyNeedMaterial) || Target is not { } item)
            return;

        Smithy?.CloseDetailInfo();
        Smithy?.CheckPrevBattlePower();
        Logic.Items.RequestItemEnchant(item.Idx, _wigEnchantCounter.GetCount());
    }
}
