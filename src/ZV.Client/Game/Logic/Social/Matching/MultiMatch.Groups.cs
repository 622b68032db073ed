using Shared;
using ZV.UI;
using static Shared.Error_GroupMatching;

namespace ZV.Logic;

// The question to each party member whether to match together.
public static partial class MultiMatch
{
    private static HelperCard? JoinCard =>
        WorldScreen.HelperCards?.GetHelperCard_AtFirst(HelperCard.Type.EliteDungeonJoinAsk);

    public static void Received_MatchingGroup_Create(
        DesignMapType mapType,
        int zoneZParamID,
        int prepareGroupId,
        bool immediatelyStart
    )
    {
        Ui?.CloseViewMode();
        var isAsking = Me.MultiMatchContainer.FindMatching(mapType)?.MatchState != MatchState.CreateGroup_Joined;
        if (isAsking)
            Store(mapType, zoneZParamID, MatchState.CreateGroup_Ask);
        if (_Create_JoinCard(mapType, isAsking, 1, Math.Max(1, PartySize), immediatelyStart) is not { } card)
        {
            Logger.error("HelperCard_AskIntention를 만들 수 없어 일단 정예던전입장 의사 요청취소함.");
            Decline();
            return;
        }

        if (isAsking)
            card.TellIfCovered();
        card.SetRemainTime(Config.EliteDungeonJoinAskTime);
        card.ActionAccept = Accept;
        card.ActionRefuse = card.ActionDisplaytimeOver = Decline;
        card.ActionShowAlarms = Party.OpenQuickMessageWindow;

        void Accept()
        {
            card.SetActiveTimer(false);
            var isAllowed = CheckContent(
                mapType,
                zoneZParamID,
                "준비 되지 않은 그룹 매칭 타입을 그룹 생성 수락시킴, {0}"
            );
            var isDead = MyHero?.isCorpse() == true;
            if (isDead)
                Prompts.Announce(TextOf(T_MB_MESSAGE_CANTENTER_MODE_HERO_DIE, mapType));
            if (isDead || !isAllowed)
            {
                Decline();
                return;
            }

            Store(mapType, zoneZParamID, MatchState.CreateGroup_Joined);
            _Req_MatchingGroup_Create_Inquire(mapType, zoneZParamID, prepareGroupId, true);
        }

        void Decline()
        {
            _Delete_JoinCard();
            _Req_MatchingGroup_Create_Inquire(mapType, zoneZParamID, prepareGroupId, false);
        }
    }

    public static void Received_MatchingGroup_CreateInfo(
        DesignMapType mapType,
        int zoneZParamID,
        int prepareGroupId,
        int curAcceptCount,
        int maxAcceptCount,
        bool immediatelyStart
    )
    {
        var isAsking =
            Me.MultiMatchContainer.FindMatching(mapType) is null or { MatchState: MatchState.CreateGroup_Ask };
        _Create_JoinCard(mapType, isAsking, curAcceptCount, maxAcceptCount, immediatelyStart);
    }

    public static void Received_MatchingGroup_Info(
        DesignMapType mapType,
        int zoneZParamID,
        Error_GroupMatching error_result,
        int groupIndex,
        List<MatchGroupMemberInfo> memberInfoList
    )
    {
        if (error_result == SUCCESS)
        {
            Store(mapType, zoneZParamID, MatchState.Group_RoomSearch, groupIndex).SetStartTime(Time.UtcNow);
            Tell(T_SYSTEM_MODE_NOTICE_START_MATCHING, mapType);
        }
        else
        {
            Me.MultiMatchContainer.RemoveMatching(mapType);
            if (MemberRefusalText(error_result) is { } text)
                Prompts.Tell(text, memberInfoList.FirstOrDefault()?.HeroName ?? "", GetMatchingName(mapType));
            else
                Logger.error("그룹매칭 실패, 준비되지 않은 에러타입입니다. {0}", error_result);
        }
        _Delete_JoinCard();
        _RefreshUI();
    }

    /// <summary>Whether the others agree is not heard any more once the connection is lost.</summary>
    public static void StopAwaitingMembers()
    {
        if (
            Me
                .MultiMatchContainer.GetMatchingList()
                .Exists(matching => matching.MatchState == MatchState.CreateGroup_Joined)
        )
            _Delete_JoinCard();
    }

    private static void _Req_MatchingGroup_Create_Inquire(
        DesignMapType mapType,
        int zoneZParamID,
        int prepareGroupID,
        bool isAccept
    ) =>
        Server.Req_MatchingGroup_Create_Inquire(
            (byte)mapType,
            zoneZParamID,
            prepareGroupID,
            isAccept,
            Prompts.Awaiting<Error_GroupMatching>(_ =>
            {
                if (!isAccept)
                    Me.MultiMatchContainer.RemoveMatching(mapType);
                _RefreshUI();
            })
        );

    private static HelperCard_AskIntention? _Create_JoinCard(
        DesignMapType mapType,
        bool isAsking,
        int acceptCount,
        int maxCount,
        bool immediatelyStart
    )
    {
        var card =
            JoinCard as HelperCard_AskIntention
            ?? WorldScreen.HelperCards?.CreateHelperCard<HelperCard_AskIntention>(HelperCard.Type.EliteDungeonJoinAsk);
        if (card is null)
            return null;

        var manner = (immediatelyStart ? T_DUNGEON_ENTER_IMMEDIATELY : T_DUNGEON_ENTER_MATCH).Text();
        card.SetDescription(
            $"{TextOf(T_HELPER_CARD_MATHCING_TITLE, mapType)}({manner})",
            (isAsking ? T_HELPER_CARD_MATHCING_ASKING : T_HELPER_CARD_MATHCING_JOIN_INFO).Text(
                GetMatchingName(mapType),
                acceptCount,
                maxCount
            )
        );
        card.SetActiveTimer(isAsking);
        card.SetActiveButtons(isAsking);
        card.SetAlarmIcon(Me.PartyDataContainer.RemainQuickMsg());
        return card;
    }

    private static void _Delete_JoinCard()
    {
        if (JoinCard is { } card)
            WorldScreen.HelperCards?.DeleteHelperCard(card);
    }

    private static _ID_TextTable? MemberRefusalText(Error_GroupMatching result) =>
        result switch
        {
            FAILED_NOT_ALL_APPROVAL => T_SYSTEM_MESSAGE_MATCHING_MATCHING_REFUSE,
            FAILED_FULL_BAG => T_SYSTEM_MESSAGE_MATCHING_MEMBER_BAG_FULL,
            FAILED_FULL_GOLD => T_SYSTEM_MESSAGE_MATCHING_MEMBER_GOLD_FULL,
            FAILED_HAVE_NOT_ENOUGH_TICKET => T_SYSTEM_MESSAGE_MATCHING_MEMBER_NO_TICKET,
            FAILED_NOT_ENOUGH_LEVEL => T_SYSTEM_MESSAGE_MATCHING_MEMBER_NOT_ENOUGH_LV,
            FAILED_NOT_IN_FIELD => T_MESSSAGE_MATCHING_GROUP_NOT_IN_FIELD,
            _ => null,
        };
}
