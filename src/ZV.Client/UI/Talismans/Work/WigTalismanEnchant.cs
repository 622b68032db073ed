/*
 * Enchants one talisman by spending another one, stones and gold. The host sets the target and the
 * material; _step holds the design row of the target's next enchant, and cost lines and button are
 * worked out from it. Enchant records the old options, locks the tab and sends the request, and
 * OnReceiveEnchantResult plays the effect, shows the result popup and reloads the target. While
 * _isEnchanting is set, price updates are held back.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>Raises a talisman's level, at the price of another talisman, ink and gold.</summary>
public sealed class WigTalismanEnchant : WorkTab
{
    private const float EffectLingerSeconds = 0.3f;

    private readonly InterfaceEffect _fxEnchantRun = new("FX_UI_Gear_Strengthen_Slot");
    private ItemSlot _enchantItemSlot = null!;
    private Label _lblItemName = null!;
    private Label _lblProbValue = null!;
    private Label _lblEnchantPointValue = null!;
    private Label _lblDesc = null!;
    private List<WigEnchantPlusCostItem> _costItemList = [];
    private WigTalismanEnchantResult _wigTalismanEnchantResult = null!;
    private SceneObject _gobjBtnEnchant = null!;
    private TalismanData? _selectEnchantTalisman;
    private TalismanData? _materialTalisman;
    /// <summary>
    /// Null when no target is set or its price data is unusable; the cost lines are then empty and
    /// the button is off.
    /// </summary>
    private Data_TalismanEnchantInfo? _step;
    /// <summary>
    /// Set when a request is sent and lowered only by SetTalismanMaterialInfo.
    /// </summary>
    private bool _isEnchanting;
    private Action? afterClearCallback;
    private Action? afterEnchantCallback;

    /// <summary>
    /// Looked up again by ItemIdx each time, because the remembered material may have left the
    /// container since it was chosen.
    /// </summary>
    private bool HoldsMaterial =>
        _materialTalisman is { } material && Me.TalismanContainer.GetTalismanDataByIdx(material.ItemIdx) is not null;

    public void SetAfter_Clear_Callback(Action? callback) => afterClearCallback = callback;

    public void SetAfter_Enchant_Callback(Action? callback) => afterEnchantCallback = callback;

    public void SetTalismanEnchantInfo(TalismanData enchantTalisman)
    {
        // A talisman at the top level cannot stay as target. This also catches one that has just
        // reached it, since a result is loaded through here again.
        if (enchantTalisman.EnchantLevel >= TalismanRules.MaxEnchant)
        {
            Clear();
            afterClearCallback?.Invoke();
            return;
        }
        _selectEnchantTalisman = enchantTalisman;
        _enchantItemSlot.ShowTalisman(enchantTalisman, _lblItemName);
        _step = TalismanPrices.StepOf(enchantTalisman);
        // A row whose first material has ID 0 is treated like a missing one, so no price is built
        // on it.
        if (_step is null || TalismanPrices.ForEnchant(_step).Materials[0].ItemID == 0)
        {
            _step = null;
            Logger.error("대상 아이템 {0}의 강화석 정보를 제대로 못찾았다.", enchantTalisman.ZParamID);
        }
        else
        {
            // An active event replaces the base chance with its own column; it is not added to it.
            var chance = _activeEventProbType switch
            {
                ProbControlType_TalismanEnchant_1 => _step.EventEnchantProb_01,
                ProbControlType_TalismanEnchant_2 => _step.EventEnchantProb_02,
                _ => _step.EnchantProb,
            };
            _lblProbValue.Text = _GetProbabilityText(chance, enchantTalisman.EnchantPoint);
            _lblEnchantPointValue.Text = Formats.Grouped(enchantTalisman.EnchantPoint).Tinted(Formats.Points);
            _lblDesc.Text = T_COMMON_TALISMAN_ENCHANT_GUIDE_02.Text();
        }
        // Has to come last, as the cost lines and the button read the _step chosen above.
        SetTalismanMaterialInfo(_materialTalisman);
    }

    /// <summary>Holds the price against what is owned by now, unless it has just been paid.</summary>
    public void RefreshPrice()
    {
        // Going on during a request would lower the flag and could make the button usable again
        // before the answer is in.
        if (!_isEnchanting)
            SetTalismanMaterialInfo(_materialTalisman);
    }

    public void SetTalismanMaterialInfo(TalismanData? materialTalismanData)
    {
        _isEnchanting = false;
        _materialTalisman = materialTalismanData;
        _SetEnchantCostItem();
        _CheckEnchatButton();
    }

    public void Clear()
    {
        (_selectEnchantTalisman, _step) = (null, null);
        _enchantItemSlot.ShowTalisman(null, _lblItemName);
        _lblProbValue.Text = _lblEnchantPointValue.Text = "";
        _lblDesc.Text = T_COMMON_TALISMAN_ENCHANT_GUIDE_01.Text();
        SetTalismanMaterialInfo(null);
    }

    public void SetActive_Enchant_EventProbText(bool active, ProbControlType activeEventType) =>
        SetEvent(active, activeEventType);

    public void OnReceiveEnchantResult(
        List<TalismanData> changedTalismanList,
        List<byte> resultList,
        Action closeCallback
    ) =>
        ActiveWorkEffect(() =>
        {
            // The price has been paid, whether or not anyone is still looking.
            closeCallback();
            // The effect takes time, so the tab may be gone or hidden by now. The enchanted
            // talisman is the first changed one with a StackCount of 1; without one there is
            // nothing to show.
            if (
                IsDestroyed
                || !SceneObject.ActiveInHierarchy
                || changedTalismanList.Find(talisman => talisman.StackCount == 1) is not { } enchanted
            )
                return;
            // Only the first result byte is used. An empty list skips the popup, but the refresh
            // below still runs.
            if (resultList is [var result, ..])
            {
                // The outcome must be set before SetResultInfo, which picks its text, colour and
                // earlier level from it.
                _wigTalismanEnchantResult.SetResult(result);
                _wigTalismanEnchantResult.Open();
                _wigTalismanEnchantResult.SetResultInfo(enchanted);
            }
            afterEnchantCallback?.Invoke();
            // Reloaded only if it is still the target, so a talisman picked during the effect is
            // not replaced.
            if (_selectEnchantTalisman?.ItemIdx == enchanted.ItemIdx)
                SetTalismanEnchantInfo(enchanted);
        });

    public void ActiveWorkEffect(Action callback) =>
        PlayWork(_fxEnchantRun, _enchantItemSlot, callback, EffectLingerSeconds);

    /// <summary>The chance is told in words, never as a number. Both arguments are in ten-thousandths.</summary>
    internal static string _GetProbabilityText(int chance, int enchantPoint) =>
        EnchantSteps.Worded(
            (chance + enchantPoint) * (double)Constants.DIVIDE_VALUE,
            bonus: (int)Math.Round(enchantPoint / 100.0)
        );

    protected override void OnCreate()
    {
        base.OnCreate();
        _gobjBtnEnchant.OnTap(Enchant);
        // Touching the slot only tells the host, which has to do the clearing.
        _enchantItemSlot.SetCallbackWhenTouch((ItemSlot _) => afterClearCallback?.Invoke(), T_REFUSED_CHOOSE_TALISMAN);
        Clear();
    }

    private void _SetEnchantCostItem()
    {
        if (_step is not { } step)
        {
            _costItemList.ForEach(line => line.SetEmpty());
            return;
        }
        var price = TalismanPrices.ForEnchant(step);
        // The first material is the stone. The list must hold three lines in this order: talisman,
        // stone, gold.
        var (stone, stones) = price.Materials[0];
        // Until a material is chosen, the first design row of the same level group lends its icon;
        // 0 if the group has no row.
        var anyOfGroup =
            Design
                .GetAllData_TalismanBase()
                .Values.FirstOrDefault(row => row.TalismanLvGroup == step.TalismanLvGroup)
                ?.TalismanItemID
            ?? 0;
        _costItemList[0]
            .SetInfo(
                _materialTalisman?.ZParamID ?? anyOfGroup,
                _materialTalisman?.ItemName ?? T_MAIN_MENU_TALISMAN.Text(),
                HoldsMaterial ? 1 : 0,
                step.MarterialTalismanValue
            );
        _costItemList[1].ShowCost(stone, stones);
        _costItemList[2].SetInfo((int)CurrencyType.Gold, Names.Currency(CurrencyType.Gold), Holdings.Gold, price.Money);
    }

    private void _CheckEnchatButton()
    {
        // No price is worked out without both a step and a held material. The reason then falls
        // back to the material text, while a full price reports its own shortage.
        var price = _step is { } step && HoldsMaterial ? TalismanPrices.ForEnchant(step) : null;
        _gobjBtnEnchant.SetUsable(
            price is { IsAffordable: true },
            why: _selectEnchantTalisman is null
                ? T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED.Text()
                : price?.Shortage ?? T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL.Text()
        );
    }

    private void Enchant()
    {
        if (_selectEnchantTalisman is not { } target || _materialTalisman is not { } material)
            return;

        DetailPopups.CloseEquipment(DetailPopups.Have);
        // Taken before sending, because the popup needs the old options once the talisman has
        // changed.
        _wigTalismanEnchantResult.SetBeforeStat(target.TalismanOptionDataList);
        // Button and flag are set before the request leaves, so a second tap cannot send it twice
        // and a price update cannot undo the lock.
        _gobjBtnEnchant.SetUsable(false);
        _isEnchanting = true;
        Logic.Talisman.Req_TalismanEnchant(target.ItemIdx, [material.ItemIdx], round: 1);
    }
}
