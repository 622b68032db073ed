namespace ZV.UI;

/// <summary>An announcement that holds for a time. One that has not begun to hold counts as finished.</summary>
public abstract class AlarmPopupBase : Behaviour
{
    protected const string ResultFx = "FX_UI_Result_Common";

    protected float _remain_time;
    protected float _finish_time;

    private readonly Dictionary<string, InterfaceEffect> _effects = [];
    private Element? _anchor = null;

    public bool IsFinished() => _remain_time <= 0;

    public void UpdatePopup(float elasped_time)
    {
        _remain_time -= elasped_time;
        if (_remain_time <= _finish_time)
            _remain_time = 0;
    }

    /// <summary>The player has touched the screen: the popup ends once it has been up long enough to be read.</summary>
    public virtual void Skip() =>
        _finish_time = Config.AcquireAlarmPopup_RemainTime - Config.AcquireAlarmPopup_SkipTime;

    public void Hide()
    {
        _remain_time = 0;
        foreach (var effect in _effects.Values)
            effect.Hide();
        this.SetShown(false);
    }

    /// <summary>Shows the popup for that long, or for the configured time.</summary>
    protected void Hold(float? seconds = null)
    {
        (_remain_time, _finish_time) = (seconds ?? Config.AcquireAlarmPopup_RemainTime, 0);
        this.SetShown(true);
    }

    /// <summary>Plays an effect at the layout's anchor, or under another node.</summary>
    protected void PlayEffect(string name, Transform? parent = null)
    {
        if (!_effects.TryGetValue(name, out var effect))
            effect = _effects[name] = new(name, queueOffset: 0);
        effect.Show(_anchor!, parent: parent);
    }
}
