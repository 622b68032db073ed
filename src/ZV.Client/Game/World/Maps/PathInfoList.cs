namespace ZV;

/// <summary>The result of a route search.</summary>
public sealed class PathInfoList
{
    /// <summary>The maps from the start to the goal, both included.</summary>
    public List<_ID_Map> MapPathList = [];

    /// <summary>Where to walk in the current map, beginning with the start.</summary>
    public List<NavPointInfo> NavPathList = [];
    public bool UseCityFlight;
}
