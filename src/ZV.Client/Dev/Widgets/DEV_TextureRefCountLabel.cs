namespace ZV.UI;

/// <summary>A line of the texture list.</summary>
public sealed class DEV_TextureRefCountLabel : UIReuseScrollViewCell
{
    private Label textrueName = null!;
    private Label refCount = null!;

    public void setup(string name, int value) => (textrueName.Text, refCount.Text) = (name, $"{value}");

    public override void UpdateData(IReuseCellData cellData)
    {
        if (cellData is DEV_TextureRefCountViewer.TextureRefCountSlotCellData cell)
            setup(cell.textureName, cell.refCount);
    }
}
