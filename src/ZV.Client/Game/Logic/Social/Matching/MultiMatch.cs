using Shared;
using ZV.UI;
using static Shared.Error_GroupMatching;

namespace ZV.Logic;

/// <summary>
/// The queues of the matched contents, one matching for each map type. The server decides; this follows and tells the
/// player.
/// </summary>
public static partial class MultiMatch
{
    private static int PartySize => Me.PartyDataContainer.GetMemberDataList().Count;
    private static bool IsFollower => PartySize > 0 && !Me.PartyDataContainer.IsPartyLeader();

    public static void prepare() =>
        MultiMatchingListItem.CancelButtonCallback = mapType => Req_Matching_Cancel(mapType, null);

    public static string GetMatchingName(DesignMapType mapType)
    {
        _ID_TextTable? name = mapType switch
        {
            DesignMapType.MT_EliteDungeon => T_MODE_TITLE_ELITEDUNGEON,
            DesignMapType.MT_RVR => T_MODE_TITLE_RVRCapture,
            DesignMapType.MT_DeathMatch or DesignMapType.MT_DeathMatchAI => T_MODE_TITLE_DEATHMATCH,
            DesignMapType.MT_Occupy => T_MODE_TITLE_RVROccupy,
            DesignMapType.MT_Arena => T_MODE_TITLE_BATTLEZONE,
            DesignMapType.MT_GreatBattle => T_MODE_TITLE_GREATBATTLE,
            DesignMapType.MT_EventEliteDungeon => T_MAIN_MENU_EVENTDUNGEON,
            _ => null,
        };
        return name is { } text ? text.Text() : "";
    }

    public static void Req_MatchingGroup_Create(
        DesignMapType mapType,
        int zoneZParamID,
        bool immediatelyStart,
        Action<Error_GroupMatching>? callback
    )
    {
        if (DuelPVP.IsDuel())
        {
            Prompts.Notice(T_SYSTEM_MESSAGE_MATCHINGAPPLY_CANT_DUEL);
            return;
        }

        var isDuplicate = Me.MultiMatchContainer.HasMatching(mapType);
        if (!isDuplicate && !CheckContent(mapType, zoneZParamID, "준비 되지 않은 그룹 매칭 타입을 그룹 생성, {0}"))
            return;

        if ((isDuplicate ? T_SYSTEM_MODE_WARNING_MATCHING_DUPLICATED : EntryRefusalText()) is { } refusal)
        {
            Tell(refusal, mapType);
            callback?.Invoke(FAILED_FAIL);
            return;
        }

        Server.Req_MatchingGroup_Create(
            (byte)mapType,
            zoneZParamID,
            immediatelyStart,
            Prompts.Awaiting<Error_GroupMatching>(result =>
            {
                if (result == SUCCESS)
                    Store(mapType, zoneZParamID, MatchState.CreateGroup_Joined);
                else if (GroupRefusalText(result) is { } refused)
                    Tell(refused, mapType);
                else
                    Logger.error("Req_MatchingGroup_Create(), 결과 실패, {0}", result);
                _RefreshUI();
                callback?.Invoke(result);
            })
        );
    }

    /// <summary>Creates a group, and closes the menu once that has a match searched for.</summary>
    public static void Search(DesignMapType mapType, int zoneZParamID, bool immediately, Action? searching) =>
        Req_MatchingGroup_Create(
            mapType,
            zoneZParamID,
            immediately,
            result =>
            {
                if (result != SUCCESS)
                    return;

                WorldScreen.Menu?.CloseMainMenu();
                searching?.Invoke();
            }
        );

    public static void Req_MatchingGroup_Info(DesignMapType mapType)
    {
        if (Me.MultiMatchContainer.HasMatching(mapType))
            Server.Req_MatchingGroup_Info(
                (byte)mapType,
                Prompts.Awaiting<List<MatchGroupMemberInfo>>(_ => _RefreshUI())
            );
        else
            Logger.error("매칭 그룹정보 요청 - 찾을수없는 매칭타입을 요청함, {0}", mapType);
    }

    public static void OpenMatchingListWindow(WindowBase winbase) => UpdateMatchingInfo(null);

    public static void UpdateMatchingInfo(Action? callback) => Req_MatchingRoomList(false, callback);

