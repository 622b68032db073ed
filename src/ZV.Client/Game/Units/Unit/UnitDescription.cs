namespace ZV;

/// <summary>Told of a unit whose model has just been set up.</summary>
public delegate void ModelLoadCompleteCallback(UnitRef unit);

/// <summary>What a unit is created from. The unit keeps it for life.</summary>
public sealed class UnitDescription
{
    public string Name { get; set; } = "";
    public string ModelFileName { get; set; } = "";
    public string TimelineFileName { get; set; } = "";
    public string SpawnPointName { get; set; } = "";

    /// <summary>Multiplied by <see cref="Scale"/> once the model has loaded.</summary>
    public float Radius { get; set; }

    /// <summary>0 leaves the model its own scale.</summary>
    public float Scale { get; set; }
    public long DBUniqueIdx { get; set; }
    public int InstantIdx { get; set; }
    public int ZParamID { get; set; }
    public int rideID { get; set; }
    public bool UsePool { get; set; }
}
