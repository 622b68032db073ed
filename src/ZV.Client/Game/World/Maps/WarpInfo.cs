namespace ZV;

/// <summary>A jump within the map, as the map's script declares it.</summary>
public sealed class WarpInfo
{
    public string AreaName = "";
    public Vector3 StartPosition;
    public int PortalID = -1;
    public string LinkedAreaName = "";
    public float WarpTime;
}
