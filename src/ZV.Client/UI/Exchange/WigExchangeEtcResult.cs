/*
 * Shows the name and amount of goods received, for the piece tabs and the material tab alike.
 * SetData opens the popup itself, unlike WigExchangeEquipAndImmortalDBResult, whose caller has to
 * open it first. Touching OK or pressing Enter closes it.
 */
namespace ZV.UI;

/// <summary>Presents the pieces or materials that an exchange gave.</summary>
public sealed class WigExchangeEtcResult : WorkPopup
{
    private readonly InterfaceEffect _fxExchangeBack = new("FX_UI_Conveyance_Gear_ST", InterfaceEffect.Behind);
    private SceneObject _btnOK = null!;
    private Label _resultName = null!;
    private Label _gainDescLabel = null!;
    private ItemSlot _exchangeItemSlot = null!;

    public void SetData(int zparamId, int gainAmount)
    {
        Open();
        _fxExchangeBack.Restart(_exchangeItemSlot.GetFrameSprite());
        if (Design.GetData_Item(zparamId) is not { } row)
            return;

        _exchangeItemSlot.SetInfo(row, gainAmount);
        _resultName.ShowName(row);
        _gainDescLabel.Text = T_WINDOW_EXCHANGE_GAIN_AMOUNT.Text(gainAmount);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnOK.OnTap(Close).AnswerTo(Key.Enter);
    }
}
