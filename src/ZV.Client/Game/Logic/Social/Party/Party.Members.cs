using Shared;
using ZV.UI;

namespace ZV.Logic;

// Merges the server's member lists, and tells the player who came and went.
public static partial class Party
{
    private const int SmallestParty = 2;

    private static Action? _callbackRequestGetPartyInfo;

    // The last update is kept, and merged again when a map has loaded.
    private static PartyUpdateType _recvUpdateReason;
    private static List<PartyMemberData> _recvUpdatedMemberDataList = [];
    private static int _recvPartyUIDX;

    public static void RequestGetPartyInfo(Action? callback)
    {
        // An update that arrives during a map load asks too, and must not make the load lose its turn.
        _callbackRequestGetPartyInfo = callback ?? _callbackRequestGetPartyInfo;
        Prompts.BeginWait();
        Server.ReqGetPartyInfo();
    }

    public static void ReceiveGetPartyInfo(
        Error_Party error_result,
        List<PartyMemberData> party_member_datas,
        int partyUIDX,
        PartyInfoBase partyInfoBase
    )
    {
        Prompts.EndWait();
        AdoptSettings(partyInfoBase);
        Received_UpdatePartyMemberDatas(PartyUpdateType.Enter, party_member_datas, partyUIDX, true);
        OneShot.Run(ref _callbackRequestGetPartyInfo);
    }

    public static void Received_UpdatePartyMemberDatas(
        PartyUpdateType updateReason,
        List<PartyMemberData> updatedMemberDataList,
        int partyUIDX,
        bool refreshUI = true
    )
    {
        _recvUpdateReason = updateReason;
        _recvUpdatedMemberDataList = updatedMemberDataList;
        _recvPartyUIDX = partyUIDX;
        if (updateReason == PartyUpdateType.Join && Members.Count == 0)
            RequestGetPartyInfo(null);
        if (refreshUI)
            RefreshMemberUI(true);
        if (updateReason is PartyUpdateType.TimeOver or PartyUpdateType.Expel)
            ReofferRecommendations();

        CallbackPartyMemberChanged?.Invoke(updateReason);
        MemberRefreshCallback?.Invoke();
        ChatManager.Instance?.UpdateParty();
    }

    public static void RefreshMemberUI(bool updateMiniMap)
    {
        var change = Merge();
        if (WorldScreen.Main is null)
            return;

        // Refreshed even when it is not the top window, as the party's settings open over it.
        WorldScreen.IfOpen<WinPartyFind>()?.Refresh();
        WorldScreen.Portrait?.UpdatePartyDisplay(MyPartyEntry);
        RebuildPortraits();
        // A load forgets the party and asks for it again, by which nobody joins.
        if (_recvUpdateReason != PartyUpdateType.Enter || World.Instance.LoadCompleted)
            Announce(change);
        foreach (
            var member in change
                .Kept.Concat(change.Left)
                .Concat(change.Expelled)
                .Concat(change.Joined)
                .Where(member => !IsMyHero(member.heroIdx))
        )
            _UpdateNameLabelColor(member.heroIdx);
        if (updateMiniMap && World.Instance.LoadCompleted)
            RedrawMapMarks();
        if (WorldScreen.Widget<WigLeftTopField>() is not null)
            DropWhatNoLongerApplies();
        _invitations.ShowWaiting();
        _joinRequests.ShowWaiting();
        WorldScreen.Widget<WigMainHelper>()?.Reposition(true);
    }

