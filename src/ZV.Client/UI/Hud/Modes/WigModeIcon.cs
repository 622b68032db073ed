/*
 * Shows an icon for each kind of content that can be entered, and announces openings and closings.
 * UpdateEnterRVRState first stores the open entries as bits in the world's PreRVRState, then
 * _updateenterRVRUI compares them with the bits last shown and touches just the icons that differ.
 * update repeats the second step at intervals, so changes held back by a busy screen are caught up
 * later. Raid, matching and event dungeon icons are outside the bits and are set directly by
 * Refresh and SetEnableEventDungeonBtn.
 */
namespace ZV.UI;

/// <summary>The row of icons for timed content that can be entered now.</summary>
public sealed class WigModeIcon() : Widget(UpdateType.Update)
{
    private const float RefreshInterval = 10;

    // Of two entries that share an icon and change together, the first decides.
    private static readonly Entry[] _entries =
    [
        new(RVRState.Occupy, Category.EnterRVR),
        new(RVRState.Arena, Category.EnterRVRTeamBattle),
        new(RVRState.DeathMatch, Category.EnterRVRDeathMatch),
        new(RVRState.DeathMatchAI, Category.EnterRVRDeathMatch, DesignMapType.MT_DeathMatchAI),
        new(RVRState.GuildWarRegist, Category.GuildWarRegist),
        new(RVRState.GuildWarEnter, Category.GuildWarEnter),
        new(RVRState.HeadBattle, Category.HeadBattle),
    ];

    /// <summary>
    /// Static, so it outlives the widget: OnCreate reads what the previous row had shown before it
    /// clears the value.
    /// </summary>
    private static RVRState _RVRUIShowState;

    /// <summary>
    /// Drops further presses on the raid icon while it runs; its Tick also drives the fill of that
    /// icon's sprite.
    /// </summary>
    private readonly PressLockout _raidLockout = new();
    /// <summary>
    /// Indexed by the number of a Category, as is the sprite list, so the order of both must match
    /// the enum.
    /// </summary>
    private List<SceneObject> _iconList = [];
    private List<Sprite> _iconSprites = [];
    private Grid _uiGrid = null!;
    private Label _practiceLabel = null!;
    private Ticker _sinceUpdate = Ticker.Due;
    /// <summary>
    /// Can be false just until the first redraw, which sets it to true so that later changes are
    /// announced.
    /// </summary>
    private bool _isShowAlarmPopup = true;

    public static Action<Category>? IconButtonCallback { get; set; }

    /// <summary>
    /// From <see cref="EnterRVR"/> to <see cref="HeadBattle"/>, each number is one less than that of its
    /// <see cref="OpenEventType"/>.
    /// </summary>
    public enum Category
    {
        /// <summary>
        /// The numbers serve as list indexes and as the base for event types, so a member added in
        /// the middle shifts both.
        /// </summary>
        Event,
        Raid,
        MultiMatch,
        EnterRVR,
        EnterRVRTeamBattle,
        EnterRVRDeathMatch,
        GuildWarRegist,
        GuildWarEnter,
        HeadBattle,
        EventDungeon,
    }

    [Flags]
    public enum RVRState
    {
        NONE = 0,
        Occupy = 1,
        Arena = 2,
        DeathMatch = 4,
        DeathMatchAI = 8,
        GuildWarRegist = 16,
        GuildWarEnter = 32,
        HeadBattle = 64,
    }

    /// <summary>
    /// While this holds, neither icons nor popups change; the difference stays pending for a later
    /// update.
    /// </summary>
    private static bool IsScreenBusy =>
        WorldScreen.IfOpen(WinID.QuestInfo) is not null
        || Hud.IsTalking
        || TalkBoxManager.Instance.IsBoxOpen(eTalkBoxType.CutScene)
        || Loading.Instance?.NowLoading() == true;

    public void UpdateEnterRVRState()
    {
        // A lost connection takes the listeners away.
        Me.OpenEventContainer.AddEventCallback(_ => UpdateEnterRVRState());
        // The data must come first, since the redraw compares against the PreRVRState it writes.
        _updateEnterRVRData();
        _updateenterRVRUI();
    }

    public void Refresh(List<MultiMatchInfo> matchings, List<BossEventInfo> raids)
    {
        SetIcon(
            Category.MultiMatch,
            matchings.Exists(matching => matching.MatchState is MatchState.Group_RoomSearch or MatchState.Group_Room)
        );
        // Needs both the player's level and at least one open raid; missing gate information
        // counts as a level not reached.
        SetIcon(
            Category.Raid,
            ContentsGate.InfoOf(ContentsType.Raid)?.IsCheckLevel == true
                && raids.Exists(raid => raid.EventState == Shared.BossEventState.Open)
        );
    }

    public void SetEnableEventDungeonBtn(bool enable) =>
        SetIcon(Category.EventDungeon, enable && ContentsGate.IsOpen(ContentsType.EventDungeon));

    public void HideAll() => _iconList.ForEach(icon => icon.SetActive(false));

    public override void update(float elapsed_time)
    {
        if (_sinceUpdate.Ticks(elapsed_time, RefreshInterval))
            _updateenterRVRUI();
        _iconSprites[(int)Category.Raid].FillAmount = _raidLockout.Tick(elapsed_time);
    }

