namespace ZV;

/// <summary>Plays a sheet of pictures on a decal, row by row from the top left.</summary>
public sealed class Decal_TextureAnimation : DecalAnimation
{
    public int Cols = 4;
    public int Rows = 6;
    public int fps = 30;

    protected override void Animate(float time, Material material)
    {
        var (row, column) = Math.DivRem((int)(time * fps) % (Cols * Rows), Cols);
        material.MainTextureScale = new(1f / Cols, 1f / Rows);
        material.MainTextureOffset = material.MainTextureScale * new Vector2(column, Rows - 1 - row);
    }
}