    public static void Req_MatchingRoomList(bool mapChanged, Action? callback) =>
        Server.Req_MatchingRoomList(
            Prompts.Awaiting<int, List<MatchingRoomData>>(
                (groupIndex, rooms) =>
                {
                    var wereDropped =
                        mapChanged
                        && ModeType == GameMode.Type.Field
                        && Me.MultiMatchContainer.HasMatching()
                        && rooms.Count == 0;
                    if (wereDropped && MessageBoxManager.Instance?.GetTop() is not MessageBoxGameModeTimer)
                        Prompts.Tell(T_SYSTEM_MATCHING_CANCEL_LOADING);
                    Received_MatchingRoomList(groupIndex, rooms);
                    callback?.Invoke();
                }
            )
        );

    public static void Received_MatchingRoomList(int groupIndex, List<MatchingRoomData> roomDataList)
    {
        var formed = Me
            .MultiMatchContainer.GetMatchingList()
            .FindAll(matching => matching.MatchState is MatchState.Group_RoomSearch or MatchState.Group_Room);
        Me.MultiMatchContainer.Clear();
        foreach (var room in roomDataList)
        {
            var state = room.isSearching ? MatchState.Group_RoomSearch : MatchState.Group_Room;
            var matching = Me.MultiMatchContainer.MatchingInfoUpdate(
                (DesignMapType)room.modeType,
                room.zoneZParamID,
                state,
                room.count_A,
                room.count_B,
                groupIndex,
                0
            );
            if (formed.Find(each => each.MapType == matching.MapType) is { } earlier)
                matching.SetStartTime(earlier.MatchingTime);
        }
        _RefreshUI();
    }

    private static void _RefreshUI()
    {
        if (!WorldScreen.IsReady)
            return;

        GameModeCommon.RefreshUI();
        var window = WorldScreen.IfOpen<WinMultiMatchingList>();
        if (Me.MultiMatchContainer.HasMatching())
            window?.Refresh(Me.MultiMatchContainer.GetMatchingList());
        else
            window?.Close();
    }

    /// <summary>A content that refuses has told the player why.</summary>
    private static bool CheckContent(DesignMapType mapType, int zone, string unknownTypeLog)
    {
        bool? isAllowed = mapType switch
        {
            DesignMapType.MT_EliteDungeon => EliteDungeon.Check_MatchingGroupCreate((_ID_DungeonInfo)zone),
            DesignMapType.MT_EventEliteDungeon => EventDungeon.Check_MatchingGroupCreate((_ID_DungeonInfo)zone),
            DesignMapType.MT_DeathMatch or DesignMapType.MT_DeathMatchAI => Deathmatch.Check_MatchingGroupCreate(),
            DesignMapType.MT_Occupy => RVROccupy.Check_MatchingGroupCreate(),
            DesignMapType.MT_Arena => Arena.Check_MatchingGroupCreate(),
            DesignMapType.MT_GreatBattle => HeadBattle.Check_MatchingGroupCreate(),
            _ => null,
        };
        if (isAllowed is null)
            Logger.error(unknownTypeLog, mapType);
        return isAllowed ?? true;
    }

    private static _ID_TextTable? EntryRefusalText() =>
        IsFollower
            ? T_SYSTEM_MESSAGE_MATCHING_PARTY_LEADER_ONLY
            : DungeonEntry.EntryRefusalText() ?? (!OnOpenField ? T_MESSSAGE_MATCHING_NOT_IN_FIELD : null);

    private static _ID_TextTable? GroupRefusalText(Error_GroupMatching result) =>
        result switch
        {
            FAIELD_SAME_MATCING_ALREADY => T_SYSTEM_MODE_WARNING_MATCHING_DUPLICATED,
            FAILED_ONLY_LEADER_CAN_REQUEST_GROUP_MATCH or FAILED_MEMBER_COUNT_OVER or FAILED_NOT_ENABLE_MATCHING_TIME =>
                RefusalText(result),
            _ => null,
        };

    private static MultiMatchInfo Store(DesignMapType mapType, int zone, MatchState state, int groupIndex = 0) =>
        Me.MultiMatchContainer.MatchingInfoUpdate(mapType, zone, state, 0, 0, groupIndex, 0);

    private static void Tell(_ID_TextTable text, DesignMapType mapType) => Prompts.Tell(text, GetMatchingName(mapType));

    private static string TextOf(_ID_TextTable text, DesignMapType mapType) => text.Text(GetMatchingName(mapType));
}
