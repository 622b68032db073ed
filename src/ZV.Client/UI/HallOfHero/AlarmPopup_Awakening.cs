namespace ZV.UI;

/// <summary>Announces the hero's awakening.</summary>
public sealed class AlarmPopup_Awakening : AlarmPopupBase
{
    public void Show()
    {
        Hold();
        PlayEffect(ResultFx);
    }
}
