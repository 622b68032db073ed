using Shared;
using ZV.UI;

namespace ZV.Logic;

// Leaving, handing over the lead and expelling.
public static partial class Party
{
    private static Action<Error_Party>? _callbackLeaveParty;

    /// <summary>This client has asked to leave.</summary>
    private static bool _leaveParty;

    /// <summary>Whoever leaves the party there leaves the dungeon too.</summary>
    public static bool InSingleOrEliteDungeon =>
        Here?.CurrentMapInfo?.GameModeType is GameMode.Type.Dungeon_Elite or GameMode.Type.Dungeon_Single;

    public static void ReqPartyLeavePopup()
    {
        var leavesDungeon = InSingleOrEliteDungeon;
        var question =
            ModeType == GameMode.Type.MultiRaid
                ? T_MB_MESSAGE_RAIDDUNGEON_PARTY_LEAVE.Text()
                : T_SYSTEM_MESSAGE_RECONFIRM_PARTY_LEAVE.Text()
                    + (leavesDungeon ? T_PARTY_LEAVE_IN_DUNGEON.Text() : "");
        Prompts.Ask(
            T_SYSTEM_MESSAGE_TITLE_PARTY_LEAVE,
            question,
            () =>
            {
                RequestLeaveFromPartyAfterAllJoinRefuse();
                if (leavesDungeon)
                    WorldScreen.DungeonCorner?.DungeonExit();
            },
            yes: T_COMMON_CONFIRM,
            no: T_COMMON_CANCEL
        );
    }

    public static void RequestLeaveFromPartyAfterAllJoinRefuse()
    {
        if (!Me.PartyDataContainer.IsPartyLeader() || !RefuseFirst(join: true, RequestLeaveFromPartyAfterAllJoinRefuse))
            RequestLeaveFromParty();
    }

    public static void RequestLeaveFromParty()
    {
        if (MyPartyEntry is not { } me)
        {
            ErrorHandle_NotFound_Member();
            return;
        }

        _leaveParty = true;
        Prompts.BeginWait();
        Server.ReqLeaveFromParty(me.partyIDX);
    }

    /// <summary>Leaves and reports the result. Without a party the callback is never called.</summary>
    public static void RequestFromPartyCallback(Action<Error_Party>? callback)
    {
        if (MyPartyEntry is null)
            return;

        _callbackLeaveParty = callback;
        RequestLeaveFromParty();
    }

    public static void ReceiveLeaveFromParty(Error_Party error_result)
    {
        Prompts.EndWait();
        OneShot.Run(ref _callbackLeaveParty, error_result);
        if (error_result != Error_Party.Sucess)
        {
            _leaveParty = false;
            _showMessageBox(error_result);
            return;
        }

        _recvUpdateReason = PartyUpdateType.Leave;
        ReofferRecommendations();
        _recvUpdatedMemberDataList = [.. Companions.Select(PartyDataToPartyMemberData)];
        RefreshMemberUI(true);
    }

    public static void MandatePartyLeader(long idx, string name) =>
        ConfirmOnMember(
            idx,
            name,
            T_SYSTEM_MESSAGE_TITLE_PARTY_LEADER,
            T_SYSTEM_MESSAGE_RECONFIRM_PARTY_LEADER,
            _RequestTurnOverPartyOwnerAfterAllJoinRefuse
        );

    public static void KickPartyMember(long idx, string name) =>
        ConfirmOnMember(
            idx,
            name,
            T_SYSTEM_MESSAGE_TITLE_PARTY_KICKED,
            T_SYSTEM_MESSAGE_RECONFIRM_PARTY_KICKED,
            _RequestExpelFromParty
        );

    public static void ReceiveTurnOverPartyOwner(Error_Party error_result)
    {
        Prompts.EndWait();
        CheckAnswer(error_result);
    }

    public static void ReceiveExpelFromParty(Error_Party error_result)
    {
        Prompts.EndWait();
        CheckAnswer(error_result);
    }

    private static void ConfirmOnMember(
        long heroIdx,
        string name,
        _ID_TextTable title,
        _ID_TextTable question,
        Action<int, long> request
    )
    {
        if (Me.PartyDataContainer.GetMemberData(heroIdx) is not { } member)
        {
            ErrorHandle_NotFound_Member();
            return;
        }

        Prompts.Ask(
            title,
            question.Text(name),
            () =>
            {
                request(member.partyIDX, heroIdx);
                RefreshUI.CloseOtherHeroMenu();
            },
            yes: T_COMMON_CONFIRM,
            no: T_COMMON_CANCEL
        );
    }

    private static void _RequestTurnOverPartyOwnerAfterAllJoinRefuse(int partyIDX, long target_hero_idx)
    {
        if (!CheckLeadership(T_SYSTEM_MESSAGE_PARTY_MANDATE_ONLY_LEADER, T_SYSTEM_MESSAGE_PARTY_DONT_MANDATE_IN_DUN))
            return;

        if (!Me.PartyDataContainer.IsPartyMember(target_hero_idx))
            ErrorHandle_NotFound_Member();
        else if (
            !RefuseFirst(join: true, () => _RequestTurnOverPartyOwnerAfterAllJoinRefuse(partyIDX, target_hero_idx))
        )
            _RequestTurnOverPartyOwner(partyIDX, target_hero_idx);
    }

    private static void _RequestTurnOverPartyOwner(int partyIDX, long target_hero_idx)
    {
        _requestedHeroIdx = target_hero_idx;
        Prompts.BeginWait();
        Server.ReqTurnOverPartyOwner(partyIDX, target_hero_idx);
    }

    private static void _RequestExpelFromParty(int partyIDX, long target_hero_idx)
    {
        if (!CheckLeadership(T_SYSTEM_MESSAGE_PARTY_KICK_ONLY_LEADER, T_SYSTEM_MESSAGE_PARTY_DONT_KICK_IN_DUN))
            return;

        _requestedHeroIdx = target_hero_idx;
        Prompts.BeginWait();
        Server.ReqExpelFromParty(partyIDX, target_hero_idx);
    }

    private static bool CheckLeadership(_ID_TextTable onlyLeader, _ID_TextTable notInDungeon)
    {
        var isLeader = Me.PartyDataContainer.IsPartyLeader();
        if (isLeader && !InDungeon)
            return true;

        Prompts.Tell(isLeader ? notInDungeon : onlyLeader);
        return false;
    }
}
