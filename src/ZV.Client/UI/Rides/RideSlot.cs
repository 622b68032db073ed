/*
 * Draws a mount's card, either as a cell of the mount list or as a preview outside it. Both ways
 * end in Draw, which uses the preview flag to leave out the badges.
 */
namespace ZV.UI;

/// <summary>A mount's card.</summary>
public sealed class RideSlot : CompanionSlot<WinRideUI.RideSlotCellData>
{
    private Grid _grid = null!;
    private SceneObject _objectDisplay = null!;

    public void ShowPreview(RideInfo ride) => UpdateData(new WinRideUI.RideSlotCellData(ride) { isPreview = true });

    protected override void Draw(WinRideUI.RideSlotCellData cell)
    {
        var (ride, preview) = (cell.rideInfo, cell.isPreview);
        var row = ride.CurrentDataRideInfo;
        DrawCard(
            cell,
            !preview,
            row.IconName,
            ride.IsSummoned ? row.RideStar : 0,
            ride.rideData is { IsEquipped: true }
        );
        // The needed count of soul stones is passed only for a mount that is neither summoned nor
        // at its last evolution; otherwise it is null.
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
        // A card that is already selected ignores the tap, and without a WinRideUI above it the
        // tap has no effect.
        if (_currentCellData is { Selected: false } cell)
            GetComponentInParent<WinRideUI>()?.SelectedRideSlot(cell.rideInfo);
    }
}
