namespace ZV.UI;

/// <summary>A mount's card.</summary>
public sealed class RideSlot : CompanionSlot
{
    private Grid _grid = null!;
    private SceneObject _objectDisplay = null!;

    public void ShowPreview(RideInfo ride) => UpdateData(new WinRideUI.RideSlotCellData(ride) { isPreview = true });

    public override void UpdateData(IReuseCellData cellData)
    {
        if (cellData is not WinRideUI.RideSlotCellData { rideInfo: var ride, isPreview: var preview })
            return;

        var row = ride.CurrentDataRideInfo;
        Draw(
            cellData,
            !preview,
            row.IconName,
            ride.IsSummoned ? row.RideStar : 0,
            ride.rideData is { IsEquipped: true }
        );
        DrawPieces(
            ride.EvolutionMaterialItemID,
            ride.IsSummoned || ride.IsMaxEvolution ? null : ride.NeedEvolutionSoulStoneCount
        );
        _objectDisplay.SetActive(ride.IsDisplay);
        _grid.Reposition();
        _badgeSlot.SetBadge(!preview && ride.IsNewBadge, !preview && ride.IsActiveBadge);
    }

    protected override void _OnTouch()
    {
        if (CellData is WinRideUI.RideSlotCellData { Selected: false } cell)
            WorldScreen.Window<WinRideUI>(WinID.Ride)?.SelectedRideSlot(cell.rideInfo);
    }
}
