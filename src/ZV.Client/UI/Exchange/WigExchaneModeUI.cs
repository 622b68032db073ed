/*
 * Runs the popup in which a piece trade is sized and sent. SetDestAndMaterialItems must come
 * before SetInfos, which opens the popup only for a trade already stored. The counter then hands
 * the chosen amount to _SetExchangeInfo, which keeps it with the two flags that OnTouchExchange
 * reads. A touch that passes the checks locks the popup and sends the request, with RunExchange as
 * its callback to play the effect, close the popup and report the amount to the window.
 */
namespace ZV.UI;

/// <summary>Lets the player choose how many pieces to exchange, and makes the exchange.</summary>
public sealed class WigExchaneModeUI : WorkPopup
{
    /// <summary>The light blue of the amount that an exchange takes.</summary>
    internal const string AmountColor = "04CDFF";

    private readonly InterfaceEffect _fxExchangeRun = new("FX_UI_Gear_PieceExchange_Slot");
    private SceneObject _btnClose = null!;
    private SceneObject _btnRunExchange = null!;
    private WigCounter _wigEnchantCounter = null!;
    private ItemSlot _targetItemSlot = null!;
    private ItemSlot _rscItemSlot = null!;
    private Label _targetName = null!;
    private Label _materialName = null!;
    private Label _gainDescLabel = null!;
    private Label _consumeDescLabel = null!;
    private Label _costValueLabel = null!;
    private Picture _texture_Currency = null!;
    private Table _costLine = null!;

    private PieceTrade? _trade;
    private int _gainItemCount = 1;
    private bool _enoughCost;
    private bool _enoughMaterial;

    /// <summary>An exchange is under way, and the popup cannot be closed.</summary>
    public bool LockWidget { get; set; }

    public void SetDestAndMaterialItems(Data_Item taegetItem, Item materialItem) =>
        _trade = PieceTrade.Of(taegetItem.ID, materialItem.ZParamID);

    public void SetInfos()
    {
        if (_trade is null)
        {
            Logger.error("(치트면 무시할것)아이템 교환하려는데 재료 혹은 목표 아이템 정보가 null이라 리턴.");
            return;
        }
        Open();
        Show(_targetItemSlot, _targetName, _trade.Target.ItemID);
        Show(_rscItemSlot, _materialName, _trade.Material.ItemID);
        // The upper bound is held at 1 or more so that the range cannot turn over. With
        // TimesAffordable at 0 the range is 1 to 1, and the shortage shows through the flags of
        // _SetExchangeInfo instead.
        _wigEnchantCounter.Set_MinMax(1, Math.Max(1, _trade.Price.TimesAffordable), 1);

        static void Show(ItemSlot slot, Label name, int itemID)
        {
            slot.SetInfo(Design.GetData_Item(itemID), 0);
            name.ShowName(Design.GetData_Item(itemID)!);
        }
    }

    public void RunExchange()
    {
        _fxExchangeRun.Restart(_targetItemSlot.GetFrameSprite());
        // The popup stays open until the effect has run its time. The result is passed on only if
        // the window is still active by then.
        CallLater(
            _fxExchangeRun.Duration,
            () =>
            {
                Close();
                if (GetComponentInParent<WinExchange>() is { } window && window.IsActive())
                    window.ShowExchangeResult(_gainItemCount);
            }
        );
    }

    public override void OnTouchEscapeKey()
    {
        if (!LockWidget)
            Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnClose.OnTap(OnTouchEscapeKey);
        _btnRunExchange.OnTap(OnTouchExchange);
        _wigEnchantCounter.SetOnClickBtnCallback(_SetExchangeInfo);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        _fxExchangeRun.Hide();
        // The lock ends with the popup, so the next opening takes touches again.
        LockWidget = false;
    }

    private void _SetExchangeInfo(int count)
    {
        if (_trade is not { } trade)
            return;

        _gainItemCount = count;
        // The price is scaled to the whole count, so both checks and both labels speak of the
        // total and not of one exchange.
        var price = trade.Price.Times(count);
        var materials = price.Materials[0].Count;
        _enoughMaterial = price.HasMaterials;
        _enoughCost = _costLine.ShowPrice(_texture_Currency, _costValueLabel, price.Currency, price.Money);
        _costValueLabel.Tint = _enoughCost ? Formats.White : Formats.Short;
        _rscItemSlot.SetCountCheckLabel(trade.Owned, materials, true, Formats.White, Formats.Short);
        _targetItemSlot.SetCountLabel(count);
        _gainDescLabel.Text = T_WINDOW_EXCHANGE_GAIN_AMOUNT.Text(count);
        _consumeDescLabel.Text = T_WINDOW_EXCHANGE_CONSUME_AMOUNT.Text(
            $"{materials}".Tinted(_enoughMaterial ? AmountColor : Formats.Short)
        );

        // The button only looks dead when something is short, so that a touch can say what.
        _btnRunExchange.SetUsable(_enoughCost && _enoughMaterial, ButtonFace.Accent, explains: true);
    }

    private void OnTouchExchange()
    {
        // The lock turns away a second touch while a request is pending. The checks then run in
        // the order gold, material, bag, so a player who lacks both gold and material is told of
        // the gold only.
        if (LockWidget || _trade is not { } trade)
            return;
        if (!_enoughCost)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD);
        }
        else if (!_enoughMaterial)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL);
        }
        else if (Holdings.IsBagFull)
        {
            Prompts.Notice(T_MB_MESSAGE_FULLINVENTORY);
            Close();
        }
        else
        {
            LockWidget = true;
            Logic.Logic_Exchange.RequestExchangedPieceItem(
                trade.Material.ItemID,
                trade.Target.ItemID,
                _gainItemCount,
                RunExchange
            );
        }
    }
}
