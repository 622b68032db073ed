namespace ZV;

/// <summary>One map's sections, portals, warps and roads.</summary>
public sealed class MapLinkInfo
{
    /// <summary>The edge of the square section grid, in cells of one unit.</summary>
    public int Size;
    public float PositionX;
    public float PositionZ;

    /// <summary>Each cell's section, row by row; 0 where nobody can walk.</summary>
    public byte[] SectionData = [];
    public List<PortalData> PortalList = [];
    public List<WarpData> WarpList = [];
    public List<PathNodeData> CurPathList = [];
    public List<MapDistData> LinkedMapDistList = [];

    public byte SectionAt(Vector3 position)
    {
        var (column, row) = ((int)(position.X - PositionX), (int)(position.Z - PositionZ));
        var inside = column >= 0 && column < Size && row >= 0 && row < Size;
        return inside ? SectionData.ElementAtOrDefault(column + Size * row) : (byte)0;
    }
}
