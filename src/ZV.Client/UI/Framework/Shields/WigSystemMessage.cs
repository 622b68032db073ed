namespace ZV.UI;

/// <summary>The fading lines of the world screen: notices at the top, system messages lower down.</summary>
public sealed class WigSystemMessage() : Widget(UpdateType.Update)
{
    /// <summary>The chat and the skills lie beside the system's lines.</summary>
    private const float BesideSystems = 505;
    private const int WidestNotice = 900;
    private const int WidestSystem = 800;

    /// <summary>The ground fades out to both sides of its text.</summary>
    private const int BeyondText = 160;

    // What is said as a window opens belongs to that window. A server's announcement lasts as long as it asks for.
    private const float OpeningSeconds = 0.5f;

    // How far notices move into an open window's title bar, or up to it.
    // Where they find no room there, they lie over the first strip of the window that has no words.
    private const float IntoTitleBar = 46;
    private const float BelowTitleBar = -8;
    private const float NoticeTop = 56;
    private const float LineHeight = 36;

    /// <summary>In a narrow window they would reach over the hero's battle power.</summary>
    private static readonly Vector3 _belowBattlePower = new(0, -18, 0);

    // The first label of each shows the newest line.
    public Label[] Label_Top = [];
    public Label[] Label_Bottom = [];

    private SceneObject _ObjMessageRootNotice = null!;
    private SceneObject _ObjMessageRootSystem = null!;

    private Vector3 _noticePlace;
    private bool _isInTitleBar;
    private float _lastNotice;

    [Runtime]
    private WindowBase? _window;

    private Area Notices => field ??= new(_ObjMessageRootNotice, Label_Top);
    private Area Systems => field ??= new(_ObjMessageRootSystem, Label_Bottom);

    /// <summary>They reach up to where a rise in battle power is counted.</summary>
    public bool HasManyLines => Systems.Lines.Count > 1;

    private static bool IsWindowOpen => WorldScreen.TopWindow?.IsActive() == true;

    public void OnRecvNotice(string noticeMsg, int depth, float durationTime = 0) =>
        Add(Notices, noticeMsg, depth, durationTime);

    /// <param name="topic">A line about the same that is still there is rewritten.</param>
    public void OnRecvSystem(string msg, int depth, object? topic = null)
    {
        if (topic is null || Systems.Lines.Find(line => topic.Equals(line.Topic)) is not { } known)
        {
            Add(Systems, msg, depth, 0, topic);
            return;
        }
        known.Renew(msg);
        Systems.ShowTexts();
    }

    public void DeleteNoticeMessage() => Remove(Notices, Notices.Lines.LastOrDefault());

    public void DeleteSystemMessage() => Remove(Systems, Systems.Lines.LastOrDefault());

    public override void update(float elapsed_time)
    {
        // A window that leaves part of the world in sight would cut them.
        Systems.Room = IsWindowOpen
            ? 0
            : Label_Bottom.Length - (AutoEquipValue.IsCounting ? 1 : 0) - (NarrowOffset.IsNarrow ? 1 : 0);
        if (_isInTitleBar != IsWindowOpen)
            PlaceNotices();
        LeaveWithWindow();
        Notices.Advance();
        Systems.Advance();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _noticePlace = _ObjMessageRootNotice.Transform.LocalPosition;
        HideWhatIsEmpty();
    }

    /// <summary>What was said in one window would cover the next one's title.</summary>
    private void LeaveWithWindow()
    {
        var window = IsWindowOpen ? WorldScreen.TopWindow : null;
        if (window == _window)
            return;

        if (_window is not null && window is not null && Time.Real - _lastNotice > OpeningSeconds)
        {
            Notices.Lines.Clear();
            Notices.ShowTexts();
            HideWhatIsEmpty();
        }
        PlaceNotices();
        _window = window;
    }

    private void Add(Area area, string text, int depth, float duration, object? topic = null)
    {
        SceneObject.SetActive(true);
        if (area == Notices)
            _lastNotice = Time.Real + duration;
        var line = new SystemMessage { Topic = topic };
        line.InitMessage(text, duration, () => Remove(area, line));
        area.Lines.Insert(0, line);
        if (area.Lines.Count > area.Labels.Length)
            area.Lines.RemoveAt(area.Lines.Count - 1);
        if (area == Notices)
            PlaceNotices();
        else
            area.FitInto((int)Math.Min(WidestSystem, Canvas.Width - BesideSystems));
        if (area.Root.ActiveSelf)
            return;

        area.Root.SetActive(true);
        area.Root.GetOrAddComponent<Panel>().Depth = depth;
    }

