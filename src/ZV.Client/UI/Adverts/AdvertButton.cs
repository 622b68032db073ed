using Shared;

namespace ZV.UI;

/// <summary>Plays an advert, or says why not yet.</summary>
public sealed class AdvertButton() : ManagedBehaviour(UpdateType.Update)
{
    // Seconds. A shorter wait is not shown.
    private const int NegligibleWait = 2;
    private SceneObject _icon = null!;
    private Label _text = null!;
    private SecondsCountdown _wait;

    public enum eAdState
    {
        Playable,
        Ready,
        CoolTime,
        Complete,
    }

    public void Show(AdvertiseData? advert)
    {
        var state =
            advert is null ? eAdState.Ready
            : advert.curCount >= advert.maxCount ? eAdState.Complete
            : advert.remainTime > NegligibleWait ? eAdState.CoolTime
            : eAdState.Playable;
        _wait = new(state == eAdState.CoolTime ? advert!.remainTime : 0);
        SetState(state);
    }

    public override void update(float elapsed_time)
    {
        if (_wait.IsOver)
            return;

        if (_wait.Tick(elapsed_time))
            _text.Text = Utility.GetRecordTimeStringFromSec(_wait.Seconds);
        if (_wait.IsOver)
            SetState(eAdState.Playable);
    }

    private void SetState(eAdState state)
    {
        _icon.SetActive(state == eAdState.Playable);
        _text.Show(
            state switch
            {
                eAdState.Playable => null,
                eAdState.Ready => T_WINDOW_DESC_ADVERTISE_PREPARING.Text(),
                eAdState.Complete => T_BUTTON_DESC_ADVERTISE_WATCH_COMPLETE.Text(),
                _ => "",
            }
        );
        SceneObject.SetUsable(state == eAdState.Playable, why: T_REFUSED_ADVERT);
    }
}
