namespace ZV.UI;

/// <summary>Named guards against repeated clicks while an animation or a request is under way.</summary>
public static class ClickLock
{
    private static readonly HashSet<string> _held = [];

    public static void Lock(string event_name) => _held.Add(event_name);

    public static bool IsLock(string event_name) => _held.Contains(event_name);

    public static void Unlock(string event_name) => _held.Remove(event_name);

    public static void Clear() => _held.Clear();
}
