/*
 * Holds separate lists for members, invitations, join requests, recommendations and search
 * results, looked up mostly by heroIdx. Invitations and join requests carry a countdown that
 * update runs each frame. An entry that runs out is refused through Logic.Party and put on
 * _removeList, and the next update takes it out of its list and reports the change. The list
 * getters return the live lists, so callers see later changes and must not add or remove entries
 * while walking them.
 */
using Shared;

namespace ZV;

/// <summary>
/// The player's party, the invitations and requests that await an answer, and the party finder's lists.
/// </summary>
public sealed class PartyDataContainer
{
    private const int MaxAwaitingAnswer = 10;

    private readonly List<PartyData> _inviteList = [];
    private readonly List<PartyData> _joinList = [];
    private readonly List<PartyData> _partyMemberList = [];
    private readonly List<PartyData> _recommandHeroList = [];
    private readonly List<PartyData> _recommandPartyList = [];
    private readonly List<PartyData> _findList = [];
    /// <summary>
    /// Entries refused in the last update, waiting to leave their lists at the start of the next
    /// one.
    /// </summary>
    private readonly List<PartyData> _removeList = [];
    private readonly PartyInfoBase _partyInfoBase = new() { AcceptableLevel = 1 };

    /// <summary>Refuses what has waited too long; such entries leave their lists a frame later.</summary>
    public void update(float deltaTime)
    {
        // Comes before the countdown, so that an entry refused in the last frame is gone and is
        // not refused a second time.
        if (_removeList.Count > 0)
        {
            // PartyData has no equality of its own, so Contains matches the very object that
            // expired and spares a newer entry from the same hero. An entry that an answer has
            // already removed is simply not found.
            _inviteList.RemoveAll(_removeList.Contains);
            _joinList.RemoveAll(_removeList.Contains);
            _removeList.Clear();
            Logic.Party.InviteAndJoinListModified();
        }

        RefuseExpired(_inviteList, join: false, deltaTime);
        RefuseExpired(_joinList, join: true, deltaTime);
    }

    public bool IsPartyLeader() => IsPartyLeader(MyHeroData.HIDX);

    /// <summary>
    /// Without a leader in the member list the left side is null, which equals no hero index, so
    /// the answer is false.
    /// </summary>
    public bool IsPartyLeader(long heroIdx) => _partyMemberList.Find(member => member.isLeader)?.heroIdx == heroIdx;

    public bool IsPartyMember() => IsPartyMember(MyHeroData.HIDX);

    public bool IsPartyMember(long heroIdx) => GetMemberData(heroIdx) is not null;

    /// <summary>
    /// Both lists count towards one threshold, so invitations and join requests can reach it
    /// together.
    /// </summary>
    public bool RemainQuickMsg() => _inviteList.Count + _joinList.Count >= SharedConstants.PARTY_ALARM_STACK_COUNT;

    public PartyInfoBase GetPartyInfoBase() => _partyInfoBase;

    public List<PartyData> GetInviteDataList() => _inviteList;

    public PartyData? GetInviteData(long heroIdx) => Find(_inviteList, heroIdx);

    public void AddInviteData(PartyData data) => AddAwaitingAnswer(_inviteList, data);

    public void RemoveInviteData(long heroIdx) => Remove(_inviteList, heroIdx);

    public List<PartyData> GetJoinDataList() => _joinList;

    public PartyData? GetJoinData(long heroIdx) => Find(_joinList, heroIdx);

    public void AddJoinData(PartyData data) => AddAwaitingAnswer(_joinList, data);

    public void RemoveJoinData(long heroIdx) => Remove(_joinList, heroIdx);

    public List<PartyData> GetMemberDataList() => _partyMemberList;

    public PartyData? GetMemberData(long heroIdx) => Find(_partyMemberList, heroIdx);

    public void AddMemberData(PartyData data) => _partyMemberList.Add(data);

    public void RemoveMemberData(long heroIdx) => Remove(_partyMemberList, heroIdx);

