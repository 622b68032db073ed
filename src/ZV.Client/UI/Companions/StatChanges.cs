namespace ZV.UI;

/// <summary>The stats that a step adds, and those that it raises with their values before and after.</summary>
public sealed class StatChanges(Dictionary<_ID_StatInfo, int> current, Dictionary<_ID_StatInfo, int> next)
{
    public Dictionary<_ID_StatInfo, int> Added { get; } = new(next.Where(stat => !current.ContainsKey(stat.Key)));
    public Dictionary<_ID_StatInfo, int> Before { get; } = new(current.Where(stat => next.ContainsKey(stat.Key)));
    public Dictionary<_ID_StatInfo, int> After { get; } = new(next.Where(stat => current.ContainsKey(stat.Key)));
}
