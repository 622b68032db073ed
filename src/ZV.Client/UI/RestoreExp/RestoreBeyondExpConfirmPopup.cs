/*
 * Asks once more before a loss is restored with the chosen payment. Init stores the payment type
 * and draws the loss and the guide text, and the OK button hands that stored type to Confirmed, so
 * Init has to run for each question. OK doesn't hide the popup; that is left to the handler, while
 * cancel and close hide it directly.
 */
using Shared;

namespace ZV.UI;

/// <summary>Repeats the loss and its price before it is restored.</summary>
public sealed class RestoreBeyondExpConfirmPopup : Widget
{
    private RestoreBeyondExpSlot _lossSlot = null!;
    private Label _noticeText = null!;
    private SceneObject _okButton = null!;
    private SceneObject _cancelButton = null!;
    private SceneObject _closeButton = null!;
    private RestoreBeyondExpCostType _costType;

    public Action<RestoreBeyondExpCostType>? Confirmed { get; set; }

    public void Init(RestoreBeyondExpCellData loss, int requireCostAmount, RestoreBeyondExpCostType costType)
    {
        _costType = costType;
        _lossSlot.UpdateData(loss);
        // The advert case with a skip must stay above the plain one, which would otherwise catch
        // it. Gold has no case of its own and takes the last.
        var guide = costType switch
        {
            RestoreBeyondExpCostType.Dia => T_WINDOW_BEYONDEXP_RESTORE_DIA_GUIDE,
            RestoreBeyondExpCostType.Elixir => T_WINDOW_BEYONDEXP_RESTORE_ELIXIR_GUIDE,
            RestoreBeyondExpCostType.Advertise when Logic.AdReward.adSkipData is { IsSkip: true } =>
                T_POPUP_DESC_AD_SKIP_03,
            RestoreBeyondExpCostType.Advertise => T_POPUP_DESC_ADVERTISE_EXPRECOVERY_GUIDE,
            _ => T_WINDOW_BEYONDEXP_RESTORE_GOLD_GUIDE,
        };
        // For adverts this number is the views left, for the other payments the price.
        _noticeText.Text = guide.Text(Formats.Grouped(requireCostAmount));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _okButton.OnTap(() => Confirmed?.Invoke(_costType)).AnswerTo(Key.Enter);
        _cancelButton.OnTap(() => this.SetShown(false));
        _closeButton.OnTap(() => this.SetShown(false));
    }
}
