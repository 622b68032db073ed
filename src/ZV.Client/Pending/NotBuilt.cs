using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace ZV;

/// <summary>The body of a member that is declared for its callers but not written yet.</summary>
public static class NotBuilt
{
    private static readonly ConcurrentDictionary<(string File, string Member), bool> _reached = new();

    /// <summary>The unwritten members that this run has called.</summary>
    public static IEnumerable<string> Reached =>
        _reached.Keys.Select(key => $"{Path.GetFileNameWithoutExtension(key.File)}.{key.Member}").Order();

    public static void Call([CallerFilePath] string file = "", [CallerMemberName] string member = "") =>
        _reached.TryAdd((file, member), true);

    public static T Value<T>([CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        Call(file, member);
        return default!;
    }
}
