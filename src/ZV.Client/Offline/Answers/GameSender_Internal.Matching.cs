using Shared;
using ZV.UI;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// How a search ends: with a run for the group, with a deathmatch against the hero's own echo, or with nobody.
public sealed partial class GameSender_Internal
{
    private const int SearchSeconds = 6;
    private const int LonelySearchSeconds = 20;

    /// <summary>The client answers for the player well before.</summary>
    private const int AnswerSeconds = 8;

    // A made-up party fills up by one member a second, and searches from just after the last has joined.
    private const float AfterLastJoin = 0.1f;

    private static readonly (DesignMapType Mode, byte Size)[] _matchingRules =
    [
        (DesignMapType.MT_EventEliteDungeon, 4),
        (DesignMapType.MT_EliteDungeon, 4),
        (DesignMapType.MT_DeathMatch, 1),
        (DesignMapType.MT_Occupy, 20),
        (DesignMapType.MT_Arena, 5),
    ];

    public override void Req_MatchingGroup_Create(
        byte modeType,
        int zoneZParamID,
        bool isImmediateStart,
        Action<Error_GroupMatching>? callback
    ) =>
        NextFrame(() =>
        {
            Park(ref Res_MatchingGroup_CreateCallback, callback)
                .Res_MatchingGroup_Create(modeType, zoneZParamID, Error_GroupMatching.SUCCESS);
            NextFrame(() => GatherGroup(modeType, zoneZParamID, isImmediateStart));
        });

