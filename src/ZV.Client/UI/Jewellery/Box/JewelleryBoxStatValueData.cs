namespace ZV.UI;

/// <summary>A tier of the jewellery box's bonus: from which sum of levels, and what share in ten-thousandths.</summary>
public sealed class JewelleryBoxStatValueData : ItemCellData
{
    public int completeLv;
    public int correctionValue;
    public bool mine;
}
