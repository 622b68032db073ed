/*
 * Shows kills on a fixed set of lines that are reused as a ring. AddKillLog fills a free line at
 * once or queues the kill; update then takes at most one queued kill per call, slides the grid up
 * and starts hiding the oldest line. A line becomes free only when its hiding ends and KillLogItem
 * calls _logHideComplete. Kills are ignored and nothing moves until OnEnable has set _enable and
 * cleared the ring, queue and heights.
 */
namespace ZV.UI;

/// <summary>The feed of kills. Its lines form a ring; kills beyond them wait, and hurry the oldest line away.</summary>
public sealed class WigKillLog() : Widget(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private Grid _logItemGrid = null!;
    private List<KillLogItem> _logItemList = [];
    private readonly Queue<LogData> _reservedLogData = new();
    private int _handingItemIndex;
    private int _activeItemCount;
    private float _currentHeight;
    private float _targetHeight;
    private bool _enable;

    private KillLogItem? Oldest => _activeItemCount > 0 ? _logItemList[_handingItemIndex] : null;
    private bool HasRoom => _activeItemCount < _logItemList.Count;
    private float LineHeight => _logItemGrid.CellHeight;

    public void AddKillLog(
        string IconName_KillMark,
        string IconName_killer,
        string heroName_killer,
        string IconName_dead,
        string heroName_dead
    )
    {
        if (!_enable)
            return;

        LogData kill = new(IconName_KillMark, IconName_killer, heroName_killer, IconName_dead, heroName_dead);
        // A kill queues behind waiting ones even if a line is free; otherwise it would overtake
        // them.
        if (HasRoom && _reservedLogData.Count == 0)
            _showLog(kill);
        else
            _reservedLogData.Enqueue(kill);
    }

    public override void update(float elapsed_time)
    {
        if (!_enable)
            return;
        if (_currentHeight < _targetHeight)
            _currentHeight = Math.Min(
                _currentHeight
                    + AutoIncreaseNumber.GetDivide(LineHeight * elapsed_time, Config.KillLog_DisappearDuration),
                _targetHeight
            );
        _logItemGrid.Transform.LocalPosition = new(0, _currentHeight, 0);
        // The target rises only when Hide returns true, so one retired line lifts the grid by one
        // line height.
        if (Oldest is { } line && line.IsTimeOver() && line.Hide(!Stage.IsWatched))
            _targetHeight += LineHeight;
        if (_reservedLogData.Count == 0)
            return;
        if (HasRoom)
            _showLog(_reservedLogData.Dequeue());
        else
            Oldest?.Skip();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        KillLogItem.HideCompleteCallback = _logHideComplete;
        _enable = true;
        Clear();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _enable = false;
    }

    private void Clear()
    {
        (_handingItemIndex, _activeItemCount, _currentHeight, _targetHeight) = (0, 0, 0, 0);
        foreach (var (handle, line) in _logItemList.Index())
        {
            // The handle must equal the list index, since _logHideComplete uses it to find the
            // line and the next oldest.
            line.Init(handle);
            line.Clear();
            line.Transform.SiblingIndex = _logItemList.Count - 1;
        }
        _reservedLogData.Clear();
        _logItemGrid.Transform.LocalPosition = Vector3.Zero;
    }

    // The grid grows upwards, so it is lowered by a line to keep the others in their places.
    private void _showLog(LogData kill)
    {
        _logItemList[(_handingItemIndex + _activeItemCount++) % _logItemList.Count].Show(kill);
        _logItemGrid.Reposition();
        _currentHeight -= LineHeight;
        _targetHeight -= LineHeight;
        _logItemGrid.Transform.LocalPosition = new(0, _currentHeight, 0);
    }

    private void _logHideComplete(int handle)
    {
        if (!_enable)
            return;

        _logItemList[handle].Transform.SiblingIndex = _logItemList.Count - 1;
        _handingItemIndex = (handle + 1) % _logItemList.Count;
        _activeItemCount--;
    }

    public sealed record LogData(
        string KillMark_Icon_Name,
        string Left_Icon_Name,
        string Left_Hero_Name,
        string Right_Icon_Name,
        string Right_Hero_Name
    );
}