    private void PlaceNotices()
    {
        _isInTitleBar = IsWindowOpen;
        if (!_isInTitleBar)
        {
            Notices.Root.Transform.LocalPosition = _noticePlace + (NarrowOffset.IsNarrow ? _belowBattlePower : default);
            Notices.FitInto(WidestNotice);
            return;
        }

        var bar = WordlessRoom.TitleBar;
        var ((from, to), rise) = (WordlessRoom.FreeStretchOf(bar, OpenWindowsParts(bar)), IntoTitleBar);
        if (Notices.WidestText > to - from)
            (from, to, rise) = FindWordlessStrip() ?? (bar.X, bar.XMax, BelowTitleBar);
        Notices.Root.Transform.LocalPosition = _noticePlace + new Vector3((from + to) / 2, rise, 0);
        Notices.FitInto((int)(to - from), groundRoom: (int)(to - from + 2 * WordlessRoom.Margin));
    }

    /// <summary>What the open windows have in the title bar: a name, purses and buttons.</summary>
    private IEnumerable<Rect> OpenWindowsParts(Rect bar) =>
        WordlessRoom
            .PlacesOf(
                WorldScreen
                    .Main!.GetWindowManager()
                    .GetOpenWindowList()
                    .Select(WorldScreen.OpenWindow<WindowBase>)
                    .SelectMany(window => window?.GetComponentsInChildren<Element>() ?? []),
                Transform
            )
            .Where(box => box.Width < bar.Width / 2);

    private (float From, float To, float Rise)? FindWordlessStrip() =>
        WordlessRoom.Find(
            Transform,
            Notices.WidestText,
            Notices.Lines.Count * LineHeight,
            [.. Label_Top, .. Label_Bottom]
        )
            is var (from, to, top)
            ? (from, to, top - Canvas.Height / 2 + NoticeTop)
            : null;

    private void Remove(Area area, SystemMessage? line)
    {
        area.Lines.Remove(line!);
        area.ShowTexts();
        HideWhatIsEmpty();
    }

    private void HideWhatIsEmpty()
    {
        if (Notices.Lines.Count == 0)
            Notices.Root.SetActive(false);
        if (Systems.Lines.Count == 0)
            Systems.Root.SetActive(false);
        if (Notices.Lines.Count + Systems.Lines.Count == 0)
            SceneObject.SetActive(false);
    }

    private sealed record Area(SceneObject Root, Label[] Labels)
    {
        private int _groundRoom = int.MaxValue;

        /// <summary>Newest first.</summary>
        public List<SystemMessage> Lines { get; } = [];

        /// <summary>How many lines are free of what stands above them: a rise in power, or a narrow window's cards.</summary>
        public int Room { get; set; } = Labels.Length;

        public float WidestText => Lines.Select(line => Labels[0].Measure(line.Message).X).DefaultIfEmpty().Max();

        public void Advance()
        {
            // Backwards, as a line that has faded out removes itself.
            for (var i = Lines.Count - 1; i >= 0; i--)
                Lines[i].update();
            ShowAlphas();
        }

        public void FitInto(int width, int groundRoom = int.MaxValue)
        {
            _groundRoom = groundRoom;
            foreach (var label in Labels)
                label.Width = width;
            ShowTexts();
        }

        public void ShowTexts()
        {
            for (var i = 0; i < Labels.Length; i++)
            {
                var label = Labels[i];
                label.Text = i < Lines.Count ? Lines[i].Message : "";
                var width = (int)label.PrintedSize.X + BeyondText;
                label.GetComponentInChildren<Sprite>(includeInactive: true)?.Width = Math.Min(width, _groundRoom);
            }
            ShowAlphas();
        }

        private void ShowAlphas()
        {
            for (var i = 0; i < Labels.Length; i++)
                Labels[i].Alpha = i < Math.Min(Lines.Count, Room) ? Lines[i].MessageAlpha : 0;
        }
    }
}
