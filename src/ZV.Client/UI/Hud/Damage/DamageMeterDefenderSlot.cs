/*
 * Draws a unit that can be chosen and reports a tap to the parent WinDamageMeter, which rebuilds
 * the list with the new mark.
 */
namespace ZV.UI;

/// <summary>A row in the damage meter's choice of units.</summary>
public sealed class DamageMeterDefenderSlot : RecordCell<WinDamageMeter.DefenderSlotCellData>
{
    private Label _name = null!;
    private SceneObject _objectSelect = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        // The record is read at the tap and not here, so a reused row reports the unit it shows by
        // then, or 0 without a record.
        SceneObject.OnTap(
            () => GetComponentInParent<WinDamageMeter>()?.SelectedDefender(_currentCellData?.unitIdx ?? 0),
            offset: false
        );
    }

    protected override void Draw(WinDamageMeter.DefenderSlotCellData record)
    {
        _name.Text = $"{record.unitIdx} {record.name}";
        _objectSelect.SetActive(record.Selected);
    }
}
