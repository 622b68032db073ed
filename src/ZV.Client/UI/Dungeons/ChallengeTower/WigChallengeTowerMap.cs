/*
 * Stacks blocks of floor buttons and keeps them in _levelItemList, lowest floor first. The first
 * Refresh with floors builds the blocks; each Refresh then walks the list upwards to work out
 * ranks, locks and the last open floor. Taps on a floor or on the quick button go to
 * SelectLevelItemCallback, and the owner answers by calling CenterOnLevelItem.
 */
namespace ZV.UI;

/// <summary>The tower, drawn as a pile of blocks with a button for each floor.</summary>
public sealed class WigChallengeTowerMap : Widget
{
    private const float SpringStrength = 12;

    private readonly List<ChallengeTowerLevelItem> _levelItemList = [];

    private SceneObject _quickLevelBtn = null!;
    private Label _quickLevelBtnLabel = null!;
    private ScrollView _towerView = null!;
    private Grid _blockGrid = null!;
    private List<ChallengeTowerMapItem> _stagePrefab = [];
    private _ID_DungeonInfo _lastOpenedDungeonId;

    public Action<_ID_DungeonInfo>? SelectLevelItemCallback { get; set; }

    public _ID_DungeonInfo GetLastOepnDungeonId() => _lastOpenedDungeonId;

    public List<ChallengeTowerLevelItem> GetLevelItemList() => _levelItemList;

    public void Refresh(List<_ID_DungeonInfo> dungeonIdList, _ID_DungeonInfo focusedDungeonId)
    {
        if (_levelItemList.Count == 0)
            Build(dungeonIdList);

        var isLocked = false;
        foreach (var floor in _levelItemList)
        {
            floor.SetData(isLocked, Me.DungeonManager.GetOrAddEntry(floor.DungeonID).clearRank);
            if (!isLocked)
                (_lastOpenedDungeonId, _quickLevelBtnLabel.Text) = (
                    floor.DungeonID,
                    T_WINDOW_CHALLENGETOWER_LAST_FLOOR.Text(floor.StageLevel)
                );
            // The first floor without a rank stays open and locks those above it: with ranks S, B,
            // none, none, floors 1 to 3 are open, floor 3 is the last opened and floor 4 is
            // locked. SetData must run first, since it stores the rank read here.
            isLocked |= floor.ClearRankType == ClearRankType.Rank_None;
        }
        // An id of 0 means no floor is chosen yet, so the last open one is focused.
        CallNextFrame(() => CenterOnLevelItem(focusedDungeonId == 0 ? _lastOpenedDungeonId : focusedDungeonId));
    }

    public void CenterOnLevelItem(_ID_DungeonInfo focusDungeonId)
    {
        // Visits all floors, not just the wanted one, so that the earlier focus mark is cleared.
        foreach (var floor in _levelItemList)
        {
            floor.FocusOn(floor.DungeonID == focusDungeonId);
            if (floor.DungeonID == focusDungeonId)
                _towerView.Reveal(floor.Transform, SpringStrength);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _quickLevelBtn.OnTap(() => SelectLevelItemCallback?.Invoke(_lastOpenedDungeonId));
    }

    private void Build(List<_ID_DungeonInfo> floors)
    {
        // The first prefab's button count sets how many floors go in a block; the last block may
        // get fewer.
        var blocks = floors.Chunk(_stagePrefab[0].GetLevelItemList().Count).ToList();
        foreach (var (index, dungeons) in blocks.Index())
        {
            // The grid sorts by name, which puts the lowest floors at the bottom.
            var block = _blockGrid.AddRow(_stagePrefab[index % _stagePrefab.Count]);
            // Three blocks are named B_03, B_02 and B_01 from the lowest up. The two digits keep
            // text order equal to number order up to 99 blocks.
            block.SceneObject.Name = $"B_{blocks.Count - index:00}";
            block
                .GetLevelItemList()
                .Fill(
                    dungeons,
                    (button, dungeon) =>
                    {
                        // Added before Init so that Count is already this floor's number, starting
                        // at 1.
                        _levelItemList.Add(button);
                        button.Init(dungeon, _levelItemList.Count, id => SelectLevelItemCallback?.Invoke(id));
                    }
                );
        }
        _blockGrid.Reposition();
        _towerView.ResetPosition();
    }
}
