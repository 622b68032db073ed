namespace ZV;

/// <summary>Where the map's script puts a trap.</summary>
public sealed class Area_TrapPoint : Area;
