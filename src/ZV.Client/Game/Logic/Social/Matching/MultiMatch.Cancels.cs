using Shared;
using ZV.UI;
using static Shared.Error_GroupMatching;

namespace ZV.Logic;

public static partial class MultiMatch
{
    private const string CancelAllFailed = "모든 매칭취소 요청 실패, {0}";

    public static void Req_Matching_Cancel(DesignMapType mapType, Action<Error_GroupMatching>? callback)
    {
        if (Me.MultiMatchContainer.FindMatching(mapType) is not { } matching)
            Logger.error("취소할 매칭이 컨테이너에 없다, {0}", mapType);
        else if (matching.MatchState is MatchState.CreateGroup_Joined or MatchState.CreateGroup_Ask)
            Logger.error("아직 그룹생성중인데 취소가 오면 안된다, {0}/{1}", mapType, matching.MatchState);
        else if (IsFollower)
            Prompts.Tell(T_SYSTEM_MESSAGE_MATCHING_CANCEL_PARTY_LEADER_ONLY);
        else
            Server.Req_Matching_Cancel(
                (byte)mapType,
                matching.MapZParamID,
                matching.GroupIndex,
                Prompts.Awaiting<Error_GroupMatching>(Answered)
            );

        void Answered(Error_GroupMatching result)
        {
            if (result == SUCCESS)
                Me.MultiMatchContainer.RemoveMatching(mapType);
            else
                Logger.error("Req_Matching_Cancel() 결과 실패, {0}", result);
            CloseBoxes();
            callback?.Invoke(result);
            _RefreshUI();
        }
    }

    public static void Req_AllMatching_Cancel(Action<Error_GroupMatching>? callback)
    {
        CloseBoxes();
        Server.Req_AllMatching_Cancel(
            Prompts.Awaiting<Error_GroupMatching>(result =>
            {
                if (result == SUCCESS)
                    Me.MultiMatchContainer.Clear();
                else
                    Logger.error(CancelAllFailed, result);
                callback?.Invoke(result);
                _RefreshUI();
            })
        );
    }

    /// <summary>Clears the way into a solo content; the caller enters only on success.</summary>
    public static void CheckMatchingCancel_ModeEnter(Action<Error_GroupMatching>? callback)
    {
        if (!Me.MultiMatchContainer.HasMatching())
        {
            callback?.Invoke(SUCCESS);
        }
        else if (PartySize == 0)
        {
            Prompts.Ask(
                T_CANCEL_MATCHING_TITLE,
                $"{T_CANCEL_MATCHING_WANNING.Text()}\n\n{T_CANCEL_MATCHING_OK.Text()}",
                () => Req_AllMatching_Cancel(callback)
            );
        }
        else
        {
            Prompts.Notice(T_CANCEL_MATCHING_WANNING_IN_PARTY);
            callback?.Invoke(FAILED_FAIL);
        }
    }

    public static void Received_Matching_Cancel(
        DesignMapType mapType,
        int zoneZParamID,
        int groupIndex,
        MatchGroupMemberInfo heroInfo
    )
    {
        CloseBoxes();
        Prompts.Tell(T_SYSTEM_MESSAGE_MATCHING_MEMBER_CANCEL, heroInfo.HeroName, GetMatchingName(mapType));
        Me.MultiMatchContainer.RemoveMatching(mapType);
        _RefreshUI();
    }

    public static void Received_AllMatching_Cancel(Error_GroupMatching error_result)
    {
        CloseBoxes();
        if (
            error_result
            is FAILED_MATCH_CANCEL_PARTY_JOIN
                or FAILED_MATCH_CANCEL_PARTY_LEAVE
                or FAILED_MATCH_CANCEL_PARTY_HERO_GAME_LEAVE
        )
        {
            Me.MultiMatchContainer.Clear();
            Prompts.Tell(RefusalText(error_result)!.Value);
        }
        else
        {
            Logger.error(CancelAllFailed, error_result);
        }
        _Delete_JoinCard();
        _RefreshUI();
    }

    public static void Received_Matching_Cancel_InMatchingRoom(DesignMapType mapType, Error_GroupMatching error_result)
    {
        CloseBoxes();
        Me.MultiMatchContainer.RemoveMatching(mapType);
        if (error_result == FAILED_NOT_ENABLE_MATCHING_TIME)
            Tell(T_MESSAGE_MATCH_CANCEL_BY_SCHEDULE, mapType);
        else
            Logger.error(
                "Received_Matching_Cancel_InMatchingRoom(), 클라에 준비되지 않은 매칭취소 보냄, {0}",
                error_result
            );
        _Delete_JoinCard();
        _RefreshUI();
    }
}
