using System.Diagnostics.CodeAnalysis;

namespace ZV;

/// <summary>
/// Points at something that the world may remove at any time. Read a unit with <see cref="UnitRefExtensions.InWorld"/>
/// or <see cref="UnitRefExtensions.Living"/>; <see cref="Ref.check"/> is for when you only ask whether it is there.
/// </summary>
public class ReadOnlyWeakRef<T>
    where T : class
{
    protected WeakReference? _reference;

    public ReadOnlyWeakRef(T? target) => _reference = target is null ? null : new WeakReference(target);

    /// <summary>Shares the reference, so that several typed views see one target.</summary>
    public ReadOnlyWeakRef(WeakReference? reference) => _reference = reference;

    /// <summary>The target, also while it leaves the world; null when it is gone.</summary>
    public T? Target => _reference?.Target as T;

    public virtual bool alive() => _reference?.Target is T;

    /// <summary>The target, for whoever knows that there is one.</summary>
    public T get() => Target!;

    public virtual bool tryGet([NotNullWhen(true)] out T? result)
    {
        result = alive() ? get() : null;
        return result is not null;
    }

    public void reset() => _reference = null;

    public bool Equals(ReadOnlyWeakRef<T>? referrence) =>
        ReferenceEquals(_reference?.Target, referrence?._reference?.Target);

    /// <summary>
    /// True for this very reference and for its target, but not for another reference to that target.
    /// </summary>
    public override bool Equals(object? obj) =>
        obj is not null && (ReferenceEquals(obj, this) || ReferenceEquals(obj, _reference?.Target));

    public override int GetHashCode() => base.GetHashCode();
}
