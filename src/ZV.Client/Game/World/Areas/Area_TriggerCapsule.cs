namespace ZV;

/// <summary>A trigger whose collider is a capsule.</summary>
public sealed class Area_TriggerCapsule : Area_TriggerBox;
