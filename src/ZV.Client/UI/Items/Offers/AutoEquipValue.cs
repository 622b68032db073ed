namespace ZV.UI;

/// <summary>Counts up a rise of battle power, waits, and fades away.</summary>
public sealed class AutoEquipValue() : ManagedBehaviour(UpdateType.Update)
{
    private const float CountSeconds = 0.5f;
    private const float WaitSeconds = 1.5f;
    private const float FadeSeconds = 0.5f;

    private static AutoEquipValue? s_shown;

    private Label _labelStatName = null!;
    private Label _labelResult = null!;
    private Label _labelDelta = null!;
    private int _start;
    private int _deltaValue;
    private float _age;
    private Action? _completeCallback;
    private Func<(float X, float Y, float Scale)>? _place;

    public static bool IsCounting => s_shown.OrNull() is not null;

    public void SetInitValues(string statName, int preResultValue, int deltaValue)
    {
        s_shown = this;
        (_labelStatName.Text, _start, _deltaValue) = (statName, preResultValue, deltaValue);
        (_labelResult.Text, _labelDelta.Text) = ($"{preResultValue:N0}", $"{deltaValue:+0;-0}");
    }

    /// <summary>Keeps to a place that may move while it counts, as when a result opens.</summary>
    public void StandAt(Func<(float X, float Y, float Scale)> place)
    {
        _place = place;
        MoveToPlace();
    }

    public void SetCompleteCallback(Action? callback) => _completeCallback = callback;

    public override void update(float elapsed_time)
    {
        MoveToPlace();
        _age += Time.UnscaledDelta;
        _labelResult.Text = $"{_start + (int)(_deltaValue * Math.Min(1, _age / CountSeconds)):N0}";
        var alpha = 1 - (_age - CountSeconds - WaitSeconds) / FadeSeconds;
        GetComponent<Panel>()?.Alpha = Math.Clamp(alpha, 0, 1);
        if (alpha > 0 && !Hud.IsSpokenTo)
            return;

        OneShot.Run(ref _completeCallback);
        SceneObject.Destroy();
    }

    private void MoveToPlace()
    {
        if (_place?.Invoke() is not var (x, y, scale))
            return;
        Transform.SetLocalPositionXY(x, y);
        Transform.LocalScale = new(scale);
    }
}