    public override void Req_MatchingGroup_Create_Inquire(
        byte modeType,
        int zoneZParamID,
        int prepareGroupID,
        bool isAccept,
        Action<Error_GroupMatching>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_MatchingGroup_Create_InquireCallback, callback)
                .Res_MatchingGroup_Create_Inquire(modeType, zoneZParamID, Error_GroupMatching.SUCCESS)
        );

    public override void Req_MatchingGroup_Info(byte modeType, Action<List<MatchGroupMemberInfo>>? callback) =>
        NextFrame(() => Park(ref Req_MatchingGroup_InfoCallback, callback).Res_MatchingGroup_Info(modeType, []));

    public override void Req_MatchedGame_Start_Accept(
        byte modeType,
        int zoneZParamID,
        int groupIndex,
        int roomIndex,
        bool isAccept,
        Action<Error_GroupMatching>? callback
    ) =>
        NextFrame(() =>
        {
            Park(ref Res_MatchedGame_Start_AcceptCallback, callback)
                .Res_MatchedGame_Start_Accept(Error_GroupMatching.SUCCESS);
            if (isAccept)
                Journal.Pending.Add(1, () => EnterMatch((DesignMapType)modeType, zoneZParamID));
        });

    public override void Req_Matching_Cancel(
        byte modeType,
        int zoneZParamID,
        int groupIndex,
        Action<Error_GroupMatching>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_Matching_CancelCallback, callback)
                .Res_Matching_Cancel(modeType, zoneZParamID, groupIndex, Error_GroupMatching.SUCCESS)
        );

    public override void Req_MatchingRoomList(Action<int, List<MatchingRoomData>>? callback) =>
        NextFrame(() =>
            Park(ref Res_MatchingRoomListCallback, callback)
                .Res_MatchingRoomList(0, Me.MultiMatchContainer.GetMatchingList().ConvertAll(Room))
        );

    public override void Req_AllMatching_Cancel(Action<Error_GroupMatching>? callback) =>
        NextFrame(() =>
            Park(ref Res_AllMatching_CancelCallback, callback).Res_AllMatching_Cancel(Error_GroupMatching.SUCCESS)
        );

    public override void Req_MatchingRule(byte modeType, Action<List<MatchingRule>>? callback) =>
        NextFrame(() =>
            Park(ref Res_MatchingRuleCallback, callback)
                .Res_MatchingRule([
                    .. _matchingRules.Select(rule => new MatchingRule
                    {
                        ModeType = (byte)rule.Mode,
                        MaxValue = rule.Size,
                    }),
                ])
        );

    public override void Req_MatchingRecruitInviteHero(
        byte modeType,
        int zoneZParamID,
        bool isAccept,
        Action<Error_GroupMatching>? callback
    ) =>
        Park(ref Res_MatchingRecruitInviteHeroCallback, callback)
            .Res_MatchingRecruitInviteHero(Error_GroupMatching.SUCCESS);

    public override void Req_Observer_GameRoomList(
        byte ModeType,
        int zoneZParamID,
        Action<byte, List<int>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_Observer_GameRoomListCallback, callback).Res_Observer_GameRoomList(ModeType, zoneZParamID, [])
        );

    public override void Req_Observer_EnterZone(
        byte ModeType,
        int zoneZParamID,
        int roomIndex,
        Action<byte, Vector3, Error_MoveZone>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_Observer_EnterZoneCallback, callback)
                .Res_Observer_EnterZone(ModeType, zoneZParamID, Vector3.Zero, Error_MoveZone.SUCCESS)
        );

    private static MatchingRoomData Room(MultiMatchInfo match)
    {
        var members = (byte)Me.PartyDataContainer.GetMemberDataList().Count;
        return new()
        {
            modeType = (byte)match.MapType,
            zoneZParamID = match.MapZParamID,
            isSearching = match.MatchState == MatchState.Group_RoomSearch,
            count_A = Realms.Own(members, default),
            count_B = Realms.Own(default, members),
        };
    }

    /// <summary>
    /// A dungeon's group waits a while for others. Battles are searched for alone, and who starts at once waits for
    /// nobody.
    /// </summary>
    private void GatherGroup(byte mode, int zoneID, bool startsAtOnce)
    {
        var type = (DesignMapType)mode;
        var size =
            !startsAtOnce && type is DesignMapType.MT_EliteDungeon or DesignMapType.MT_EventEliteDungeon
                ? Array.Find(_matchingRules, rule => rule.Mode == type).Size
                : (byte)1;
        _receiver.Send_MatchingGroup_Create(mode, zoneID, 0, startsAtOnce);
        if (size > 1)
            Journal.Pending.Add(
                1,
                () => _receiver.Send_MatchingGroup_CreateInfo(mode, zoneID, 0, 1, size, startsAtOnce)
            );
        Journal.Pending.Add(
            size - 1 + AfterLastJoin,
            () =>
            {
                _receiver.Send_MatchingGroup_Info(mode, zoneID, Error_GroupMatching.SUCCESS, 0, []);
                Search(mode, zoneID, startsAtOnce);
            }
        );
    }

    /// <summary>Ends with nothing for a hero who no longer searches.</summary>
    private void Search(byte mode, int zoneID, bool startsAtOnce)
    {
        var isPlayed =
            (DesignMapType)mode
            is DesignMapType.MT_EliteDungeon
                or DesignMapType.MT_EventEliteDungeon
                or DesignMapType.MT_DeathMatch;
        Journal.Pending.Add(
            startsAtOnce ? 0
                : isPlayed ? SearchSeconds
                : LonelySearchSeconds,
            () =>
            {
                if (!Me.MultiMatchContainer.HasMatching((DesignMapType)mode))
                    return;

                if (isPlayed)
                {
                    _receiver.Send_MatchedGame_Start_Inquire(mode, zoneID, 0, 0, startsAtOnce);
                    Journal.Pending.Add(AnswerSeconds, () => GiveUp(mode));
                    return;
                }

                _receiver.Send_Matching_Cancel_InMatchingRoom(
                    mode,
                    Error_GroupMatching.FAILED_NOT_ENABLE_MATCHING_TIME
                );
                Prompts.Tell(T_GUILDWAR_MATCHING_FAIL, Logic.MultiMatch.GetMatchingName((DesignMapType)mode));
            }
        );
    }

    /// <summary>Ends a match whose question a death or a journey has taken away, unanswered.</summary>
    private void GiveUp(byte mode)
    {
        if (Me.MultiMatchContainer.HasMatching((DesignMapType)mode))
            _receiver.SendMatchingEnterFail(mode, Error_GroupMatching.FAILED_FAIL, []);
    }

    private void EnterMatch(DesignMapType mode, int zoneID)
    {
        // Of two matches that are found together only the first is entered, and paid for.
        if (!Me.IsWaitEnterMultiMatch && (Loading.Instance.NowLoading() || !OnOpenField))
            return;

        if (mode == DesignMapType.MT_DeathMatch)
        {
            if (!Charge(new(CurrencyType.DeathMatchPVPTicket, 1), (int)XRL_ACTION_DEATHMATCH))
                return;

            _receiver.SendEnterDeathMatch_AI("", 0, 0, Echo(), MyHeroData.HIDX, Me.CurrentUnitIdx);
            Journal.Did(QuestTargetType.ModeEnter, zoneID);
            Journal.Count(AchievementMission.AM_ModeEnd, (int)mode);
        }
        else if (Design.GetData_DungeonInfo(zoneID) is { } dungeon)
        {
            if (!PayEntry(dungeon, ServicePrices.EntryTickets(dungeon)))
                return;

            if (mode == DesignMapType.MT_EliteDungeon)
                _receiver.SendEnterEliteDungeon("", 0, dungeon.PairMapID, 0, MyHeroData.HIDX, Me.CurrentUnitIdx);
            else
                _receiver.Send_EnterEventDungeon("", 0, dungeon.PairMapID, 0, MyHeroData.HIDX, Me.CurrentUnitIdx);
        }
        else
        {
            Refuse();
            return;
        }
        RememberEntrance();
        PlaceHero(MyHeroData, FullHealth, default);
    }
}
