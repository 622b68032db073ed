namespace ZV;

/// <summary>Tests and reads a unit reference in one step.</summary>
public static class UnitRefExtensions
{
    /// <summary>The unit while it is in the world, else null.</summary>
    public static T? InWorld<T>(this UnitRefBase<T>? reference)
        where T : Unit => reference?.Target is { } unit && !unit.isDisappeared() ? unit : null;

    /// <summary>The unit while it is in the world and no corpse, else null.</summary>
    public static T? Living<T>(this UnitRefBase<T>? reference)
        where T : Unit => reference.InWorld() is { } unit && !unit.isCorpse() ? unit : null;
}
