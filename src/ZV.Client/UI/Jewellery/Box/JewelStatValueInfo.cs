/*
 * Writes one tier of the bonus table into a row: the level sum it starts from and its share,
 * coloured by whether it is the player's tier.
 */
namespace ZV.UI;

/// <summary>A row of the jewellery box's table of bonuses.</summary>
public sealed class JewelStatValueInfo : UIReuseScrollViewCell
{
    /// <summary>
    /// Being a float, it keeps the fraction for F0 to round: 1270 gives 12.7 and shows 13%, where
    /// whole-number division would give 12.
    /// </summary>
    private const float UnitsPerPercent = 100;

    private Label _completeLabel = null!;
    private Label _correctionValueLabel = null!;

    public void SetInfo(int completeLv, int CorrectionValue, bool isMine)
    {
        _completeLabel.Text = T_JEWELLERY_BOX_LEVEL_SUM.Text(completeLv);
        _correctionValueLabel.Text = T_JEWELLERY_BOX_SHARE.Text($"{CorrectionValue / UnitsPerPercent:F0}%");
        SetLabelColor(Utility.hexToColor(isMine ? Formats.Gain : Formats.White));
    }

    public void SetLabelColor(Color color) => _completeLabel.Color = _correctionValueLabel.Color = color;

    public void EmptySlot() => _completeLabel.Text = _correctionValueLabel.Text = "";
}
