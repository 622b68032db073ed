/*
 * Tracks running matchings in a list and the server's rules in a dictionary keyed by map type.
 * MatchingInfoUpdate finds or starts the matching for a map type and then overwrites its state. A
 * new matching copies its player limit from the rule known at that moment, so rules should arrive
 * before the first update.
 */
using Shared;

namespace ZV;

/// <summary>The matchings that the player is queued for, one for each map type at most, and their rules.</summary>
public sealed class MultiMatchContainer
{
    private readonly List<MultiMatchInfo> _matchingList = [];
    private readonly Dictionary<DesignMapType, MatchRuleInfo> _rules = [];

    /// <summary>The player is on the way into an occupation battle, which a reconnection cannot resume.</summary>
    public static bool OccupyPreEnterProcessing { get; set; }

    /// <summary>
    /// Leaves OldMatchState, MatchMaxCount and the start time alone, so repeated updates do not
    /// restart the wait. Returns the stored object, not a copy.
    /// </summary>
    public MultiMatchInfo MatchingInfoUpdate(
        DesignMapType mapType,
        int mapZParamID,
        MatchState matchState,
        int userCount_A,
        int userCount_B,
        int groupIndex,
        int roomIndex
    )
    {
        var matching = FindMatching(mapType) ?? StartMatching(mapType);
        matching.MapZParamID = mapZParamID;
        matching.MatchState = matchState;
        matching.GroupIndex = groupIndex;
        matching.RoomIndex = roomIndex;
        matching.UserCount_A = userCount_A;
        matching.UserCount_B = userCount_B;
        return matching;
    }

    public void RemoveMatching(DesignMapType mapType) =>
        _matchingList.RemoveAll(matching => matching.MapType == mapType);

    public MultiMatchInfo? FindMatching(DesignMapType mapType) =>
        _matchingList.Find(matching => matching.MapType == mapType);

    public bool HasMatching(DesignMapType mapType) => FindMatching(mapType) is not null;

    public bool HasMatching() => _matchingList.Count > 0;

    /// <summary>
    /// Hands out the live list; calling RemoveMatching or Clear while walking it breaks the
    /// enumeration.
    /// </summary>
    public List<MultiMatchInfo> GetMatchingList() => _matchingList;

    public void UpdateMatchingRule(MatchingRule rule)
    {
        var mapType = (DesignMapType)rule.ModeType;
        // Replaces an earlier rule for the same map type, but a matching already started keeps the
        // limit it copied.
        _rules[mapType] = new(mapType, rule.AllTimeOpen, rule.MaxValue);
    }

    /// <summary>
    /// With a server, a map type without a rule counts as not always open.
    /// </summary>
    public bool IsAllTimeOpen(DesignMapType mapType) =>
        Main.PlayWithoutServer || _rules.GetValueOrDefault(mapType) is { AllTimeOpen: true };

    /// <summary>Forgets the matchings; the rules stay.</summary>
    public void Clear() => _matchingList.Clear();

    private MultiMatchInfo StartMatching(DesignMapType mapType)
    {
        // Only a server sends rules.
        if (!_rules.TryGetValue(mapType, out var rule) && !Main.PlayWithoutServer)
            Logger.error(
                "MultiMatchContainer에 MatchRule정보를 찾을 수 없어서 기본값으로 설정하였다. MapType : {0}",
                mapType
            );

        // Without a rule the limit is 0. The caller, MatchingInfoUpdate, has already checked that
        // the map type has no matching, which keeps it to one each.
        _matchingList.Add(new() { MapType = mapType, MatchMaxCount = rule?.MatchingMaxCount ?? 0 });
        return _matchingList[^1];
    }
}
