namespace ZV.Engine;

/// <summary>How far a path gets.</summary>
public enum PathStatus
{
    /// <summary>It reaches the goal.</summary>
    Complete,

    /// <summary>It ends as near to the goal as one can walk.</summary>
    Partial,

    /// <summary>The start or the goal is off the mesh; there are no corners.</summary>
    Invalid,
}
