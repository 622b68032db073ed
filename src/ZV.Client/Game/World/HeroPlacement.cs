namespace ZV;

/// <summary>Where a hero is put, and how it moves among the others there.</summary>
public sealed record HeroPlacement(
    Vector3 Position,
    Vector3 Direction,
    string Layer,
    int AreaMask,
    AllianceType Alliance,
    MoveAgent.CollidePriority Priority,
    AvoidanceQuality Avoidance
);
