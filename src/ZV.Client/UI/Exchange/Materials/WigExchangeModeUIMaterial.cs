/*
 * Shows what a chosen number of exchanges would take and give, and hands that number to the caller
 * on confirmation. Input_Data opens the popup and draws it, and each change of the counter draws
 * it again through _Refresh. The caller sends the request itself and must report back through
 * Input_Result, which closes the popup at once on failure, or after the effect on success.
 */
using Shared;

namespace ZV.UI;

/// <summary>Asks how many times to make a material exchange.</summary>
public sealed class WigExchangeModeUIMaterial : WorkPopup
{
    private readonly InterfaceEffect _fxExchangeRun = new("FX_UI_Gear_PieceExchange_Slot");
    private SceneObject _btnClose = null!;
    private SceneObject _btn_confirm = null!;
    private WigCounter _wigCounter = null!;
    private ItemSlot _rscItemSlot = null!;
    private ItemSlot _targetItemSlot = null!;
    private Label _targetName = null!;
    private Label _materialName = null!;
    private Label _gainDescLabel = null!;
    private Label _consumeDescLabel = null!;
    private Label _priceAmountLabel = null!;
    private Label _costValueLabel = null!;
    private Picture _texture_Currency = null!;
    private int _cur_count = 1;
    private Action<int>? _on_confirm;

    public void Input_Data(InputInfo info, Action<int> on_confirm)
    {
        Open();
        _on_confirm = on_confirm;
        // Confirming turned the button off, so each opening has to turn it on again.
        _btn_confirm.SetUsable(true, ButtonFace.Accent);
        _Refresh(info, _cur_count);
        _wigCounter.Input_Data(
            1,
            info._exchange_max_count,
            count =>
            {
                _cur_count = count;
                _Refresh(info, count);
            }
        );
    }

    public void Input_Result(Error_Exchange result, Action? callback_fx_end)
    {
        // On failure the caller's callback is not run, so the page behind keeps its choice and
        // history.
        if (result != Error_Exchange.SUCCESS)
        {
            Close();
            return;
        }

        // Hidden first so that the effect starts afresh if it is still showing from an earlier
        // exchange.
        _fxExchangeRun.Hide();
        _fxExchangeRun.Show(_targetItemSlot.GetIconTexture());
        CallLater(
            _fxExchangeRun.Duration,
            () =>
            {
                // The caller shows its result before the popup closes.
                callback_fx_end?.Invoke();
                Close();
            }
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnClose.OnTap(Close);
        _btn_confirm.OnTap(() =>
        {
            // Turned off before the request goes out, so that one confirmation is not followed by
            // another while the reply is awaited.
            _btn_confirm.SetUsable(false, ButtonFace.Accent);
            _on_confirm?.Invoke(_cur_count);
        });
    }

    /// <summary>
    /// Covers a popup closed while the effect is still playing.
    /// </summary>
    protected override void OnClosed() => _fxExchangeRun.Hide();

    private void _Refresh(InputInfo info, int count)
    {
        static void Show(ItemSlot slot, Label name, Label sum, _ID_TextTable text, Data_Item row, int amount)
        {
            slot.SetInfo(row, amount);
            name.ShowName(row);
            sum.Text = text.Text($"{amount}".Tinted(WigExchaneModeUI.AmountColor));
        }

        // Three exchanges at 20 materials each spend 60, and this sum feeds both the slot and the
        // price label.
        var spent = count * info._material_count;
        Show(
            _targetItemSlot,
            _targetName,
            _gainDescLabel,
            T_WINDOW_EXCHANGE_GAIN_AMOUNT,
            info._exchange_item,
            count * info._exchange_count
        );
        Show(
            _rscItemSlot,
            _materialName,
            _consumeDescLabel,
            T_WINDOW_EXCHANGE_CONSUME_AMOUNT,
            info._material_item,
            spent
        );
        _texture_Currency.ShowCoin(
            CurrencyContainer.ConvertToCurrencyType((CostType)info._cost_type, info._cost_subtype)
        );
        _priceAmountLabel.Text = $"{T_COMMON_ITEM_CATEGORY3.Text()} {spent}";
        // Widened before multiplying: 3,000 exchanges at 1,000,000 each make 3,000,000,000, which
        // is more than an int can hold.
        _costValueLabel.Text = Formats.Grouped((long)count * info._cost_amount);
    }

    /// <summary>What one exchange takes and gives, and how many are possible.</summary>
    public sealed record InputInfo(
        Data_Item _material_item,
        int _material_count,
        Data_Item _exchange_item,
        int _exchange_count,
        int _cost_type,
        int _cost_subtype,
        int _cost_amount,
        int _exchange_max_count
    );
}
