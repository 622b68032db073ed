/*
 * Writes a texture's name and user count into two labels; Draw takes them from the cell that
 * DEV_TextureRefCountViewer builds and passes them to setup.
 */
namespace ZV.UI;

/// <summary>A line of the texture list.</summary>
public sealed class DEV_TextureRefCountLabel : RecordCell<DEV_TextureRefCountViewer.TextureRefCountSlotCellData>
{
    private Label textrueName = null!;
    private Label refCount = null!;

    public void setup(string name, int value) => (textrueName.Text, refCount.Text) = (name, $"{value}");

    protected override void Draw(DEV_TextureRefCountViewer.TextureRefCountSlotCellData cell) =>
        setup(cell.textureName, cell.refCount);
}
