namespace ZV.Engine;

/// <summary>Anything the engine can destroy. Once destroyed it equals null, while its fields stay readable.</summary>
/// <remarks>
/// Only <c>==</c> and <c>!=</c> know this: <c>?.</c>, <c>??</c> and <c>is null</c> still see the object.
/// </remarks>
public abstract class EngineObject
{
    private static int _lastId;

    public virtual string Name { get; set; } = "";

    public int InstanceId { get; } = Interlocked.Increment(ref _lastId);

    public bool IsDestroyed { get; private protected set; }

    /// <summary>Its destruction is due at the end of this frame.</summary>
    public bool IsDoomed { get; internal set; }

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => InstanceId;

    public override string ToString() => $"{Name} ({GetType().Name})";

    internal abstract void Dismantle();
}