    public List<PartyData> GetRecommandHeroListDataList() => _recommandHeroList;

    public PartyData? GetRecommandHeroListData(long heroIdx) => Find(_recommandHeroList, heroIdx);

    public void AddRecommandHeroListData(PartyData data) => _recommandHeroList.Add(data);

    public void RemoveRecommandHeroListData(long heroIdx) => Remove(_recommandHeroList, heroIdx);

    public void ClearRecommandHeroList() => _recommandHeroList.Clear();

    /// <summary>
    /// Clears the mark on each listed hero, so that they can be invited again.
    /// </summary>
    public void RequestingReadyRecommandHeroList() =>
        _recommandHeroList.ForEach(hero => hero.inviteOrJoinRequested = false);

    public List<PartyData> GetRecommandPartyListDataList() => _recommandPartyList;

    public PartyData? GetRecommandPartyListData(int partyId) =>
        _recommandPartyList.Find(party => party.partyIDX == partyId);

    public void AddRecommandPartyListData(PartyData data) => _recommandPartyList.Add(data);

    public void RemoveRecommandPartyListData(int partyId) =>
        _recommandPartyList.RemoveOne(party => party.partyIDX == partyId);

    public void ClearRecommandPartyList() => _recommandPartyList.Clear();

    public void RequestingReadyRecommandPartyList() =>
        _recommandPartyList.ForEach(party => party.inviteOrJoinRequested = false);

    public List<PartyData> GetFindList() => _findList;

    public void AddFindList(PartyData data)
    {
        // Compares objects, not heroes: the same object is not added twice, but two objects for
        // one hero both stay.
        if (!_findList.Contains(data))
            _findList.Add(data);
    }

    public void ClearFindList() => _findList.Clear();

    /// <summary>Forgets members and recommendations; invitations, requests, search results and settings stay.</summary>
    public void Clear()
    {
        _partyMemberList.Clear();
        _recommandHeroList.Clear();
        _recommandPartyList.Clear();
    }

    /// <summary>
    /// Makes room by dropping the oldest entry at index 0. With ten waiting, an eleventh pushes out
    /// the first and the count stays at ten.
    /// </summary>
    private static void AddAwaitingAnswer(List<PartyData> awaiting, PartyData data)
    {
        if (awaiting.Count >= MaxAwaitingAnswer)
            awaiting.RemoveAt(0);
        awaiting.Add(data);
    }

    /// <summary>
    /// Returns the earliest entry for the hero, or null. The add methods do not check for
    /// duplicates, so a list may hold more than one.
    /// </summary>
    private static PartyData? Find(List<PartyData> list, long heroIdx)
    {
        foreach (var entry in list)
        {
            if (entry.heroIdx == heroIdx)
                return entry;
        }
        return null;
    }

    private static void Remove(List<PartyData> list, long heroIdx) => list.RemoveOne(entry => entry.heroIdx == heroIdx);

    /// <summary>
    /// Works in two passes: count down and collect the expired entries, then send their refusals.
    /// The join flag tells the request which kind of entry it answers.
    /// </summary>
    private void RefuseExpired(List<PartyData> awaiting, bool join, float elapsed)
    {
        // The invitation pass may already have put entries on the shared _removeList. If two
        // invitations expired, the join pass starts at index 2 and does not refuse those two
        // again.
        var first = _removeList.Count;
        foreach (var entry in awaiting)
        {
            entry.remainMilliSecTime -= elapsed;
            // An entry the player has acted on is not refused when its time runs out; it stays
            // until it is removed by hero or pushed out by newer entries.
            if (entry.remainMilliSecTime <= 0f && !entry.inviteOrJoinRequested)
                _removeList.Add(entry);
        }

        // An answer may come at once and change the list, so the refusals go out after the walk.
        for (var i = first; i < _removeList.Count; i++)
            Logic.Party.RequestRefuseToParty(join, _removeList[i].heroIdx, 0, null);
    }
}
