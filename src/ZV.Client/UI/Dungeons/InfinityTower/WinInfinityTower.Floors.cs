/*
 * Builds the scrolling list of floors around the current one and turns scrolling into selection.
 * Tapping a row only centres it. The centring callback then marks that row as selected and passes
 * its number to ShowFloor, which updates the rest of the window.
 */
namespace ZV.UI;

public sealed partial class WinInfinityTower
{
    [Runtime]
    private List<WigFloorSelectItem> _floorSelectItemList = [];

    private Grid _uiGrid_FloorSelect = null!;
    private WigFloorSelectItem _prefab_FloorSelect = null!;
    private SceneObject _obj_BtnGoLastFloor = null!;
    private Label _lastFloorBtn_MapName = null!;

    private CenterOnChild Centering => _uiGrid_FloorSelect.GetComponent<CenterOnChild>()!;

    /// <summary>What a floor can give to the current hero's class.</summary>
    private static IEnumerable<Data_RewardGroupInfo> RewardsOf(int floor) =>
        RewardRows.Of(ZParam.GetInfinityRewardData(floor)?.RewardGroup ?? 0).Where(row => row.SuitsMyClass);

    private void _PrepareFloorSelectItem()
    {
        // With a MaxListCount of 20 and current floor 50, half is 10 and the list covers 40 to 60.
        // At floor 3 it starts at 1 and covers 1 to 21. Floors without reward data are dropped.
        var half = Config.InfinityTower_MaxListCount / 2;
        var first = Math.Max(Me.CurrentInfinityTowerFloor - half, 1);
        var floors = Enumerable
            .Range(first, half * 2 + 1)
            .Where(floor => ZParam.GetInfinityRewardData(floor) is not null)
            .ToList();
        // Must be read before the bottom marker is added, which would otherwise be the last entry.
        var reachesEnd = floors.LastOrDefault() == ZParam.FindLastFloor_InifintyTower();
        // The top note appears only when lower floors were left out. The bottom note is added in
        // either case, and reachesEnd picks its wording.
        if (first > 1)
            floors.Insert(0, WigFloorSelectItem.FloorTopBorder);
        floors.Add(WigFloorSelectItem.FloorBottomBorder);
        _floorSelectItemList = _uiGrid_FloorSelect.Fill(
            _prefab_FloorSelect,
            floors,
            (row, floor) =>
            {
                if (floor == WigFloorSelectItem.FloorTopBorder)
                    row.SetBorder(floor, T_WINDOW_INFINITY_CANT_SCROLL_UP);
                else if (floor == WigFloorSelectItem.FloorBottomBorder)
                    row.SetBorder(
                        floor,
                        reachesEnd ? T_WINDOW_INFINITY_CANT_SCROLL_DOWN_2 : T_WINDOW_INFINITY_CANT_SCROLL_DOWN
                    );
                else
                {
                    row.SetFloorInfo(floor, RewardsOf(floor));
                    row.SceneObject.OnTap(() => Centering.CenterOn(row.Transform), offset: false);
                }
            }
        );
    }

    private void _ClearFloorItems()
    {
        // Rows and list are emptied together, so that later searches do not meet removed rows.
        _uiGrid_FloorSelect.RemoveRows();
        _floorSelectItemList.Clear();
    }

    private void _SetLastFloorButton()
    {
        var floor = Me.CurrentInfinityTowerFloor;
        // Without base data for the floor, the button keeps its previous text.
        if (ZParam.GetInfinityBaseInfoData(floor) is { } row)
            _lastFloorBtn_MapName.Text =
                row.SetName == 0
                    ? T_WINDOW_INFINITY_LAST_FLOOR_INFO.Text(floor)
                    : T_WINDOW_INFINITY_LAST_FLOOR_INFO_USE_NAME.Text(StringTable.GetString(row.SetName));
    }

    private void GoToCurrentFloor()
    {
        // Does nothing when the current floor is not in the list.
        if (_floorSelectItemList.Find(item => item.floor == Me.CurrentInfinityTowerFloor) is { } current)
            Centering.CenterOn(current.Transform);
    }

    private void _Callback_ObjectCentered(SceneObject centered)
    {
        _floorSelectItemList.ForEach(item => item.SetState(isSelected: item.SceneObject == centered));
        // A note passes its negative marker and an object without the component passes 0;
        // ShowFloor treats both as no floor.
        ShowFloor(centered.GetComponent<WigFloorSelectItem>()?.floor ?? 0);
    }
}
