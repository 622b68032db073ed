namespace ZV.UI;

/// <summary>The dot on a button or slot: green for something new, red for something to do.</summary>
public sealed class BadgeItem : Behaviour
{
    public const string SPRITE_NAME_RED = "badge_1";
    public const string SPRITE_NAME_GREEN = "badge_2";

    private SceneObject _newBadge = null!;
    private SceneObject? _objEventBadge = null;
    private BadgeState _state;
    private BadgeState _dump;
    private bool _hide;
    private bool _ones;
    private bool _showsEventMark;

    /// <summary>Told the state that is drawn, after every change.</summary>
    public Action<BadgeItem, BadgeState>? OnChangeState { get; set; }

    public BadgeState State => _state;

    public void SetBadge(BadgeState state)
    {
        _state = state;
        var drawn = _hide ? BadgeState.Hide : state;
        _newBadge.SetActive(drawn != BadgeState.Hide);
        if (drawn != BadgeState.Hide && _newBadge.GetComponent<Sprite>() is { } dot)
        {
            dot.SpriteName = drawn == BadgeState.New ? SPRITE_NAME_GREEN : SPRITE_NAME_RED;
            dot.UseNaturalSize();
        }

        OnChangeState?.Invoke(this, drawn);
    }

    public void SetBadge(bool isNew = false, bool awaits = false) => SetBadge(BadgeState.Of(isNew, awaits));

    public void Show() => SetHidden(false);

    /// <summary>Keeps the dot away, whatever its state, until it is shown again.</summary>
    public void Hide() => SetHidden(true);

    /// <summary>Shows the badge as new for a while, once in its life, and then as it was.</summary>
    public void Ones(bool active)
    {
        if (!active)
        {
            SetBadge(_dump);
            _dump = BadgeState.Hide;
        }
        else if (!_ones)
        {
            (_ones, _dump) = (true, _state);
            SetBadge(BadgeState.New);
        }
    }

    public void SetActiveEventProbBadge(bool active)
    {
        _showsEventMark = active;
        _objEventBadge?.SetActive(active);
    }

    protected override void OnCreate()
    {
        SetBadge(_state);
        SetActiveEventProbBadge(_showsEventMark);
    }

    private void SetHidden(bool hide)
    {
        _hide = hide;
        SetBadge(_state);
    }
}
