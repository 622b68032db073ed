using Shared;
using ZV.UI;
using static Shared.Error_GroupMatching;

namespace ZV.Logic;

// A match has been found: who accepts, and what can still fail.
public static partial class MultiMatch
{
    private const float LongWaitSeconds = 10;

    public static void Received_MatchedGame_Start_Inquire(
        DesignMapType mapType,
        int zoneZParamID,
        int groupIndex,
        int roomIndex,
        bool immediatelyStart
    )
    {
        Ui?.CloseViewMode();
        if (!Me.MultiMatchContainer.HasMatching(mapType))
            Logger.error("매칭 입장 - 찾을수없는 매칭타입을 매칭완료시킴 일단은 서버응답대로 입장처리, {0}", mapType);
        Control?.disable();
        Control?.enable();
        Me.IsWaitEnterMultiMatch = true;

        // Only an occupation war leaves the player a choice.
        var isChoice = mapType == DesignMapType.MT_Occupy;
        var box = Prompts.CountDown(
            TextOf(T_MATCHING_COMPLETED, mapType),
            isChoice
                ? $"{TextOf(T_MATCHING_COMPLETED_YES_OR_NO, mapType)}\n\n{T_MATCHING_WARNING_AUTO_CANCEL.Text()}"
                : TextOf(T_MATCHING_COMPLETED_AUTO, mapType),
            isChoice ? SharedConstants.MATCHING_MAX_TIME : SharedConstants.MATCHING_AUTO_ENTER_TIME,
            buttonCount: 2,
            () => Answer(!isChoice),
            showButtons: isChoice,
            autoClose: isChoice
        );
        box?.setButtonInfo(MessageBox.ButtonType._1, T_DUNGEON_ENTER, () => Answer(true));
        box?.setButtonInfo(MessageBox.ButtonType._2, () => Answer(false));
        box?.SetCallbackForLongTimePopup(
            LongWaitSeconds,
            () =>
            {
                Me.MultiMatchContainer.RemoveMatching(mapType);
                Me.IsWaitEnterMultiMatch = false;
                if (Ui?.IsWaitingNetworkResponse() == true)
                    Prompts.EndWait();
                box.Close();
            }
        );

        void Answer(bool isAccept) =>
            _Req_MatchedGame_Start_Accept(mapType, zoneZParamID, groupIndex, roomIndex, isAccept);
    }

    public static void ReceiveMatchingEnterFail(
        DesignMapType mapType,
        Error_GroupMatching error_result,
        List<MatchGroupMemberInfo> memberInfoList
    )
    {
        if (error_result is FAILED_FAIL or FAILED_MATCH_MOVE_ZONE_FAILED)
            Tell(T_SYSTEM_MATCHING_ENTER_FAIL, mapType);
        else if (error_result != FAILED_MATCH_NOT_ALL_ACCEPT_START_GAME)
            Logger.error("ReceiveMatchingEnterFail(), 알수없는 매칭에러, {0}", error_result);
        else if (memberInfoList is [var refuser, ..])
            Prompts.Tell(T_SYSTEM_MESSAGE_MATCHING_GAME_ENTER_REFUSE, refuser.HeroName, GetMatchingName(mapType));
        else
            Tell(T_SYSTEM_MESSAGE_MATCHING_GAME_ENTER_REFUSE_PARTY, mapType);
        CloseBoxes();
        EndMatching(mapType);
    }

    private static void _Req_MatchedGame_Start_Accept(
        DesignMapType mapType,
        int zoneZParamID,
        int groupIndex,
        int roomIndex,
        bool isAccept
    ) =>
        Server.Req_MatchedGame_Start_Accept(
            (byte)mapType,
            zoneZParamID,
            groupIndex,
            roomIndex,
            isAccept,
            Prompts.Awaiting<Error_GroupMatching>(result =>
            {
                Me.IsWaitEnterMultiMatch &= isAccept && result == SUCCESS;
                if (!isAccept)
                    Tell(T_SYSTEM_MODE_WARNING_CANCEL_MATCHING, mapType);
                else if (result != SUCCESS)
                    Prompts.Notice(
                        T_CANCEL_MATCHING_TITLE,
                        RefusalText(result) is { } text ? TextOf(text, mapType) : ""
                    );
                // Somebody's leaving may have ended the match meanwhile, and nothing else closes this box.
                else if (Me.IsWaitEnterMultiMatch)
                    Prompts.ShowMatchFound(TextOf(T_MATCHING_COMPLETED, mapType), T_MESSAGE_MODE_START_DELAY);
                EndMatching(mapType);
            })
        );

    private static void EndMatching(DesignMapType mapType)
    {
        Me.MultiMatchContainer.RemoveMatching(mapType);
        Control?.enable();
        Control?.EnableMove();
        _RefreshUI();
    }

    /// <summary>With the start box gone no entry is awaited, and portals must work again.</summary>
    private static void CloseBoxes()
    {
        MessageBoxManager.Instance?.Clear();
        Me.IsWaitEnterMultiMatch = false;
    }

    private static _ID_TextTable? RefusalText(Error_GroupMatching result) =>
        result switch
        {
            FAILED_FAIL => T_DESC_UNKNOWN_ERROR,
            FAILED_NOT_ALL_APPROVAL => T_WINDOW_MATCHING_FAILED_ENTRY_PARTY_STATE_DESC_02,
            FAILED_ONLY_LEADER_CAN_REQUEST_GROUP_MATCH => T_SYSTEM_MESSAGE_MATCHING_PARTY_LEADER_ONLY,
            FAILED_FULL_BAG => T_MB_MESSAGE_WARN_ELITEDUNGEON_INVEN_LACK,
            FAILED_FULL_GOLD => T_MB_MESSAGE_CANTENTER_MODE_GOLD_MAX,
            FAILED_HAVE_NOT_ENOUGH_TICKET => T_MB_MESSAGE_ELITE_CANT_HAVE_NOT_TICKET_OTHER,
            FAILED_NOT_ENOUGH_LEVEL => T_MB_MESSAGE_ELITE_CANT_LOW_LEVEL_OTHER,
            FAILED_NOT_IN_FIELD => T_WINDOW_MATCHING_FAILED_NOT_IN_FIELD,
            FAIELD_SAME_MATCING_ALREADY => T_WINDOW_MATCHING_FAILED_SAME_MATCING_ALREADY,
            FAILED_MEMBER_COUNT_OVER => T_MATCH_ERROR_USERCOUNT_OVER,
            FAILED_NOT_ENABLE_MATCHING_TIME => T_SYSTEM_MATCHING_NOT_ENABLE_MATCHING_TIME,
            FAILED_MATCH_CANCEL_PARTY_JOIN => T_SYSTEM_MATCHING_CANCEL_PARTY_JOIN,
            FAILED_MATCH_CANCEL_PARTY_LEAVE => T_SYSTEM_MATCHING_CANCEL_PARTY_LEAVE,
            FAILED_MATCH_CANCEL_PARTY_HERO_GAME_LEAVE => T_MATCH_ERROR_PARTY_HERO_GAME_LEAVE,
            FAILED_MATCH_NOT_ALL_ACCEPT_START_GAME => T_WINDOW_MATCHING_FAILED_NOT_ALL_ACCEPT_START_GAME,
            FAILED_MATCH_MOVE_ZONE_FAILED => T_WINDOW_MATCHING_FAILED_MOVE_ZONE,
            _ => null,
        };
}
