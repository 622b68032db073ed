namespace ZV.Engine;

/// <summary>
/// Marks an object that code moves about, so that its colliders, and those under it, set off triggers.
/// </summary>
public sealed class KinematicBody : Component;
