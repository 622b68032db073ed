namespace ZV;

/// <summary>A warp between two sections, as route searches know it.</summary>
public sealed class WarpData
{
    public int Index = -1;
    public byte Section;
    public byte LinkedSection;
    public Vector3 Position;
    public Vector3 LinkedWarpPosition;
}
