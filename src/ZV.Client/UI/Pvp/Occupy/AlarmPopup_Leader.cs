namespace ZV.UI;

/// <summary>Tells the player that the hero now leads the realm's side.</summary>
public sealed class AlarmPopup_Leader : AlarmPopupBase
{
    public void Show()
    {
        Hold();
        PlayEffect(ResultFx);
    }

    public override void Skip() => _finish_time = _remain_time;
}
