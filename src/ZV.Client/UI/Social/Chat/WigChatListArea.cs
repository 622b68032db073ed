namespace ZV.UI;

/// <summary>The chat window's scrolling lines and its input.</summary>
public sealed partial class WigChatListArea() : Widget(UpdateType.Update)
{
    private const float BottomFrom = 0.98f;
    private const float TopWithin = 0.005f;

    private Table _table = null!;
    private ScrollView _scrollView = null!;
    private SceneObject _silence = null!;

    [Runtime]
    private readonly List<ChatDisplayInfo> _displayInfoList = [];
    private bool _isTopScrollStart;
    private bool _isReserveSendChatHistroy;
    private int _timedOnDay;

    /// <summary>Takes back the lines that leave the list.</summary>
    public Action<ChatDisplayInfo>? LineDropped { get; set; }

    /// <summary>From 0 at the top to 1 at the bottom; null while everything fits.</summary>
    private float? Scrolled
    {
        get
        {
            var (content, view) = (_scrollView.Bounds, _scrollView.Panel.ClearView);
            var above = Math.Max(0, content.Max.Y - view.Max.Y);
            var below = Math.Max(0, view.Min.Y - content.Min.Y);
            return above + below < 1 ? null : above / (above + below);
        }
    }

    private bool IsAtTop => Scrolled is null or <= TopWithin;

    public float GetTablePaddingY() => _table.Gap.Y;

    public void AddDisplayInfo(ChatDisplayInfo newDisplayInfo)
    {
        var isOlder =
            newDisplayInfo.GetChatData() is { isHistory: true }
            && _displayInfoList is [var first, ..]
            && newDisplayInfo.GetChatIndex() < first.GetChatIndex();
        var line = newDisplayInfo.Transform;
        line.SetParent(_table.Transform, keepWorldPose: false);
        (line.LocalPosition, line.LocalScale) = (Vector3.Zero, Vector3.One);
        if (isOlder)
            line.SiblingIndex = 0;
        newDisplayInfo.UpdataWidgetCollider();
        _displayInfoList.Insert(isOlder ? 0 : _displayInfoList.Count, newDisplayInfo);
        _silence.SetActive(false);
        if (_displayInfoList.Count < Config.ChatDisplayCount)
            return;

        LineDropped?.Invoke(_displayInfoList[0]);
        _displayInfoList.RemoveAt(0);
    }

    public void Clear()
    {
        _displayInfoList.ForEach(line => LineDropped?.Invoke(line));
        _displayInfoList.Clear();
        _silence.SetActive(true);
    }

    public void ApplyLanguageFilter()
    {
        foreach (var line in _displayInfoList)
            line.SetShown(line.GetChatData() is not { } data || ChatManager.PassesLanguageFilter(data));
    }

    public void Reposition(bool forceInitScrollPosition)
    {
        var oldHeight = _scrollView.Bounds.Size.Y;
        var oldPosition = _scrollView.Transform.LocalPosition;
        var follows = forceInitScrollPosition || (!_scrollView.IsDragging && Scrolled is null or >= BottomFrom);

        _table.Reposition();
        _scrollView.ContentChanged();
        _scrollView.ResetPosition();
        if (Scrolled is null)
            return;

        // Older lines went on top: what was the first line stays in view.
        if (ChatManager.Instance.IsChatHistoryMode)
        {
            var height = _scrollView.Bounds.Size.Y;
            var shift = Math.Min(height - oldHeight, height - _scrollView.Panel.ClearView.Size.Y);
            _scrollView.MoveRelative(new(0, Math.Max(0, shift), 0));
        }
        else if (follows)
        {
            _scrollView.SetDragAmount(0, 1);
        }
        else
        {
            _scrollView.MoveRelative(oldPosition - _scrollView.Transform.LocalPosition);
        }
    }

    public override void update(float elapsed_time) => UpdateChattingMessageDateTime();

    protected override void OnCreate()
    {
        base.OnCreate();
        SetUpInput();
        _scrollView.DragStarted = () => _isTopScrollStart = IsAtTop;
        _scrollView.DragFinished = () => _isReserveSendChatHistroy |= _isTopScrollStart && IsAtTop;
        _scrollView.Stopped = AskForOlderLines;
    }

    // Lines are timed as they arrive, so only a new day makes their times stale.
    private void UpdateChattingMessageDateTime()
    {
        var today = Time.LocalNow.Day;
        if (_timedOnDay == today)
            return;

        _timedOnDay = today;
        foreach (var line in _displayInfoList)
        {
            if (line.GetDay() != today)
                line.UpdateDate();
        }
    }

    private void AskForOlderLines()
    {
        if (!_isReserveSendChatHistroy)
            return;

        _isReserveSendChatHistroy = false;
        ChatManager.Instance.TrySendGuildChatHistroy();
    }
}
