/*
 * Raises search and refresh requests and blocks each button for a cool-down. The refresh timer
 * starts with the tap itself, while the search timer waits for SetSearchDelay. Both timers are
 * built in OnCreate and driven by update; until they exist, calls to them do nothing.
 */
namespace ZV.UI;

/// <summary>The keyword, and the search and refresh buttons with their cool-downs.</summary>
public sealed class WigRecommendGuildSearch() : Widget(UpdateType.Update)
{
    /// <summary>
    /// Both intervals are in seconds, as the timers' countdown takes them.
    /// </summary>
    private const int LIMIT_SEARCH_GUILD_INTERVAL = 15;
    private const int LIMIT_REFRESH_GUILD_INTERVAL = 30;

    private TextInput inputKeyword = null!;
    private SceneObject _btnSearch = null!;
    private SceneObject _btnRefresh = null!;
    private ButtonTimer? searchTimer;
    private ButtonTimer? refreshTimer;

    public Action<string>? OnClickSearch { get; set; }
    public Action? OnClickRefresh { get; set; }

    public void SetSearchDelay() => searchTimer?.Start();

    /// <summary>
    /// Ends both cool-downs at once, so the buttons are usable when the tab is next opened.
    /// </summary>
    public void Leave()
    {
        searchTimer?.Stop();
        refreshTimer?.Stop();
    }

    public override void update(float elapsed_time)
    {
        searchTimer?.Update(elapsed_time);
        refreshTimer?.Update(elapsed_time);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var searchLabel = T_WINDOW_GUILD_SEARCH.Text();
        var search = _btnSearch.OnTap(() =>
        {
            if (inputKeyword.Text == "")
                Prompts.Tell(T_REFUSED_WRITE_FIRST);
            else
                OnClickSearch?.Invoke(inputKeyword.Text);
        });
        var refresh = _btnRefresh.OnTap(() =>
        {
            // Started before the request is raised, so the button is already blocked while the
            // answer is awaited.
            refreshTimer?.Start();
            OnClickRefresh?.Invoke();
        });
        // The search button keeps its caption and appends the seconds, such as "(15)" at the
        // start; the refresh button shows the bare number in place of its icon.
        searchTimer = new(search, LIMIT_SEARCH_GUILD_INTERVAL, searchLabel, seconds => $"{searchLabel}({seconds})");
        refreshTimer = new(refresh, LIMIT_REFRESH_GUILD_INTERVAL, "", seconds => $"{seconds}");
        inputKeyword.Placeholder = T_GUILD_SEARCH_LIMIT_DEFAULT.Text();
    }

    /// <summary>Disables a button for some seconds, which it counts down in place of its caption or icon.</summary>
    private sealed class ButtonTimer(
        ButtonHandler button,
        int interval,
        string buttonLabel,
        Func<int, string> countdown
    )
    {
        /// <summary>
        /// Inactive labels are searched too, because a button with an icon hides its label while
        /// idle.
        /// </summary>
        private readonly Label _uiLabel = button.SceneObject.GetComponentInChildren<Label>(includeInactive: true)!;
        private readonly Sprite? _uiSprite = Utility.findChildComponent<Sprite>(button.SceneObject, "imgIcon", true);
        /// <summary>
        /// Holds its default value before the first Start and after Stop, which Update has to see
        /// as over. It cannot be readonly, since Tick must change the field itself.
        /// </summary>
        private SecondsCountdown _remainTime;

        public void Start()
        {
            _remainTime = new(interval);
            _uiSprite?.SetShown(false);
            _uiLabel.Show(countdown(interval));
            button.SetUsable(false, why: T_REFUSED_WAIT);
        }

        public void Update(float elapsed)
        {
            if (_remainTime.IsOver)
                return;

            // A second that has begun counts.
            if (_remainTime.Tick(elapsed))
                _uiLabel.Text = countdown(_remainTime.Seconds + 1);
            // Tick may have used up the remaining time in this very call. Stop then runs once, as
            // the guard at the top returns from the next update on.
            if (_remainTime.IsOver)
                Stop();
        }

        /// <summary>
        /// Leave calls this even if the timer never ran, so it sets the whole idle state whatever
        /// came before.
        /// </summary>
        public void Stop()
        {
            (_remainTime, _uiLabel.Text) = (default, buttonLabel);
            _uiSprite?.SetShown(true);
            // A button with an icon gets the icon back and hides the label; one without keeps its
            // label visible as the caption.
            _uiLabel.SetShown(_uiSprite is null);
            button.SetUsable(true);
        }
    }
}
