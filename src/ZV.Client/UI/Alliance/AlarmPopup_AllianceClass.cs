/*
 * Fills one popup for two kinds of promotion, with isPeerageUp choosing the message, the effect
 * and whether this method starts a sound.
 */
namespace ZV.UI;

/// <summary>Announces a new class or peerage within the realm.</summary>
public sealed class AlarmPopup_AllianceClass : AlarmPopupBase
{
    private Picture _icon = null!;
    private Picture _iconBack = null!;
    private Label _title = null!;
    private Label _message = null!;

    public void Show(string iconFront, string iconBack, string className, bool isPeerageUp)
    {
        _icon.ShowIcon(iconFront);
        _iconBack.ShowIcon(iconBack);
        _title.Text = className;
        _message.Text = (isPeerageUp ? T_ALARM_PEERAGE_UP : T_ALARM_CLASS_UP).Text();
        Hold();
        PlayEffect(isPeerageUp ? "FX_UI_Result_Common_02" : ResultFx, _icon.Transform);
        // A peerage starts no sound here; it is told apart by its own message and effect.
        if (!isPeerageUp)
            SoundHelper.startSound(Constants.ALLIANCE_CLASS_UPGRADE_SOUND_NAME);
    }
}
