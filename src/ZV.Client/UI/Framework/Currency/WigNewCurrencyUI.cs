/*
 * SetCurrencyType binds the purse to an item or a currency: it picks the icon, sets the add button
 * and registers _setAmount with ValueNotification, which then calls it when a new value is
 * announced. _setAmount writes the amount, and update keeps the recharge timer going between
 * changes. The registration key is derived from _currencyType and _last_zparamID, so those must
 * not change while the purse is registered. Remove and OnDestroy both give the registration up;
 * doing it twice is harmless.
 */
namespace ZV.UI;

/// <summary>
/// A purse: how much of one currency or item the player has, kept up to date, with a button that leads to more.
/// </summary>
public sealed class WigNewCurrencyUI() : Widget(UpdateType.Update)
{
    // How far the amount moves aside for the timer.
    private const float _chargeCurrencyOffset = -29.3f;

    private CurrencyType _currencyType;
    private string _itemID = "";

    private Label _currencyAmount = null!;
    private Label _currencyChargeAmount = null!;
    private Label _currencyChargeTimer = null!;
    private Picture _currencyIcon = null!;
    private SceneObject _addbuttonGO = null!;

    private int _last_zparamID;
    private bool _chargeable;
    /// <summary>
    /// Minus one differs from the 0 of a purse without a timer, so the first ShowRecharge does its
    /// layout.
    /// </summary>
    private int _shownSeconds = -1;
    private Action<CurrencyType>? _actionTouchAddButton;

    private bool ShowsItem => _currencyType == CurrencyType.Item;
    private Data_CostTypeInfo? CostRow => CurrencyContainer.GetCostTypeInfo(_currencyType);

    /// <param name="itemID">For <see cref="CurrencyType.Item"/>: the item's name or number.</param>
    public void SetCurrencyType(CurrencyType currencyType, string? itemID = "")
    {
        if (currencyType == CurrencyType.None)
            return;

        // The old registration has to go first, while the fields still hold the key it was made
        // under.
        _UnRegisterNotification();
        (_currencyType, _itemID) = (currencyType, itemID ?? "");
        if (ShowsItem)
            BindItem();
        else
            BindCurrency();

        _currencyAmount.ShowInsteadOf(_currencyChargeAmount, !_chargeable);
        _currencyChargeTimer.SetShown(_chargeable);
        Refresh();
    }

    /// <summary>
    /// Items pass 0 because _setAmount ignores the argument for them and counts the holdings
    /// itself.
    /// </summary>
    public void Refresh() => _setAmount(ShowsItem ? 0 : Holdings.Of(_currencyType));

    /// <summary>Runs after the add button has opened the shop.</summary>
    public void SetCallbackTouchAddButton(Action<CurrencyType>? touchCallback) => _actionTouchAddButton = touchCallback;

    public void SetEnableAddButton(bool active) => _addbuttonGO.SetUsable(active);

    public override void OnOpenWindowDone() => Refresh();

    public override void Remove()
    {
        base.Remove();
        _UnRegisterNotification();
        _currencyIcon.ReleaseIcon();
    }

    public override void update(float elapsed_time) => ShowRecharge();

    protected override void OnCreate()
    {
        base.OnCreate();
        SetCurrencyType(_currencyType, _itemID);
        _addbuttonGO.OnTap(OnAdd);
        _currencyIcon.SceneObject.OnTap(_onOpenSimpleTooltip, offset: false);
    }

    protected override void OnStart()
    {
        base.OnStart();
        RegisterWidget();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _UnRegisterNotification();
    }

    private void BindItem()
    {
        // TryParse takes a name in any case and also digits, so "1203" gives 1203 even when no
        // member has that number. Other names go through the key table, and 0 stands for not
        // found.
        _last_zparamID = Enum.TryParse(_itemID, ignoreCase: true, out _ID_Item id)
            ? (int)id
            : ZParam.GetZPararmKeyTable()?.GetValueOrDefault(_itemID) ?? 0;
        var row = Design.GetData_Item(_last_zparamID);
        if (row is null)
            Logger.error(
                "인스펙터에 재화타입이 제대로 설정되어 있는지 확인하세요~ Type : {0}, ItemID : {1}",
                _currencyType,
                _itemID
            );

        // A missing row is logged but does not stop the binding: the purse still registers and
        // shows a count.
        _currencyIcon.ShowIcon(row?.IconName);
        _chargeable = false;
        _addbuttonGO.SetActive(Logic.Shortcut.IsLinkedTarget(Logic.Shortcut.TargetType.Item, [_last_zparamID]));
        ValueNotification.Register(_last_zparamID, _setAmount);
    }