    /// <summary>The time until an open event closes; null when it is not open.</summary>
    internal static TimeSpan? TimeLeftOf(OpenEventType type, string noServerTime)
    {
        // The result can be negative when the closing time has passed but the event is still
        // marked open, so callers check the sign or a minimum.
        var now = Me.TimeContainer.ServerNowOr(noServerTime);
        return Me.OpenEventContainer.FindOpenEventInfo(type) is { EventState: Shared.OpenEventState.Open } open
            ? open.NextDestTime - now
            : null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        HideAll();
        foreach (var (i, icon) in _iconList.Index())
            icon.OnTap(() => Press((Category)i), offset: false);

        // The icons come back with each map, but what was announced before is not announced again.
        _isShowAlarmPopup = _RVRUIShowState == RVRState.NONE || _RVRUIShowState != Here?.PreRVRState;
        // With nothing counted as shown, the first redraw sees each open bit as a change and turns
        // its icon on again.
        _RVRUIShowState = RVRState.NONE;
    }

    /// <summary>
    /// The gate must be open and the level reached. After that, a map that is open at all times is
    /// enough; otherwise the event must be open with time left. A null time fails the comparison
    /// with zero, so an event that is not open is refused.
    /// </summary>
    private static bool _CheckEnterEnable(Entry entry) =>
        ContentsGate.InfoOf(Utility.GetConstantType(entry.Event)) is { isOpen: true, IsCheckLevel: true }
        && (
            // A guild war has no map of its own that could be open at all times.
            (entry.Map ?? Utility.GetMapType(entry.Event))
                is not DesignMapType.MT_None
                    and var map
                && Me.MultiMatchContainer.IsAllTimeOpen(map)
            || TimeLeftOf(entry.Event, ModeItem.NoServerTime) >= TimeSpan.Zero
        );

    private void Press(Category category)
    {
        if (IconButtonCallback is null || category == Category.Raid && _raidLockout.IsRunning)
            return;
        // Locked before the callback runs, and not at all when no callback is set, so a press
        // without effect costs no waiting time.
        if (category == Category.Raid)
            _raidLockout.Start();
        IconButtonCallback(category);
    }

    private void SetIcon(Category category, bool active)
    {
        _iconList[(int)category].SetActive(active);
        // The grid is laid out again after each switch because the set of visible icons has
        // changed.
        _uiGrid.Reposition();
    }

    private void _updateEnterRVRData()
    {
        // Joins the bits of the entries that pass: Occupy and DeathMatch open give 1 | 4 = 5.
        World.Instance.PreRVRState = _entries
            .Where(_CheckEnterEnable)
            .Aggregate(RVRState.NONE, (open, entry) => open | entry.Bit);
        // Inactive timers are included because a timer hides itself when it has nothing to count
        // and must still be found to be shown again.
        foreach (var timer in GetComponentsInChildren<RVRTimerLabelcs>(includeInactive: true))
            timer.SetTimerTime();
        _practiceLabel.Enabled = Me.GuildWarContainer.IsPracticeGame;
    }

    private void _updateenterRVRUI()
    {
        if (IsScreenBusy || World.Instance.PreRVRState == _RVRUIShowState)
            return;

        var open = World.Instance.PreRVRState;
        // The exclusive or leaves the bits that changed. With 5 shown (Occupy, DeathMatch) and 68
        // open (DeathMatch, HeadBattle) it gives 65: Occupy goes off, HeadBattle comes on, and
        // DeathMatch is left alone.
        foreach (
            var entry in _entries
                .Where(entry => (open ^ _RVRUIShowState).HasFlag(entry.Bit))
                .DistinctBy(entry => entry.Icon)
        )
        {
            _AlaramPopupShow(entry.Event, open.HasFlag(entry.Bit));
            SetIcon(entry.Icon, open.HasFlag(entry.Bit));
        }
        (_RVRUIShowState, _isShowAlarmPopup) = (open, true);
    }

    private void _AlaramPopupShow(OpenEventType type, bool active)
    {
        // Holds back the popup alone; the caller still sets the icon and records the new state.
        if (!_isShowAlarmPopup || World.Instance.LoadingHideFirstTimeAfterWorldEnter)
            return;

        var isGuildWar = type is OpenEventType.OET_GuildOccupy_Noty or OpenEventType.OET_GuldOccupy_MatchStart;
        var realWar = Me.GuildWarContainer.IsPracticeGame ? 0 : 1;
        // A guild war has separate rows for practice (Param2 0) and the real war (1); other events
        // take their first row. Without a matching row there is no popup.
        if (OpenEventContainer.RowsOf(type).Find(row => !isGuildWar || row.Param2 == realWar) is not { } info)
            return;

        Manager.Instance.AlarmPopupManager?.AddRVRReadyAlert(
            active ? AlertPopup_RVRReady.ALERT_STATE.START : AlertPopup_RVRReady.ALERT_STATE.END,
            info.StartLayer,
            info.ContentsIcon,
            0,
            active ? info.StartMessageID : info.EndMessageID,
            ContentsGate.NameOf(Utility.GetConstantType(type))
        );
    }

    /// <summary>
    /// Map is given where the event type alone would lead to the wrong map, as for the AI death
    /// match, which shares its icon and so its event with the normal one.
    /// </summary>
    private sealed record Entry(RVRState Bit, Category Icon, DesignMapType? Map = null)
    {
        /// <summary>
        /// Relies on the offset described at Category: EnterRVR is 3, so its event type is 4.
        /// </summary>
        public OpenEventType Event => (OpenEventType)(Icon + 1);
    }
}
