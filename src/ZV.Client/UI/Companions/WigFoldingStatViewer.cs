/*
 * Shows a collection's stats as a folded summary or an open list, with their battle power in both.
 * Init folds the view and hands over the stats, and UpdataStatData replaces them later. Both end
 * in _UpdateData, which refreshes the labels but fills the grid only while it is visible. LinesOf
 * turns the stats into the rows, bars included.
 */
namespace ZV.UI;

/// <summary>
/// The stats that a whole collection gives and the battle power that they are worth; folds up to the latter.
/// </summary>
public sealed class WigFoldingStatViewer : Widget
{
    private SceneObject _btnFolding = null!;
    private SceneObject _btnUnFolding = null!;
    private SceneObject _folding = null!;
    private SceneObject _unFolding = null!;
    private SceneObject _foldingInfo = null!;
    private SceneObject _unFoldingInfo = null!;
    private UIReuseGrid _reuseGridStatList = null!;
    private List<Label> _battlePowerLabels = [];
    private List<SceneObject> _emptyStatMessages = [];
    private Dictionary<_ID_StatInfo, int> _viewStats = [];

    public void Init(Dictionary<_ID_StatInfo, int> viewStats)
    {
        _Folding(true);
        UpdataStatData(viewStats);
    }

    public void UpdataStatData(Dictionary<_ID_StatInfo, int> viewStats)
    {
        // The dictionary is kept, not copied, and is read again when the view unfolds.
        _viewStats = viewStats;
        _UpdateData();
    }

    /// <summary>
    /// Basic, offensive and defensive stats, each block in the order of its results, with bars between.
    /// </summary>
    internal static List<StatSlotCellData> LinesOf(Dictionary<_ID_StatInfo, int> stats)
    {
        int offence = IndexOf((int)STAT_IgnoreAttack),
            defence = IndexOf((int)STAT_Defence);
        // Stats without a design row or a result stat are dropped. GroupBy keeps groups in order
        // of first appearance, so sorting by index beforehand puts the blocks in order too. If
        // offence were 10 and defence 20, indices 5, 15 and 20 would fall into blocks 0, 1 and 2.
        var blocks = stats
            .Select(stat => (stat, result: Design.GetData_StatInfo(stat.Key)?.ResultStatID ?? 0))
            .Where(line => line.result != 0)
            .Select(line => (line.stat, index: IndexOf(line.result)))
            .OrderBy(line => line.index)
            .GroupBy(
                line =>
                    line.index < offence ? 0
                    : line.index < defence ? 1
                    : 2,
                line => line.stat
            );

        List<StatSlotCellData> lines = [];
        foreach (var block in blocks)
        {
            // A bar goes in only when rows precede it, so an empty block leaves no stray bar at
            // the top or between others.
            if (lines.Count > 0)
                lines.Add(new() { isBar = true });
            foreach (var (stat, value) in block)
                lines.Add(new() { statType = stat, statValue = value });
        }
        return lines;

        static int IndexOf(int stat) => Design.GetData_StatInfo(stat)?.Index ?? 0;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnFolding.OnTap(() => _Folding(true));
        // The switch comes first because _UpdateData skips a grid that is not active, and rows
        // skipped while folded must be filled now.
        _btnUnFolding.OnTap(() =>
        {
            _Folding(false);
            _UpdateData();
        });
    }

    private void _Folding(bool isFolding) => _folding.ShowInsteadOf(_unFolding, isFolding);

    private void _UpdateData()
    {
        var any = _viewStats.Count > 0;
        _emptyStatMessages.ForEach(node => node.SetActive(!any));
        _foldingInfo.SetActive(any);
        _unFoldingInfo.SetActive(any);
        var worth = Formats.Grouped(BattlePower.WorthOf(MainHero.LinesOf(_viewStats)));
        // Every label gets the same figure, so it is right whichever side is showing.
        _battlePowerLabels.ForEach(label => label.Text = worth);
        if (_reuseGridStatList.SceneObject.ActiveInHierarchy)
            _reuseGridStatList.SetItems(LinesOf(_viewStats));
    }

    /// <summary>A stat, or the bar between two blocks.</summary>
    public sealed class StatSlotCellData : IReuseCellData
    {
        public bool isBar;
        public _ID_StatInfo statType;
        public int statValue;
    }
}
