/*
 * Keeps one list of heroes per FriendState and moves, sorts and ages their entries. Init has to
 * create the lists first; until then, and after Clear, updates are ignored and lookups find
 * nothing. FriendInfoUpdate creates or refreshes an entry, and ConnectDataUpdate then adds the
 * play time and zone to an entry that exists. Searches without a state try the lists in enum order
 * and stop at the first that holds the hero.
 */
using Shared;
using ZV.UI;

namespace ZV;

/// <summary>The player's friends, recommendations, requests and search results, and who has blocked whom.</summary>
public sealed partial class FriendContainer
{
    private const string AwayColor = "BFAB7B";

    private readonly Dictionary<FriendState, List<FriendInfo>> _allFriendInfo = [];
    private WholeSeconds _seconds;
    private bool _initRecommendData;
    private bool _lastPlaySortByUpward = true;

    public int TodayDeleteCount { get; set; }

    /// <summary>False for the first reader, who is then to request the recommendations.</summary>
    public bool InitRecommendData
    {
        // Reading has a side effect: the first read sets the flag, and only Init lowers it. Read
        // it just where the request would be sent.
        get
        {
            var wasRequested = _initRecommendData;
            _initRecommendData = true;
            return wasRequested;
        }
    }

    public void Init()
    {
        // Max gets no list, so lookups and deletions with it quietly do nothing.
        for (var state = FriendState.Friend; state < FriendState.Max; state++)
            _allFriendInfo[state] = [];
        _initRecommendData = false;
        TodayDeleteCount = 0;
    }

    public void Clear()
    {
        // Emptying the lists before dropping them also empties them for callers that still hold
        // one from GetFriendInfoList.
        foreach (var list in _allFriendInfo.Values)
            list.Clear();
        _allFriendInfo.Clear();
    }

    public void Reset()
    {
        Clear();
        Init();
    }

    public void Update(float elapsed_time)
    {
        UpdateBlockTimers(elapsed_time);

        // Block waits use the raw elapsed time, but the friend-point waits drop only by whole
        // seconds.
        var seconds = _seconds.After(elapsed_time);
        if (seconds < 1)
            return;

        foreach (var list in _allFriendInfo.Values)
        {
            // Stops at 0: a wait of 5 after 7 seconds gives 0, not -2.
            foreach (var friend in list)
                friend.SendFriendPointRemainTime = Math.Max(friend.SendFriendPointRemainTime - seconds, 0);
        }
    }

    public List<FriendInfo>? GetFriendInfoList(FriendState state) => _allFriendInfo.GetValueOrDefault(state);

    public void ResetFriendData(FriendState state) => GetFriendInfoList(state)?.Clear();

    public void ClearSearchResult() => ResetFriendData(FriendState.Search);

    public void FriendInfoUpdate(FriendState state, List<FriendData> records) =>
        records.ForEach(record => FriendInfoUpdate(state, record));

    public void FriendInfoUpdate(FriendState state, FriendData record)
    {
        if (GetFriendInfoList(state) is not { } list)
            return;

        var hero = record.HeroDisplayData;
        if (hero.HIDX <= 0)
        {
            Logger.error("친구 데이터 업데이트 중 HeroIdx : {0} 인 업데이트가 들어왔다.", hero.HIDX);
            return;
        }

        // Reuses the hero's entry, so its play time and zone survive. A new entry has LastPlayTime
        // 0, which reads as playing, until ConnectDataUpdate sets it.
        var friend = list.GetOrAdd(held => held.HeroIdx == hero.HIDX, () => new() { HeroIdx = hero.HIDX });
        friend.HeroZParamID = hero.HeroZParamID;
        friend.Level = hero.HeroLevel;
        friend.Name = hero.HeroName;
        friend.SecondClassID = hero.SecondClassID;
        friend.SendFriendPointRemainTime = record.SendFriendPointRemainTime;
        friend.IsReceiveAbleFriendPoint = record.IsReceiveAbleFriendPoint;
    }

    public void ConnectDataUpdate(FriendState state, List<HeroConnectData> records) =>
        records.ForEach(record => ConnectDataUpdate(state, record));

