using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

// Inviting and asking to join, and answering either. "join" tells a request to join from an invitation.
public static partial class Party
{
    private const byte RefusedByPlayer = 0;
    private const byte RefusedByOption = 1;

    private static Action? _callbackRequestInviteParty;
    private static Action? _callbackRefuse;

    private static bool IsFull => Members.Count >= ShareConstants.MAX_PARTY_MEMBER;
    private static bool InEliteDungeon => ModeType == GameMode.Type.Dungeon_Elite;

    public static void RequestInviteToParty(long target_hero_idx, Action? callbackInviteToParty)
    {
        if (MyPartyEntry is not null && !Me.PartyDataContainer.IsPartyLeader())
        {
            Prompts.Notice(T_SYSTEM_MESSAGE_PARTY_DONT_INVITE_TITLE, T_SYSTEM_MESSAGE_PARTY_INVITE_ONLY_LEADER);
        }
        else if (IsFull)
        {
            Prompts.Notice(T_SYSTEM_MESSAGE_PARTY_DONT_INVITE_TITLE, T_SYSTEM_MESSAGE_PARTY_DONT_MORE_INVITE);
        }
        else if (InEliteDungeon)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_PARTY_DONT_INVITE_IN_DUN);
        }
        else if (
            !Friend.RefusesBlocked(
                target_hero_idx,
                T_MB_MESSAGE_FRIEND_BLOCK_PARTY_INVITE,
                T_MB_MESSAGE_FRIEND_BLOCK_PARTY_INVITE2
            )
        )
        {
            (_requestedHeroIdx, _callbackRequestInviteParty) = (target_hero_idx, callbackInviteToParty);
            Prompts.BeginWait();
            Server.ReqInviteToParty(target_hero_idx);
        }
    }

    public static void ReceiveInviteToParty(Error_Party party_sys_msg, int joinable_part_idx)
    {
        Prompts.EndWait();
        if (!CheckAnswer(party_sys_msg))
            return;

        Me.PartyDataContainer.GetRecommandHeroListData(_requestedHeroIdx)?.inviteOrJoinRequested = true;
        Me.PartyDataContainer.GetFindList()
            .Find(hero => hero.heroIdx == _requestedHeroIdx)
            ?.inviteOrJoinRequested = true;
        FinderOnTop?.UpdateAllCellData();
        _callbackRequestInviteParty?.Invoke();
    }

    public static void RequestJoinToParty(int party_idx, long party_leader_hero_idx)
    {
        if (MyPartyEntry is not null)
            Prompts.Notice(T_SYSTEM_MESSAGE_PARTY_DONT_JOIN_TITLE, T_SYSTEM_MESSAGE_PARTY_DONT_JOIN_ALREADY_MEMBER);
        else if (InEliteDungeon)
            Prompts.Tell(T_SYSTEM_MESSAGE_PARTY_DONT_INVITE_IN_DUN);
        else if (
            Me.MultiMatchContainer.HasMatching(DesignMapType.MT_EliteDungeon)
            || Me.MultiMatchContainer.HasMatching(DesignMapType.MT_EventEliteDungeon)
        )
            Prompts.Ask(T_MB_TITLE_PARTY_MATCHING_CANCEL, T_MB_MESSAGE_ASK_MATCHING_CANCEL_AND_JOIN, Send);
        else if (
            !Friend.RefusesBlocked(
                party_leader_hero_idx,
                T_MB_MESSAGE_FRIEND_BLOCK_PARTY_JOIN,
                T_MB_MESSAGE_FRIEND_BLOCK_PARTY_JOIN2
            )
        )
            Send();

        void Send()
        {
            _requestedPartyId = party_idx;
            Prompts.BeginWait();
            Server.ReqJoinToParty(party_idx);
        }
    }

    public static void ReceiveJoinToParty(Error_Party party_sys_msg)
    {
        Prompts.EndWait();
        if (party_sys_msg == Error_Party.BlockedHero)
        {
            Prompts.Notice(T_MB_FRIEND_TITLE_BLOCK2, T_MB_MESSAGE_FRIEND_BLOCK_PARTY_JOIN2);
        }
        else if (CheckAnswer(party_sys_msg))
        {
            Me.PartyDataContainer.GetRecommandPartyListData(_requestedPartyId)?.inviteOrJoinRequested = true;
            Me.PartyDataContainer.GetFindList()
                .Find(party => party.partyIDX == _requestedPartyId)
                ?.inviteOrJoinRequested = true;
            Finder?.UpdateAllCellData();
        }
    }

    public static void RequestRefuseToParty(bool join, long target_hero_idx, byte receiveType, Action? callback)
    {
        if (receiveType != RefusedByOption)
        {
            if (InboxOf(join).Find(target_hero_idx) is not { } entry)
                return;

            entry.inviteOrJoinRequested = true;
            _requestedHeroIdx = target_hero_idx;
            _callbackRefuse = callback ?? _callbackRefuse;
        }
        Prompts.BeginWait();
        Server.ReqRefuseToParty(join, target_hero_idx, receiveType);
    }

    public static void RequestRefuseToAll(bool join, Action? callback = null) =>
        RefuseFirst(join, () => RequestRefuseToAll(join));

    public static void AllCancelInviteRequest() => CancelAll(_invitations);

    public static void AllCancelJoinRequest() => CancelAll(_joinRequests);

    public static void ReceiveRefuseToParty(Error_Party error_result, bool join, byte receiveType)
    {
        // A chain that broke must not resume at some later refusal: it may end in leaving the party.
        var next = receiveType == RefusedByOption ? null : Slots.TryTake(ref _callbackRefuse);
        Prompts.EndWait();
        // An applicant who has gone since holds up nobody who wants to leave.
        var isGone = next is not null && error_result is Error_Party.NotOnlinePlayer or Error_Party.NotExistPlayer;
        var isRefused = isGone || CheckAnswer(error_result);
        if (receiveType == RefusedByOption)
            return;

        // Used up whatever the result: whoever can't be refused is gone, and would stay on the list for good.
        InboxOf(join).RemoveAnswered();
        InviteAndJoinListModified();
        _requestedHeroIdx = 0;
        if (isRefused)
            next?.Invoke();
    }

    public static void Receive_SendRefuseToParty(bool join, byte receiveType, string targetName)
    {
        if (!join && receiveType == RefusedByOption)
            _showMessageBox(Error_Party.OffReceiveContents);
        // Of two heroes who invited each other, one invitation is left over.
        else if (join || !Members.Exists(member => member.heroName == targetName))
            Prompts.Tell(join ? T_SYSTEM_MESSAGE_PARTY_REFUSE_JOIN : T_SYSTEM_MESSAGE_PARTY_REFUSE_INVITE, targetName);
    }

    public static void RequestAcceptToParty(bool join, long target_hero_idx)
    {
        var inbox = InboxOf(join);
        if (AcceptRefusalTexts(join) is var (title, text))
        {
            Prompts.Notice(title, text);
            CancelAll(inbox);
        }
        else if (inbox.Find(target_hero_idx) is { } entry)
        {
            entry.inviteOrJoinRequested = true;
            _requestedHeroIdx = target_hero_idx;
            Prompts.BeginWait();
            Server.ReqAcceptToParty(join, target_hero_idx);
        }
        else
        {
            inbox.DeleteCard();
        }
    }

    public static void ReceiveAcceptToParty(Error_Party error_result, bool join, bool bChannelMove)
    {
        // The entry is used up whatever the result.
        Prompts.EndWait();
        CheckAnswer(error_result);
        InboxOf(join).RemoveAnswered();
        InboxOf(join).DeleteCard();
        InboxOf(join).ShowWaiting();
        InviteAndJoinListModified();
        MultiRaid.LeaderIdxAtCreated = _requestedHeroIdx;
        _requestedHeroIdx = 0;
        if (bChannelMove)
            Prompts.Tell(T_SYSTEM_MESSAGE_CHANGECHANNEL_TOLEADER);
    }

    private static (_ID_TextTable Title, _ID_TextTable Text)? AcceptRefusalTexts(bool join) =>
        join switch
        {
            false when MyPartyEntry is not null => (
                T_SYSTEM_MESSAGE_PARTY_DONT_JOIN_TITLE,
                T_SYSTEM_MESSAGE_PARTY_DONT_JOIN_ALREADY_MEMBER
            ),
            false when InEliteDungeon => (T_SYSTEM_MESSAGE_PARTY_DONT_INVITE_TITLE, T_PARTY_SYSTEM_MESSAGE_9),
            true when IsFull => (T_SYSTEM_MESSAGE_PARTY_DONT_OK_TITLE, T_SYSTEM_MESSAGE_PARTY_IS_FULL),
            true when InEliteDungeon => (
                T_SYSTEM_MESSAGE_PARTY_DONT_JOIN_TITLE,
                T_SYSTEM_MESSAGE_PARTY_DONT_INVITE_IN_DUN
            ),
            _ => null,
        };

    /// <summary>
    /// Only one refusal can be under way, so lists are worked off answer by answer. False when none is left.
    /// </summary>
    private static bool RefuseFirst(bool join, Action then)
    {
        if (InboxOf(join).Entries is not [var first, ..])
            return false;

        RequestRefuseToParty(join, first.heroIdx, RefusedByPlayer, then);
        return true;
    }

    private static void CancelAll(Inbox inbox)
    {
        RequestRefuseToAll(inbox.Join);
        inbox.DeleteCard();
        inbox.Forget();
    }
}
