namespace ZV.UI;

/// <summary>Counts up a rise of battle power, waits, and fades away.</summary>
public sealed class AutoEquipValue() : ManagedBehaviour(UpdateType.Update)
{
    private const float CountSeconds = 0.5f;
    private const float WaitSeconds = 1.5f;
    private const float FadeSeconds = 0.5f;
    private const float ReadSeconds = CountSeconds + 0.5f;

    // The strip in the layout, from whose sides the ground fades in.
    private const float StripRise = 60;
    private const float StripHeight = 76;
    private const float WordsWidth = 480;
    private const float NarrowShift = -40;

    private static AutoEquipValue? _shown;

    private Label _labelStatName = null!;
    private Label _labelResult = null!;
    private Label _labelDelta = null!;
    private int _start;
    private int _deltaValue;
    private float _age;
    private Action? _completeCallback;
    private Func<(float X, float Y, float Scale)>? _place;
    private Func<bool>? _isCovered;
    private Action? _unread;

    public static bool IsCounting => _shown.OrNull() is not null;

    /// <summary>A rise is being counted that the player has not had the time to read.</summary>
    public static bool IsUnread => _shown.OrNull()?._age < ReadSeconds;

    public void SetInitValues(string statName, int preResultValue, int deltaValue)
    {
        _shown.OrNull()?.End();
        _shown = this;
        (_labelStatName.Text, _start, _deltaValue) = (statName, preResultValue, deltaValue);
        (_labelResult.Text, _labelDelta.Text) = ($"{preResultValue:N0}", $"{deltaValue:+0;-0}");
    }

    /// <summary>Keeps to a place that may move while it counts, as when a result opens.</summary>
    public void StandAt(Func<(float X, float Y, float Scale)> place)
    {
        _place = place;
        MoveToPlace();
    }

    /// <summary>Where it would hide no words of the open window.</summary>
    public (float X, float Y, float Scale)? FindRoom(float scale) =>
        WorldScreen.TopWindow?.IsActive() == true
        && WordlessRoom.Find(
            Transform.Parent!,
            WordsWidth * scale,
            StripHeight * scale,
            GetComponentsInChildren<Label>()
        )
            is var (from, to, top)
            ? (
                (from + to) / 2 - (NarrowOffset.IsNarrow ? NarrowShift * scale : 0),
                top - (StripHeight / 2 + StripRise) * scale,
                scale
            )
            : null;

    /// <summary>Gives way to what lies over it, and says so if that was too soon.</summary>
    public void LeaveWhen(Func<bool> isCovered, Action unread) => (_isCovered, _unread) = (isCovered, unread);

    public void SetCompleteCallback(Action? callback) => _completeCallback = callback;

    public override void update(float elapsed_time)
    {
        MoveToPlace();
        _age += Time.UnscaledDelta;
        _labelResult.Text = $"{_start + (int)(_deltaValue * Math.Min(1, _age / CountSeconds)):N0}";
        var alpha = 1 - (_age - CountSeconds - WaitSeconds) / FadeSeconds;
        GetComponent<Panel>()?.Alpha = Math.Clamp(alpha, 0, 1);
        var isCovered = _isCovered?.Invoke() == true;
        if (alpha > 0 && !isCovered)
            return;

        if (isCovered && _age < ReadSeconds)
            _unread?.Invoke();
        End();
    }

    private void End()
    {
        if (_shown == this)
            _shown = null;
        OneShot.Run(ref _completeCallback);
        SceneObject.SetActive(false);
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
