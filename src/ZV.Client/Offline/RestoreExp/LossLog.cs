using Shared;

namespace ZV.Network;

/// <summary>
/// The experience beyond the top level that a hero's deaths have cost, for as long as it can be bought back.
/// </summary>
internal sealed class LossLog
{
    private static readonly TimeSpan _timeToRestore = TimeSpan.FromDays(1);

    private readonly List<(RestoreBeyondExpData Loss, DateTime End)> _losses = [];
    private long _lastIndex;

    public void Add(int beyondLevel, Unit killer)
    {
        var hero = killer as Hero;
        _losses.Add(
            (
                new()
                {
                    tableIndex = ++_lastIndex,
                    restoreBeyondLevel = beyondLevel,
                    killHeroIDX = hero?.HeroIdx ?? 0,
                    killHeroZParamID = hero?.ZParamID ?? 0,
                    killHeroName = hero?.Name ?? "",
                    monsterZParamID = (killer as Monster)?.getMonsterData().ID ?? 0,
                },
                Time.UtcNow + _timeToRestore
            )
        );
    }

    /// <summary>The earliest first, each with the seconds that it has left.</summary>
    public List<RestoreBeyondExpData> List()
    {
        _losses.RemoveAll(entry => entry.End <= Time.UtcNow);
        foreach (var (loss, end) in _losses)
            loss.restoreRemainTime = Clock.SecondsUntil(end);
        return _losses.ConvertAll(entry => entry.Loss);
    }

    public void Remove(RestoreBeyondExpData loss) => _losses.RemoveAll(entry => entry.Loss == loss);
}
