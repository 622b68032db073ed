/*
 * Stores ranking answers until they are replaced or cleared, and works out when ranked contents
 * are locked around a reset. Realm, challenge tower and death-match rankings are built up by
 * adding entries, so their lists must be cleared before a fresh ranking is added. Normal rankings
 * are kept by rank type and replaced whole, together with the player's own place. Reset only ends
 * a pending page request, while Clear also empties the guild rankings in the other half of the
 * class.
 */
using Shared;

namespace ZV;

/// <summary>
/// The last answer for every ranking that the player has looked at, and when the ranked contents close.
/// </summary>
public sealed partial class RankContainer
{
    public const int DeathmatchRankPageDataCount = 25;
    public const int DeathmatchRankPageCountMax = 12;
    private const int MaxAllianceRanks = 100;

    private readonly List<ResetData> _resetDataList = [];
    private readonly List<AllianceRankData> _allianceRankList = [];
    private readonly List<TOCRankData> _challengeTowerRankList = [];
    private readonly List<DeathMatchRankData> _deathmatchRankList = [];
    private readonly Dictionary<int, List<ViewRankData>> _normalRankDatas = [];
    private readonly Dictionary<int, myRankData> _myNormalRankDatas = [];
    private TOCData? _myChallengeTowerRankData;
    private DeathMatchData? _deathMatchRecord;

    /// <summary>The player has reached a new ranker class that the realm window has yet to announce.</summary>
    public bool IsShowAlliancePeerageTitle { get; set; }

    /// <summary>A page of the death-match ranking has been asked for.</summary>
    public bool IsRankItemUpdating { get; set; }
    public AllianceRankData? MyAllianceRankData { get; set; }
    public int AllianceTotalRanker { get; set; }
    public int MyRankRewardIndex { get; set; }

    /// <summary>
    /// Null until a remaining time has been stored for this content.
    /// </summary>
    public ResetData? GetResetData(ClosingContentsType ClosingContentsType) =>
        _resetDataList.Find(data => data.ContentsType == ClosingContentsType);

    /// <summary>
    /// Keeps one entry for each content: a second call updates the entry it finds, so references
    /// handed out earlier see the new time.
    /// </summary>
    public ResetData AddOrUpdateResetData(ClosingContentsType ClosingContentsType, int remainTime)
    {
        var data = _resetDataList.GetOrAdd(
            held => held.ContentsType == ClosingContentsType,
            () => new() { ContentsType = ClosingContentsType }
        );
        data.RemainTime = remainTime;
        // Must be stamped together with RemainTime, because the remaining seconds mean nothing
        // without the moment they were counted from.
        data.ReceivedDataTime = Time.UtcNow;
        return data;
    }

    /// <summary>
    /// Whether a content is locked around its reset; gives the seconds until the lock starts, or until it ends.
    /// </summary>
    public bool IsResetTime(
        float remainTime,
        float totalTime,
        float before_lockTime,
        float after_lockTime,
        out float remain_startTime,
        out float remain_closeTime
    )
    {
        // Times count down to the reset. With a total of 1000, a lock of 60 before and 30 after,
        // unlocksAt is 970. At 50 left it is locked for 50 + 30 = 80 more seconds; at 990 left,
        // just after a reset, for 20 more. At 500 left it is open and locks in 440. At exactly 60
        // or 970 it is open, since both comparisons are strict.
        var unlocksAt = totalTime - after_lockTime;
        (var locked, remain_startTime, remain_closeTime) =
            remainTime < before_lockTime ? (true, 0f, remainTime + after_lockTime)
            : remainTime > unlocksAt ? (true, 0f, remainTime - unlocksAt)
            : (false, remainTime - before_lockTime, 0f);
        return locked;
    }

    public void SetMyAllianceRankData(AllianceRankData data, int totalRanker) =>
        (MyAllianceRankData, AllianceTotalRanker) = (data, totalRanker);

    public List<AllianceRankData> GetAllianceRankList() => _allianceRankList;

    public void ClearAllianceRankList() => _allianceRankList.Clear();

    public void AddAllianceRankData(AllianceRankData data)
    {
        // The entry after the hundredth is logged and dropped, so the list keeps the first 100
        // that were added.
        if (_allianceRankList.Count < MaxAllianceRanks)
            _allianceRankList.Add(data);
        else
            Logger.error("일일누적랭킹은 100개를 넘을 수 없다.");
    }

