using System.Diagnostics.CodeAnalysis;

namespace ZV;

/// <summary>The test that comes before every use of a weak reference.</summary>
public static class Ref
{
    public static bool check<T>([NotNullWhen(true)] ReadOnlyWeakRef<T>? reference)
        where T : class => reference is not null && reference.alive();
}
