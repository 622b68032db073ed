/*
 * Keeps the latest guild rankings by battle power, by war points and, for each MVP type, by war
 * MVP points, each beside the player's own entry. The setters store a ranking and the player's
 * entry together, and an entry can also be updated alone. The getters hand out the held lists
 * themselves, so a caller that changes one changes this container.
 */
using Shared;

namespace ZV;

// The guild rankings. The player's own entries are pairs of rank and value.
public sealed partial class RankContainer
{
    private readonly List<GuildRankData> _guildBattlePowerRankData = [];
    private readonly List<GuildWarRankData> _guildWarPointRankData = [];
    private readonly Dictionary<WarMvpType, List<WarMvpData>> _guildWarPointMvpRankData = [];
    private readonly Dictionary<WarMvpType, IntPair> _myGuildWarPointMvpData = [];
    /// <summary>
    /// Starts as an empty pair but becomes null on a reset, so readers must be ready for both.
    /// </summary>
    private IntPair? _myGuildBattlePowerData = new();
    private IntPair? _myGuildWarPointData = new();

    public List<GuildRankData> GetGuidBattlePowerRanking() => _guildBattlePowerRankData;

    public IntPair? GetMyGuildBattlePowerData() => _myGuildBattlePowerData;

    public void SetMyGuildBattlePowerRankData(IntPair? myRankAndParam) => _myGuildBattlePowerData = myRankAndParam;

    public void SetGuilBattlePowerRankData(List<GuildRankData> guildDatas, IntPair? myRankAndParam)
    {
        _guildBattlePowerRankData.Replace(guildDatas);
        SetMyGuildBattlePowerRankData(myRankAndParam);
    }

    /// <summary>
    /// Goes through the normal setter, so the list and the player's entry are reset together.
    /// </summary>
    public void ResetGuildBattlePowerData() => SetGuilBattlePowerRankData([], null);

    public List<GuildWarRankData> GetGuildWarPointRanking() => _guildWarPointRankData;

    public IntPair? GetMyGuildWarPointData() => _myGuildWarPointData;

    public void SetMyGuildWarPointRankData(IntPair? myWarPointRankAndParam) =>
        _myGuildWarPointData = myWarPointRankAndParam;

    public void SetGuilWarPointRankData(List<GuildWarRankData> guildWarPointDatas, IntPair? myWarPointRankAndParam)
    {
        _guildWarPointRankData.Replace(guildWarPointDatas);
        SetMyGuildWarPointRankData(myWarPointRankAndParam);
    }

    public void ResetGuildWarPointRankData() => SetGuilWarPointRankData([], null);

    /// <summary>
    /// Null until a ranking of this MVP type has been stored, and again after a reset, whereas the
    /// other two rankings are never null.
    /// </summary>
    public List<WarMvpData>? GetGuildWarPointMvpRanking(WarMvpType mvpType) =>
        _guildWarPointMvpRankData.GetValueOrDefault(mvpType);

    public IntPair? GetMyGuildWarPointMvpData(WarMvpType mvpType) => _myGuildWarPointMvpData.GetValueOrDefault(mvpType);

    public void SetMyGuildWarPointMvpData(WarMvpType mvpType, IntPair myWarPointMvpRankAndParam) =>
        _myGuildWarPointMvpData[mvpType] = myWarPointMvpRankAndParam;

    public void SetGuilWarPointMvpRankData(
        WarMvpType mvpType,
        List<WarMvpData> guildWarPointMvpRankDatas,
        IntPair myWarPointMvpRankAndParam
    )
    {
        // The first answer for a type stores the caller's own list, so later changes to that list
        // show up here. From the second answer on, TryAdd returns false and the held list is
        // refilled through Replace.
        if (!_guildWarPointMvpRankData.TryAdd(mvpType, guildWarPointMvpRankDatas))
            _guildWarPointMvpRankData[mvpType].Replace(guildWarPointMvpRankDatas);
        SetMyGuildWarPointMvpData(mvpType, myWarPointMvpRankAndParam);
    }

    public void ResetGuildWarPointMvpData()
    {
        _guildWarPointMvpRankData.Clear();
        _myGuildWarPointMvpData.Clear();
    }
}