    public void ConnectDataUpdate(FriendState state, HeroConnectData record)
    {
        if (GetFriendInfo(state, record.HIDX) is not { } friend)
            return;

        friend.Name = record.HeroName;
        friend.LastPlayTime = record.LastPlayUnixTime;
        friend.ZoneZParamID = record.ZoneZParamID;
    }

    public FriendInfo? GetFriendInfo(FriendState state, long heroIdx) =>
        GetFriendInfoList(state)?.Find(friend => friend.HeroIdx == heroIdx);

    public FriendInfo? GetFriendInfoByIndex(long heroIdx) => GetFriendInfo(GetFriendStateByIndex(heroIdx), heroIdx);

    public bool IsFriend(long heroIdx) => GetFriendInfo(FriendState.Friend, heroIdx) is not null;

    /// <summary>
    /// Gives the first list in enum order: a hero in both Request and Search counts as Request. Max
    /// means that no list has the hero.
    /// </summary>
    public FriendState GetFriendStateByIndex(long heroIdx)
    {
        var state = FriendState.Friend;
        while (state < FriendState.Max && GetFriendInfo(state, heroIdx) is null)
            state++;
        return state;
    }

    public void ChangeFriendState(FriendState before, FriendState after, long target_heroIdx)
    {
        if (GetFriendInfo(before, target_heroIdx) is not { } friend)
            return;

        // The entry was fetched before this removal, so the same object moves with its data. If
        // the target state has no list, the hero is simply removed.
        DeleteFriendInfo(before, target_heroIdx);
        GetFriendInfoList(after)?.Add(friend);
    }

    public void DeleteFriendInfo(long heroIdx) => DeleteFriendInfo(GetFriendStateByIndex(heroIdx), heroIdx);

    public void DeleteFriendInfo(FriendState state, long heroIdx) =>
        GetFriendInfoList(state)?.RemoveOne(friend => friend.HeroIdx == heroIdx);

    /// <summary>Puts first the names that have the most letters in the same place as the word.</summary>
    public void SortBySimilarWord(FriendState state, string word) =>
        GetFriendInfoList(state)
            ?.SortByDescending(friend => friend.Name.Zip(word).Count(pair => pair.First == pair.Second));

    /// <summary>
    /// Flips the direction and returns the new one; the lists keep their order until SortByLastPlay
    /// runs.
    /// </summary>
    public bool ChangeLastPlaySort() => _lastPlaySortByUpward = !_lastPlaySortByUpward;

    public void SortByLastPlay(FriendState state)
    {
        // Zero means playing now, so it is raised to the largest value to rank as most recent.
        // Times 500, 0 and 900 sort upward as 0, 900, 500, and otherwise as 500, 900, 0.
        static int Recency(FriendInfo friend) => friend.LastPlayTime == 0 ? int.MaxValue : friend.LastPlayTime;

        if (_lastPlaySortByUpward)
            GetFriendInfoList(state)?.SortByDescending(Recency);
        else
            GetFriendInfoList(state)?.SortBy(Recency);
    }

    public int GetLastPlayTime(long heroIdx) => GetFriendInfoByIndex(heroIdx)?.LastPlayTime ?? 0;

    public string LastPlayTimeToString(int lastPlayTime)
    {
        if (lastPlayTime == 0)
            return T_FRIEND_PLAYING_NOW.Text();

        var away = Utility.TimeSince(lastPlayTime);
        // Less than a minute is shown as 1 minute, so 30 seconds never appears as zero.
        var time =
            away.TotalMinutes < 1 ? "1" + T_COMMON_MINUTE.Text() : Utility.GetRemainTime_Short(away.TotalSeconds);
        return $"{time} {T_TEXT_FRIEND_TIME_PREVIOUS.Text()}".Tinted(AwayColor);
    }

    public bool IsFullFriend()
    {
        // The limit is read from the player's holdings, and reaching it already counts as full: 50
        // friends of 50.
        if (GetFriendInfoList(FriendState.Friend) is { } friends)
            return friends.Count >= Holdings.Of(CurrencyType.FriendMember);

        Logger.error("친구 컨테이너에 친구가 최대치인지 검사 하려고 했는데 딕셔너리에 FriendState가 없다.");
        return false;
    }
}