    private void BindCurrency()
    {
        var row = CostRow;
        if (row is null)
            Logger.error("인스펙터에 재화타입이 제대로 설정되어 있는지 확인하세요~ {0}", _currencyType);

        _currencyIcon.ShowIcon(row?.Icon);
        // A null row fails this pattern and the next, so an unknown currency has neither timer nor
        // add button.
        _chargeable = row is { ChargeCount: not 0 };
        _addbuttonGO.SetActive(row is { ShopBase: not 0 });
        // The cast relies on both enums using the same numbers.
        ValueNotification.Register((ValueNotification.Type)_currencyType, _setAmount);
    }

    private void _UnRegisterNotification()
    {
        if (ShowsItem)
            ValueNotification.Unregister(_last_zparamID, _setAmount);
        else
            ValueNotification.Unregister((ValueNotification.Type)_currencyType, _setAmount);
    }

    private void _setAmount(int amount)
    {
        if (_currencyType == CurrencyType.None)
            return;

        if (ShowsItem)
        {
            _currencyAmount.Text = Formats.Grouped(Holdings.CountOf(_last_zparamID));
            return;
        }

        if (CostRow is not { } row)
        {
            Logger.error("재화타입 : {0}에 대한 CostTyoeInfo가 테이블에 없다.", _currencyType);
            return;
        }

        // With IsLimitExcess 1 and Max 999, an amount of 1500 shows as 999+ and 999 as itself.
        var shown =
            row.IsLimitExcess == 1 && amount > row.Max ? $"{Formats.Grouped(row.Max)}+" : Formats.Grouped(amount);
        if (_chargeable)
            _currencyChargeAmount.Text = $"{shown} / {Formats.Grouped(row.ChargeCount)} ";
        else
            _currencyAmount.Text = shown;
        ShowRecharge();
    }

    private void ShowRecharge()
    {
        var seconds = _chargeable ? Me.DungeonManager?.GetRemainTimeChargeCurrency(_currencyType) ?? 0 : 0;
        // This runs on every update, so the labels are touched only when the second changes. Below
        // 1 the timer is blank and the amount returns to 0; that also clears up after a switch to
        // a currency that does not recharge.
        if (seconds == _shownSeconds)
            return;

        _shownSeconds = seconds;
        _currencyChargeAmount.Transform.LocalPosition = new(seconds < 1 ? 0 : _chargeCurrencyOffset, 0, 0);
        _currencyChargeTimer.Text = seconds < 1 ? "" : Utility.GetRemainTime(seconds);
    }

    private void OnAdd()
    {
        if (ShowsItem)
        {
            Logic.Shortcut.Execute(Logic.Shortcut.TargetType.Item, [_last_zparamID]);
            return;
        }

        DetailPopups.CloseEquipment();
        if (CostRow is not null)
            Logic.Shop.OpenCurrencyShop(_currencyType);
        // Items return above, so this callback is for currencies only.
        _actionTouchAddButton?.Invoke(_currencyType);
    }

    private string Description() =>
        !ShowsItem ? Names.CurrencyDescription(_currencyType)
        : Design.GetData_Item(_last_zparamID) is null ? ""
        : Names.ItemDescription(_last_zparamID);

    private void _onOpenSimpleTooltip()
    {
        WorldScreen.DestroyPopup<InfoTooltip>(InfoTooltip.TemplateName);
        if (InfoTooltip.Show(Description(), _currencyIcon.Transform.Position) is not { } tooltip)
            return;

        // GetDisplayInfo reads this flag for the shield, so it is set before the refresh.
        if (WorldScreen.Menu is { } menu)
            tooltip.IsBackShieldOff = !menu.IsForceCloseWindowByMenu(WorldScreen.TopWindow?.eWindowID ?? WinID.NONE);
        Manager.Instance.RefreshShieldHelper(tooltip);
    }
}