    private static MemberChange Merge()
    {
        var change = new MemberChange();
        foreach (var record in _recvUpdatedMemberDataList)
        {
            if (Me.PartyDataContainer.GetMemberData(record.HeroZoneData.HIDX) is { } member)
            {
                Adopt(member, record);
                change.Kept.Add(member);
                continue;
            }

            change.Joined.Add(_PartyMemberDataToPartyData(record, _recvPartyUIDX));
            Me.PartyDataContainer.RemoveRecommandHeroListData(record.HeroZoneData.HIDX);
            Me.PartyDataContainer.RemoveRecommandPartyListData(_recvPartyUIDX);
        }

        // Other updates may name only the members that they concern.
        foreach (var missing in Members.Except(change.Kept))
        {
            if (missing.isLeader || _recvUpdateReason is PartyUpdateType.Leave or PartyUpdateType.LeaveAll)
                change.Left.Add(missing);
            else if (_recvUpdateReason is PartyUpdateType.Expel or PartyUpdateType.TimeOver)
                change.Expelled.Add(missing);
        }
        Members.RemoveAll(member => change.Left.Contains(member) || change.Expelled.Contains(member));
        Members.AddRange(change.Joined);

        if (Members.Count < SmallestParty)
        {
            change.Left.AddRange(Members);
            change.EndedUnasked = !_leaveParty;
        }
        if (Members.Count < SmallestParty || MyPartyEntry is null)
        {
            Members.Clear();
            change.Joined.Clear();
            _leaveParty = false;
        }
        change.Left.ForEach(member => member.isLeader = false);
        return change;
    }

    private static void Announce(MemberChange change)
    {
        static bool IsMe(PartyData member) => IsMyHero(member.heroIdx);

        if (
            _recvUpdateReason == PartyUpdateType.TurnOverOwner
            && change.Kept.Find(member => member.isLeader) is { } promoted
        )
            Prompts.Tell(
                IsMe(promoted) ? T_SYSTEM_MESSAGE_PARTY_LEADER_IS_YOU : T_SYSTEM_MESSAGE_PARTY_LEADER_IS_HERO,
                promoted.heroName
            );

        var tellOfOthers =
            _recvUpdateReason == PartyUpdateType.Leave && (change.EndedUnasked || !change.Left.Exists(IsMe));
        foreach (var member in change.Left.Where(member => IsMe(member) ? !change.EndedUnasked : tellOfOthers))
            Prompts.Tell(
                IsMe(member) ? T_SYSTEM_MESSAGE_PARTY_LEAVE : T_SYSTEM_MESSAGE_PARTY_LEAVE_HERO,
                member.heroName
            );

        foreach (var member in change.Expelled)
            Prompts.Tell(
                IsMe(member) ? T_SYSTEM_MESSAGE_PARTY_KICKED : T_SYSTEM_MESSAGE_PARTY_KICKED_HERO,
                member.heroName
            );

        if (change.Joined.Exists(IsMe) && Members.Find(member => member.isLeader) is { } leader && !IsMe(leader))
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_PARTY_HERO_JOINED_TO_PARTY, leader.heroName);
            Me.PartyDataContainer.RemoveInviteData(_requestedHeroIdx);
        }
        else
        {
            change.Joined.ForEach(member => Prompts.Tell(T_SYSTEM_MESSAGE_PARTY_HERO_JOINED, member.heroName));
        }
    }

    private static void DropWhatNoLongerApplies()
    {
        if (!Me.PartyDataContainer.IsPartyLeader())
            WorldScreen.CloseWindow(WinID.PartySetting);
        if (MyPartyEntry is null)
        {
            AllCancelJoinRequest();
            _joinRequests.Entries.Clear();
            AdoptSettings(new() { AcceptableLevel = 1, EnableApply = 1 });
            return;
        }

        AllCancelInviteRequest();
        _invitations.Entries.Clear();
        if (!Me.PartyDataContainer.IsPartyLeader())
            AllCancelJoinRequest();
    }

    private sealed class MemberChange
    {
        public List<PartyData> Kept { get; } = [];
        public List<PartyData> Joined { get; } = [];
        public List<PartyData> Left { get; } = [];
        public List<PartyData> Expelled { get; } = [];

        /// <summary>Too few are left for a party, and not because the player asked to leave.</summary>
        public bool EndedUnasked { get; set; }
    }
}
