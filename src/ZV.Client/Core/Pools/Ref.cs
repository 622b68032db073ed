using System.Diagnostics.CodeAnalysis;

namespace ZV;

/// <summary>Tells whether a weak reference has a target.</summary>
public static class Ref
{
    public static bool check<T>([NotNullWhen(true)] ReadOnlyWeakRef<T>? reference)
        where T : class => reference is not null && reference.alive();
}
