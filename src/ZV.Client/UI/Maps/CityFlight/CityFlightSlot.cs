/*
 * Shows one flight of the list and passes a tap on with the row's index.
 */
namespace ZV.UI;

/// <summary>A flight's two ends and its fare.</summary>
public sealed class CityFlightSlot : RecordCell<WinCityFlight.CityFlightSlotInfo>
{
    private Label _lblSrcName = null!;
    private Label _lblDestName = null!;
    private Label _lblCost = null!;
    private SceneObject _gobjPathSelector = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        // The record and index are read at the time of the tap, because a cell may by then show
        // another row. A cell without a record ignores the tap.
        SceneObject.OnTap(() => _currentCellData?.slotSelectCallback(Index), offset: false);
    }

    protected override void Draw(WinCityFlight.CityFlightSlotInfo flight)
    {
        _lblSrcName.Text = flight.startPointName;
        _lblDestName.Text = flight.destPointName;
        _lblCost.Text = flight.Fare;
        _gobjPathSelector.SetActive(flight.Selected);
    }
}
