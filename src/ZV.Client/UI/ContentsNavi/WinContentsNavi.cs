/*
 * Runs the guided path window: a tab for each group, its blocks in a winding grid, and the details
 * of one block. Opening sorts the group keys, fills the tabs and calls ShowGroup, which lays out
 * the blocks and selects one through SeletectedBlock. The tab index is a position in the sorted
 * keys, not a key itself. After a reward is received, the cell plays its effect and then calls
 * back to UpdateRewardSelectBlock. Selection is held back while an effect plays.
 */
namespace ZV.UI;

/// <summary>A guided path through the game's contents, whose rewards are collected in order.</summary>
public sealed partial class WinContentsNavi() : WindowBase(ID), IWindow
{
    private const int MAX_COLUMN_BLOCKCOUNT = 7;

    private UIReuseGrid _reuseGridTabList = null!;
    private UIReuseGrid _reuseGridBlockColumnList = null!;
    private SceneObject _btnToolTipButton = null!;
    private SceneObject _btnToolTipBackground = null!;
    private SceneObject _toolTip = null!;
    private List<int> _sortedContentsNaviGroupIndices = [];
    private int _selectedTabIndex;

    public static WinID ID => WinID.ContentsNavi;

    /// <summary>The design row of the chosen block.</summary>
    public int SelectedContentsNaviBlockIndex { get; private set; }

    private static Dictionary<int, ContentsNaviGroupInfo> Groups => Me.ContentsNaviContainer.ContentsNaviGroups;
    /// <summary>
    /// A position or key that is not found gives an empty group, so callers need no null check.
    /// </summary>
    private ContentsNaviGroupInfo Group =>
        Groups.GetValueOrDefault(_sortedContentsNaviGroupIndices.ElementAtOrDefault(_selectedTabIndex)) ?? new();
    /// <summary>
    /// Only live cells count, so one that is switched off neither blocks selection nor plays
    /// effects.
    /// </summary>
    private IEnumerable<ContentsNaviBlock> Cells =>
        _reuseGridBlockColumnList.CellListData.OfType<ContentsNaviBlock>().Where(cell => cell.IsActiveAndEnabled);

    public void RefreshBadge() => _reuseGridTabList.UpdateAllCellData(true);

    public bool IsEnableSelectBlock() => !Cells.Any(cell => cell.IsCompleteDirecting);

    public bool SelectedTab(int selectedTabIndex)
    {
        // Reports false for the tab already shown, and leaves the chosen block as it is.
        if (selectedTabIndex == _selectedTabIndex)
            return false;

        ShowGroup(selectedTabIndex);
        return true;
    }

    public void SeletectedBlock(int blockIndex)
    {
        SelectedContentsNaviBlockIndex = blockIndex;
        foreach (var cell in Cells)
            cell.ShowSelection(blockIndex);
        ShowDetails();
    }

    /// <summary>
    /// Called by the cell when its effect ends; the details are redrawn only if the player's
    /// selection is still that block.
    /// </summary>
    public void UpdateRewardSelectBlock(int contentsBlockIndex)
    {
        if (contentsBlockIndex == SelectedContentsNaviBlockIndex)
            ShowDetails();
    }

    public void UpdateReceiveContentNavigation(int startContentsBlockIndex, int endContentsBlockIndex)
    {
        // The index counts from 1, so 3 means the element at place 2. If no active cell shows that
        // block, no effect plays, but the badges are still refreshed.
        if (
            endContentsBlockIndex > 0
            && Group.contentsNaviBlocks.ElementAtOrDefault(endContentsBlockIndex - 1) is { } received
        )
            Cells.FirstOrDefault(cell => cell.Block == received)?.PlayCompletion();
        RefreshBadge();
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _toolTip.SetActive(false);
        // The keys must be sorted before ShowGroup, because Group reads them by position.
        _sortedContentsNaviGroupIndices = [.. Groups.Keys.Order()];
        _reuseGridTabList.SetItems(_sortedContentsNaviGroupIndices.Select(group => new ContentsNaviTabCellData(group)));
        // SelectedTab would return at once here when the index is already 0, so the group is shown
        // directly.
        ShowGroup(0);
    }

    /// <summary>Lays the blocks out in lines that run right and left by turns.</summary>
    internal static IEnumerable<ContentsNaviBlockCellData> Snake(IEnumerable<ContentsNaviBlockInfo> blocks) =>
        blocks
            .Chunk(MAX_COLUMN_BLOCKCOUNT)
            .SelectMany(
                (line, number) =>
                {
                    var isRight = number % 2 == 0;
                    // Each line yields seven places even when it has fewer blocks, so that the
                    // grid stays aligned; the missing ones are null.
                    var places = Enumerable
                        .Range(0, MAX_COLUMN_BLOCKCOUNT)
                        .Select(k => new ContentsNaviBlockCellData(
                            line.ElementAtOrDefault(k),
                            isRight,
                            k == line.Length - 1
                        ));
                    // With 9 blocks, the first line runs 1 to 7. The second is reversed into five
                    // gaps, then 9 and 8, which puts 8 beneath 7. Blocks 7 and 9 are marked as
                    // line ends.
                    return isRight ? places : places.Reverse();
                }
            );

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnReceive.OnTap(Receive);
        _btnToolTipButton.OnTap(() => _toolTip.SetActive(true));
        _btnToolTipBackground.OnTap(() => _toolTip.SetActive(false), offset: false);
    }

    private void ShowGroup(int position)
    {
        // Set first, since Group below depends on it.
        _selectedTabIndex = position;
        _reuseGridTabList.Select(_reuseGridTabList.GetCellData(position));

        var blocks = Group.contentsNaviBlocks;
        _reuseGridBlockColumnList.SetItems(Snake(blocks));
        // Picks the first block not yet completed, or the last when all are. An empty group gives
        // 0.
        SeletectedBlock((blocks.Find(block => !block.isCompleted) ?? blocks.LastOrDefault())?.zparam.Index ?? 0);
    }

    /// <summary>A group in the list of tabs.</summary>
    public sealed class ContentsNaviTabCellData(int group) : IReuseCellData
    {
        public int tabIndex => group;
    }

    /// <summary>A place in the grid: a block, or a gap at the end of the last line.</summary>
    public sealed class ContentsNaviBlockCellData(ContentsNaviBlockInfo? block, bool runsRight, bool endsLine)
        : IReuseCellData
    {
        public ContentsNaviBlockInfo? contentsNaviBlockInfo => block;
        public bool isRight => runsRight;
        public bool isEnd => endsLine;
    }
}
