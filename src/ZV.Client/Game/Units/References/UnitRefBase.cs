namespace ZV;

/// <summary>A weak reference to a unit of one kind. It dies when the unit leaves the world.</summary>
public abstract class UnitRefBase<T> : ReadOnlyWeakRef<T>
    where T : Unit
{
    /// <summary>No manager owns a fairy dummy, so it lives for as long as anything refers to it.</summary>
    private readonly Unit? _ownedDummy;

    protected UnitRefBase(WeakReference? link)
        : base(link)
    {
        if (link?.Target is Unit unit && unit.getType() == UnitType.Pet)
            _ownedDummy = unit;
    }

    /// <summary>Compares references by the unit they name, for use as keys.</summary>
    public static IEqualityComparer<UnitRefBase<T>> ByUnit { get; } =
        EqualityComparer<UnitRefBase<T>>.Create(
            (a, b) => a?._reference == b?._reference,
            unit => unit._reference?.GetHashCode() ?? 0
        );

    public override bool alive() => (_ownedDummy ?? _reference?.Target) is T unit && !unit.isDisappeared();

    public UnitRef asUnit() => new(_reference);
}
