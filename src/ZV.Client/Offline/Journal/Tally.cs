namespace ZV.Network;

/// <summary>How often a hero has done each kind of thing, in all and to each target.</summary>
internal sealed class Tally
{
    private readonly Dictionary<(AchievementMission Kind, int Target), int> _counts = [];

    public int Of(AchievementMission kind, int target = 0) => _counts.GetValueOrDefault((kind, target));

    public void Add(AchievementMission kind, int target, int amount)
    {
        _counts[(kind, 0)] = Of(kind) + amount;
        if (target != 0)
            _counts[(kind, target)] = Of(kind, target) + amount;
    }

    public void Clear() => _counts.Clear();
}
