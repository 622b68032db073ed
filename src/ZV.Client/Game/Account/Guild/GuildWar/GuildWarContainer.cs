using Shared;

namespace ZV;

/// <summary>The state of the guild's occupation war, and that war's ranking.</summary>
public sealed class GuildWarContainer
{
    private const int Unranked = -1;

    private readonly List<GuildOccupyRankData> _guildWarOccupyRankData = [];
    private IntPair? _mySimpleOccupyData = new();

    /// <summary>The occupation battle being played is one between guilds.</summary>
    public bool IsGuildOccupyMode { get; set; }
    public bool IsPracticeGame { get; set; }
    public GuildOccupyData? GuildWarOccupyData { get; private set; }

    public void SetGuildWarOccupyData(GuildOccupyData data)
    {
        GuildWarOccupyData = data;
        IsPracticeGame = data.IsPractice;
    }

    public List<GuildOccupyRankData> GetGuildWarOccupyRankData() => _guildWarOccupyRankData;

    public void SetGuildWarOccupyRankData(List<GuildOccupyRankData> datas) => _guildWarOccupyRankData.Replace(datas);

    /// <summary>The rank and the value of the player's guild; both -1 when it has no rank.</summary>
    public IntPair? GetMyGuildOccupySimpleData() => _mySimpleOccupyData;

    public void SetMyGuildOccupyData(IntPair guildRankAndParam) =>
        _mySimpleOccupyData = guildRankAndParam is { First: 0, Second: 0 }
            ? new() { First = Unranked, Second = Unranked }
            : guildRankAndParam;

    public void Clear()
    {
        GuildWarOccupyData = null;
        _mySimpleOccupyData = null;
        _guildWarOccupyRankData.Clear();
    }

    public void Reset() => Clear();
}
