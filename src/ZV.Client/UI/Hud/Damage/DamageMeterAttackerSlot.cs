/*
 * Fills a row from its record and asks the parent WinDamageMeter how to write the value, as the
 * record does not say whether it is a total or a rate.
 */
namespace ZV.UI;

/// <summary>An attacker's row in the damage meter.</summary>
public sealed class DamageMeterAttackerSlot : RecordCell<WinDamageMeter.AttackerSlotCellData>
{
    private Label _name = null!;
    private Label _idx = null!;
    private Label _value = null!;

    protected override void Draw(WinDamageMeter.AttackerSlotCellData record)
    {
        var isRate = GetComponentInParent<WinDamageMeter>()?.CurrentValueType == WinDamageMeter.ValueType.DPS;
        (_name.Text, _idx.Text) = (record.name, $"{record.unitIdx}");
        // A rate gets two decimals in the game's culture. A total loses its fraction, so 1234.9
        // reads 1234; this form also applies when no parent window is found.
        _value.Text = isRate ? record.value.ToString("N2", Utility.GetCultureInfo()) : $"{(long)record.value}";
    }
}