    /// <summary>
    /// Replaces the earlier answer for this rank type and keeps the list passed in, not a copy.
    /// Both dictionaries are written together so that the player's place matches the list.
    /// </summary>
    public void SetRequstedRankDatas(int rankType, List<ViewRankData> data, int myRank, long myValue)
    {
        _normalRankDatas[rankType] = data;
        _myNormalRankDatas[rankType] = new(myRank, myValue);
    }

    public List<ViewRankData>? GetRequstedRankDatas(int rankType) => _normalRankDatas.GetValueOrDefault(rankType);

    public myRankData? GetMyCurrentRank(int rankType) => _myNormalRankDatas.GetValueOrDefault(rankType);

    public void SetMyRankRewardIndex(int rankRewardIdx) => MyRankRewardIndex = rankRewardIdx;

    public List<TOCRankData> GetChallengeTowerRankList() => _challengeTowerRankList;

    public void ClearChallengeTowerRankList() => _challengeTowerRankList.Clear();

    public void AddChallengeTowerRankData(TOCRankData rankData) => _challengeTowerRankList.Add(rankData);

    public void SetMyChallengeTowerData(TOCData data) => _myChallengeTowerRankData = data;

    public TOCData? GetMyChallengeTowerRankData() => _myChallengeTowerRankData;

    public void SetMyDeathMatchRecord(DeathMatchData record) => _deathMatchRecord = record;

    public DeathMatchData? GetMyDeathMatchRecordData() => _deathMatchRecord;

    public List<DeathMatchRankData> GetDeathmatchRankingList() => _deathmatchRankList;

    public void AddDeathmatchRankInfo(DeathMatchRankData rankInfo) => _deathmatchRankList.Add(rankInfo);

    /// <summary>
    /// Appends a page after those already held, without looking for repeats, so a page that is
    /// added twice appears twice.
    /// </summary>
    public void AddDeathmatchRankInfo(List<DeathMatchRankData> rankInfoList) =>
        _deathmatchRankList.AddRange(rankInfoList);

    public void ResetDeathmatchRankList() => _deathmatchRankList.Clear();

    public int GetPageDataCount() => DeathmatchRankPageDataCount;

    public int GetRankListCount() => _deathmatchRankList.Count;

    /// <summary>
    /// True while fewer than 25 entries are held: 24 gives true, 25 gives false.
    /// </summary>
    public bool IsFirstPage() => GetRankListCount() < DeathmatchRankPageDataCount;

    /// <summary>
    /// Full at 25 × 12 = 300 entries. Nothing stops further additions, so callers have to check
    /// this themselves.
    /// </summary>
    public bool IsRankItemFull() => GetRankListCount() >= DeathmatchRankPageDataCount * DeathmatchRankPageCountMax;

    /// <summary>Nothing here counts down: times are kept with the moment they arrived.</summary>
    public void update(float elapsed_time) { }

    /// <summary>
    /// Leaves the rankings in place; only the mark of a pending page request is taken back.
    /// </summary>
    public void Reset() => IsRankItemUpdating = false;

    public void Clear()
    {
        _resetDataList.Clear();
        _normalRankDatas.Clear();
        _myNormalRankDatas.Clear();
        ClearAllianceRankList();
        ClearChallengeTowerRankList();
        ResetDeathmatchRankList();
        ResetGuildBattlePowerData();
        ResetGuildWarPointRankData();
        ResetGuildWarPointMvpData();
        MyAllianceRankData = null;
        _myChallengeTowerRankData = null;
        _deathMatchRecord = null;
    }

    /// <summary>
    /// A ranked content closes <see cref="RemainTime"/> seconds after <see cref="ReceivedDataTime"/> (UTC).
    /// </summary>
    public sealed class ResetData
    {
        public ClosingContentsType ContentsType;
        /// <summary>
        /// Seconds left at the time of receipt, not now. If 600 arrived a minute ago, 540 are left.
        /// </summary>
        public int RemainTime;
        public DateTime ReceivedDataTime;
    }

    /// <summary>The player's place in a ranking, and the value that earned it.</summary>
    public sealed record myRankData(int rank, long param);
}
