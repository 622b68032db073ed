/*
 * Answers requests about parties, matching, friends, other heroes, chat and duels when there is
 * nobody else to reply. Heroes other than the player come from the guild's members or from
 * Strangers, and what has to last between requests is kept in the journal as the party, the
 * friends' IDs and the blocked heroes. A request ends in a Res call on the receiver; where another
 * player would react, a Send call follows, sometimes seconds later through After. Creating a
 * matching group leads through GatherGroup to Search, and accepting a found match leads to
 * EnterMatch.
 */
using Shared;
using static ZV.Network.GameReceiver;
using ZoneKind = ZParam3.ZParamData_Ziv.MapType;

namespace ZV.Network;

// The test party, group matching, friends and other heroes.
public sealed partial class GameSender_Internal
{
    /// <summary>
    /// Sent with the answers to both single and bulk sending of friend points, so the two start the
    /// same wait.
    /// </summary>
    private const int FriendPointWait = 120;
    /// <summary>
    /// Delay between the answer to an invitation or a join request and the refusal that follows it.
    /// </summary>
    private const int SecondsToDecline = 4;

    /// <summary>
    /// Number of the first stranger to be recommended as a friend; the ones after it follow in a
    /// row.
    /// </summary>
    private const int FirstRecommended = 10;
    /// <summary>
    /// Delay between the answer to a friend request and the notice that the other hero has become a
    /// friend.
    /// </summary>
    private const int SecondsToAccept = 3;

    /// <summary>
    /// Group sizes by mode, as reported to the client by Req_MatchingRule. GatherGroup does not
    /// read this table and has its own size for the two dungeon modes, so a change to those has to
    /// be made in both places.
    /// </summary>
    private static readonly (ZoneKind Mode, byte Size)[] _matchingRules =
    [
        (ZoneKind.MT_EventEliteDungeon, 4),
        (ZoneKind.MT_EliteDungeon, 4),
        (ZoneKind.MT_DeathMatch, 1),
        (ZoneKind.MT_Occupy, 20),
        (ZoneKind.MT_Arena, 5),
    ];

    /// <summary>
    /// Null from the container becomes an empty list, so the point requests can count and search
    /// without a check.
    /// </summary>
    private static List<FriendInfo> Friends => Me.FriendContainer.GetFriendInfoList(FriendState.Friend) ?? [];

    /// <summary>
    /// Known ends in stranger 0 for an ID that nobody has, so even then there is a name to show.
    /// </summary>
    private string NameOf(long hero) => Known(hero).HeroName;

    /// <summary>A member of the guild, or else one of the strangers.</summary>
    private HeroDisplayData Known(long heroIdx) =>
        OwnGuild.Members.Find(member => member.HeroDisplayData.HIDX == heroIdx)?.HeroDisplayData
        ?? Strangers.Find(heroIdx)
        ?? Strangers.Of(0);

    /// <summary>
    /// The party is null until it is first asked for. It then becomes the test party, or an empty
    /// list if the hero is not ready, and that choice is kept. Leaving stores an empty list instead
    /// of null, so the test party does not return with the next request.
    /// </summary>
    public override void ReqGetPartyInfo() =>
        _receiver.ResGetPartyInfo(
            Error_Party.Sucess,
            [.. Journal.Party ??= OfflineAccount.IsReadyHero ? _CreateDummyPartyMember() : []],
            0,
            Me.PartyDataContainer.GetPartyInfoBase()
        );

    /// <summary>
    /// The invitation itself succeeds, and the refusal comes as a separate notice four seconds
    /// later.
    /// </summary>
    public override void ReqInviteToParty(long target_hero_idx)
    {
        _receiver.ResInviteToParty(Error_Party.Sucess, 0);
        After(SecondsToDecline, () => _receiver.Send_RefuseToParty(false, 0, NameOf(target_hero_idx)));
    }

    public override void ReqJoinToParty(int party_idx)
    {
        _receiver.ResJoinToParty(Error_Party.Sucess);
        // True marks a refused request to join; the invitation above passes false.
        After(SecondsToDecline, () => _receiver.Send_RefuseToParty(true, 0, NameOf(party_idx)));
    }

    public override void ReqRefuseToParty(bool join, long target_hero_idx, byte receiveType) =>
        _receiver.ResRefuseToParty(Error_Party.Sucess, join, receiveType);

    public override void ReqAcceptToParty(bool join, long target_hero_idx)
    {
        // Accepting puts a newly made test party in place of whatever the journal held, whoever
        // sent the invitation.
        Journal.Party = _CreateDummyPartyMember();
        _receiver.ResAcceptToParty(Error_Party.Sucess, join, false);
        _receiver.Send_UpdatePartyMemberDatas(PartyUpdateType.Join, [.. Journal.Party], 0);
    }

    public override void ReqLeaveFromParty(int partyUIDX) =>
        NextFrame(() =>
        {
            Journal.Party = [];
            _receiver.ResLeaveFromParty(Error_Party.Sucess);
            // The members are read from the client's own party container, because the journal's
            // list has just been emptied.
            var members = Me.PartyDataContainer.GetMemberDataList().ConvertAll(Logic.Party.PartyDataToPartyMemberData);
            _receiver.Send_UpdatePartyMemberDatas(PartyUpdateType.Leave, members, partyUIDX);
        });

    public override void ReqTurnOverPartyOwner(int partyUIDX, long target_hero_idx)
    {
        List<PartyMemberData> members = [.. Journal.Party ?? []];
        // The flag is set on each member in turn, so the old owner loses it in the same pass that
        // gives it to the new one.
        members.ForEach(member => member.IsOwner = member.HeroZoneData.HIDX == target_hero_idx);
        _receiver.ResTurnOverPartyOwner(Error_Party.Sucess);
        _receiver.Send_UpdatePartyMemberDatas(PartyUpdateType.TurnOverOwner, members, partyUIDX);
    }

    /// <summary>
    /// The journal's party may still be null here. Nobody is removed then, and the update carries
    /// an empty list.
    /// </summary>
    public override void ReqExpelFromParty(int partyUIDX, long target_hero_idx)
    {
        Journal.Party?.RemoveAll(member => member.HeroZoneData.HIDX == target_hero_idx);
        _receiver.ResExpelFromParty(Error_Party.Sucess);
        _receiver.Send_UpdatePartyMemberDatas(PartyUpdateType.Expel, [.. Journal.Party ?? []], partyUIDX);
    }

    public override void ReqGetRecommendPartyHero() => _receiver.ResGetRecommendPartyHero(Error_Party.Sucess, []);

    public override void ReqFindPartyHeroByName(string target_hero_name) =>
        _receiver.ResFindPartyHeroByName(Error_Party.Sucess, []);

    public override void ReqGetRecommendParty() => _receiver.ResGetRecommendParty(Error_Party.Sucess, []);

    /// <summary>
    /// A search by comment reports that nothing was found, where the other recommendations answer
    /// success with an empty list.
    /// </summary>
    public override void ReqGetRecommendPartyByComment(string find_comment) =>
        NextFrame(() => _receiver.ResGetRecommendPartyByComment(Error_Party.RecommendPartySearchNotFound, []));

    /// <summary>
    /// The settings are sent straight back to the client as the party's new ones and are not kept
    /// in the journal.
    /// </summary>
    public override void ReqPartySetting(int partyUIDX, PartyInfoBase Party_Info_Base) =>
        NextFrame(() =>
        {
            _receiver.ResPartySetting(Error_Party.Sucess);
            _receiver.Send_PartySettingData(Party_Info_Base);
        });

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
            // Gathering starts one frame after the answer, so the group's creation has been
            // reported before the first notice about its members.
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

    /// <summary>
    /// Accepting and declining get the same successful answer. Only accepting leads into the match,
    /// one second later.
    /// </summary>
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
                After(1, () => EnterMatch((ZoneKind)modeType, zoneZParamID));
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

    /// <summary>
    /// The rooms are rebuilt from the client's own list of running searches, so no separate record
    /// has to be kept.
    /// </summary>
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

    /// <summary>
    /// The journal holds only IDs. Those that Strangers does not know are left out of the answer.
    /// </summary>
    public override void ReqGetFriendInfo(Action? callback) =>
        Park(ref ResGetFriendInfoCallback, callback)
            .ResGetFriendInfo([
                .. Journal.Friends.Select(Strangers.Find).OfType<HeroDisplayData>().Select(hero => Befriended(hero)),
            ]);

    /// <summary>
    /// Offers the 17 strangers numbered 10 to 26, less those who are already in the journal as
    /// friends.
    /// </summary>
    public override void ReqGetRecommendFriendInfo(Action<int>? callback) =>
        NextFrame(() =>
            Park(ref ResGetRecommendFriendInfoCallback, callback)
                .ResGetRecommendFriendInfo(
                    [
                        .. Numbered(FirstRecommended, 17, Strangers.Of)
                            .Where(hero => !Journal.Friends.Contains(hero.HIDX))
                            .Select(hero => Acquaintance(hero)),
                    ],
                    60
                )
        );

    /// <summary>
    /// The answer is success even for a hero that Strangers does not know, but only a known one
    /// becomes a friend.
    /// </summary>
    public override void ReqSendFriendRequest(long target_hero_idx, Action<Error_Friend>? callback) =>
        NextFrame(() =>
        {
            Park(ref ResSendFriendRequestCallback, callback).ResSendFriendRequest(Error_Friend.SUCCESS);
            if (Strangers.Find(target_hero_idx) is not { } hero)
                return;

            // Entered at once, while the notice waits three seconds, so a friend list requested in
            // between already includes this hero.
            Journal.Friends.Add(hero.HIDX);
            After(SecondsToAccept, () => _receiver.Send_NewFriendInfo(Befriended(hero)));
        });

    public override void ReqAcceptFriendRequest(long target_hero_idx, Action<Error_Friend>? callback) =>
        NextFrame(() =>
            Park(ref ResAcceptFriendRequestCallback, callback).ResAcceptFriendRequest(Error_Friend.SUCCESS)
        );

    public override void ReqDeclineFriendRequest(long target_hero_idx, Action<Error_Friend>? callback) =>
        NextFrame(() =>
            Park(ref ResDeclineFriendRequestCallback, callback).ResDeclineFriendRequest(Error_Friend.SUCCESS)
        );

    public override void ReqDeleteFriend(long target_hero_idx, Action<Error_Friend>? callback) =>
        NextFrame(() =>
        {
            Journal.Friends.Remove(target_hero_idx);
            Park(ref ResDeleteFriendCallback, callback).ResDeleteFriend(Error_Friend.SUCCESS);
        });

    public override void ReqClearIsNewFromFriend(bool newFriend, bool newRequest, Action? callback) =>
        NextFrame(() => Park(ref ResClearIsNewFromFriendCallback, callback).ResClearIsNewFromFriend());

    /// <summary>
    /// Sending a point also brings the hero one, which is what Plus works out here.
    /// </summary>
    public override void ReqSendFriendPoint(long target_hero_idx, Action<Error_Friend, int, int, int>? callback) =>
        NextFrame(() =>
            Park(ref ResSendFriendPointCallback, callback)
                .ResSendFriendPoint(
                    Error_Friend.SUCCESS,
                    target_hero_idx,
                    Plus(CurrencyType.FriendPoint, 1),
                    FriendPointWait
                )
        );

    public override void ReqReceiveFriendPoint(long target_hero_idx, Action<Error_Friend, int, int>? callback) =>
        NextFrame(() =>
            Park(ref ResReceiveFriendPointCallback, callback)
                .ResReceiveFriendPoint(Error_Friend.SUCCESS, target_hero_idx, Plus(CurrencyType.FriendPoint, 1))
        );

    /// <summary>
    /// Counts only friends whose wait is over: with 5 friends and 2 still waiting, the hero gets 3
    /// points.
    /// </summary>
    public override void ReqSendAllFriendPoint(Action<Error_Friend, int, int>? callback) =>
        NextFrame(() =>
            Park(ref ResSendAllFriendPointCallback, callback)
                .ResSendAllFriendPoint(
                    Error_Friend.SUCCESS,
                    Plus(CurrencyType.FriendPoint, Friends.Count(friend => friend.SendFriendPointRemainTime == 0)),
                    FriendPointWait
                )
        );

    public override void ReqReceiveAllFriendPoint(Action<Error_Friend, int>? callback) =>
        NextFrame(() =>
        {
            // The givers are collected before their flags are cleared, since a count made
            // afterwards would be 0. Clearing the flags keeps a repeated request from paying the
            // same points twice.
            var givers = Friends.FindAll(friend => friend.IsReceiveAbleFriendPoint);
            givers.ForEach(friend => friend.IsReceiveAbleFriendPoint = false);
            Park(ref ResReceiveAllFriendPointCallback, callback)
                .ResReceiveAllFriendPoint(Error_Friend.SUCCESS, Plus(CurrencyType.FriendPoint, givers.Count));
        });

    public override void ReqFindFriendByName(
        string target_hero_name,
        Action<Error_Friend, List<FriendData>>? callback
    ) =>
        NextFrame(() =>
        {
            // An empty result is reported as a missing hero, together with an empty list.
            var found = Strangers.Find(target_hero_name);
            Park(ref ResFindFriendByNameCallback, callback)
                .ResFindFriendByName(
                    found.Count == 0 ? Error_Friend.FAILED_NOT_EXIST_HERO : Error_Friend.SUCCESS,
                    found.ConvertAll(hero => Acquaintance(hero))
                );
        });

    /// <summary>
    /// Select also passes the position in the list, and LastSeen derives the time away from it. The
    /// same hero can therefore appear differently when the order of the request changes.
    /// </summary>
    public override void ReqGetConnectDatas(List<long> heroIdxs, Action<List<HeroConnectData>>? callback) =>
        NextFrame(() =>
            Park(ref ResGetConnectDatasCallback, callback).ResGetConnectDatas([.. heroIdxs.Select(LastSeen)])
        );

    public override void ReqRemoteHeroInfo(long hero_idx)
    {
        // Looked up apart from Known, which does not tell whether it found a guild member or a
        // stranger. That decides below where alliance and battle power come from.
        var member = OwnGuild.Members.Find(hero => hero.HeroDisplayData.HIDX == hero_idx);
        var hero = Known(hero_idx);
        _receiver.ResRemoteHeroInfo(
            Error_Remote.SUCCESS,
            new()
            {
                ZParamID = hero.HeroZParamID,
                AllianceType = (byte)(member is null ? Strangers.RealmOf(hero) : Me.CurrentAlliance),
                HeroLevel = hero.HeroLevel,
                BattlePower = member?.BattlePower ?? Strangers.PowerOf(hero),
                HeroName = hero.HeroName,
                HeroShapeData = new(),
            }
        );
    }

    public override void ReqBlockedHeroes(Action<List<BlockedData>>? callback) =>
        NextFrame(() => Park(ref ResBlockedHeroesCallback, callback).ResBlockedHeroes([.. Journal.Blocked]));

    public override void ReqBlockHero(bool block, long heroIdx, Action<Error_Remote, BlockedData>? callback) =>
        NextFrame(() =>
        {
            // Built for unblocking too, because the answer names the hero in both cases.
            BlockedData entry = new() { HeroDisplayData = Known(heroIdx) };
            // Any earlier entry goes first. Blocking twice thus leaves one entry, and unblocking
            // is nothing more than this removal.
            Journal.Blocked.RemoveAll(other => other.HeroDisplayData.HIDX == heroIdx);
            if (block)
                Journal.Blocked.Add(entry);
            Park(ref ResBlockHeroCallback, callback).ResBlockHero(Error_Remote.SUCCESS, entry);
        });

    /// <summary>
    /// The answer reports the hero as logged out, with map 0 and a zero position.
    /// </summary>
    public override void Send_ReqOtherCharacterLocationInfo(
        long otherHeroIdx,
        Action<Error_Remote, int, Vector3>? callback
    ) =>
        NextFrame(() =>
            Park(ref ResOtherCharacterLocationInfoCallback, callback)
                .Send_ResOtherCharacterLocationInfo(Error_Remote.FAILED_AUTOPLAY_TARGET_LOGOUT, 0, Vector3.Zero)
        );

    public override void ReqMegaphone(string content, Action<ErrorResult, List<ItemData>, List<CostData>>? callback) =>
        NextFrame(() =>
        {
            // This answer covers only the ticket, which is taken from the bag; the text travels
            // separately through the chat sender below.
            Park(ref ResMegaphoneCallback, callback)
                .ResMegaphone(ErrorResult.SUCCESS, [.. Take((int)_ID_Item.Item_Chat_ticket, 1)], []);
            Interface.sender<IChatSender>().ReqChat(ChatType.Megaphone, ChannelType.Alliance, content);
        });

    public override void Req_GetSaveChatList(Action<List<IntStringPair>>? callback) =>
        NextFrame(() => Park(ref ResGetSaveChatListCallback, callback).Res_GetSaveChatList([]));

    public override void ReqUseEmotion(int emotionZParamID, Action? callback) =>
        NextFrame(() => Park(ref ResUseEmotionCallback, callback).Res_UseEmotion());

    /// <summary>
    /// The duel is turned down within the call itself, without waiting for the next frame.
    /// </summary>
    public override void Req_HeroDuelInvite(long hIdx, Action<Error_HeroDuel>? callback) =>
        Park(ref Res_HeroDuelInviteCallback, callback)
            .Res_HeroDuelInvite(Error_HeroDuel.FAILED_TARGET_HERO_REJECT_DUEL);

    public override void Req_HeroDuelInviteAccept(bool isAccept, Action<Error_HeroDuel>? callback) =>
        Park(ref Res_HeroDuelInviteAcceptCallback, callback).Res_HeroDuelInviteAccept(Error_HeroDuel.SUCCESS);

    /// <summary>
    /// The player's hero leads three strangers. The health values are set against the maximum of
    /// 50000 in PartyMember, so the members start at 20, 20, 30 and 40 percent. Strangers 80 to 82
    /// lie outside the range recommended as friends.
    /// </summary>
    private static List<PartyMemberData> _CreateDummyPartyMember() =>
        [
            PartyMember(OwnHero, 10000, leads: true),
            PartyMember(Strangers.Of(80), 10000),
            PartyMember(Strangers.Of(81), 15000),
            PartyMember(Strangers.Of(82), 20000),
        ];

    /// <param name="leads">The player's own hero. The others are out on the moor.</param>
    private static PartyMemberData PartyMember(HeroDisplayData hero, int health, bool leads = false) =>
        new()
        {
            IsOwner = leads,
            CurHP = health,
            MaxHP = 50000,
            BattlePower = OfflineAccount.Find(hero.HIDX)?.BattlePower ?? Strangers.PowerOf(hero),
            HeroZoneData = new()
            {
                HIDX = hero.HIDX,
                HeroZParamID = hero.HeroZParamID,
                Level = hero.HeroLevel,
                HeroName = hero.HeroName,
                ZoneZParamID = (int)(leads ? OfflineAccount.HomeOf(Me.CurrentAlliance) : _ID_Map.WM_Wilds),
            },
        };

    /// <summary>
    /// Describes a running search as a room. The party's members are counted on the side of the
    /// hero's own alliance, and the other side stays at 0.
    /// </summary>
    private static MatchingRoomData Room(MultiMatchInfo match)
    {
        var members = (byte)Me.PartyDataContainer.GetMemberDataList().Count;
        var onSideA = Me.CurrentAlliance == AllianceType.Verere;
        return new()
        {
            modeType = (byte)match.MapType,
            zoneZParamID = match.MapZParamID,
            isSearching = match.MatchState == MatchState.Group_RoomSearch,
            count_A = onSideA ? members : default,
            count_B = onSideA ? default : members,
        };
    }

    private static FriendData Befriended(HeroDisplayData hero) => Acquaintance(hero, Shared.FriendState.Accepted);

    private static FriendData Acquaintance(HeroDisplayData hero, Shared.FriendState state = Shared.FriendState.None) =>
        new()
        {
            HeroDisplayData = hero,
            IsNew = true,
            FriendState = state,
        };

    /// <summary>
    /// Makes up a last visit from the place in the list. Places 0 and 3 come out as online, on a
    /// map and with a time of 0. Place 1 was last seen 10000 seconds ago, place 2 20000 and place 4
    /// 40000, each with map 0.
    /// </summary>
    private static HeroConnectData LastSeen(long heroIdx, int place)
    {
        const int OnlinePlace = 3;
        var away = place == OnlinePlace ? 0 : 10000 * place;
        return new()
        {
            HIDX = heroIdx,
            HeroName = Me.FriendContainer.GetFriendInfoByIndex(heroIdx)?.Name ?? "",
            ZoneZParamID = away == 0 ? (int)_ID_Map.WM_Grass_01 : 0,
            LastPlayUnixTime = away == 0 ? 0 : (int)(Time.UtcNow - DateTime.UnixEpoch).TotalSeconds - away,
        };
    }

    /// <summary>A dungeon's group is joined by three testers, one each second. Battles are searched for alone.</summary>
    private void GatherGroup(byte mode, int zoneID, bool startsAtOnce)
    {
        const byte DungeonGroup = 4;
        // Dungeons gather a group of four; in other modes the hero counts as a full group.
        var size = (ZoneKind)mode is ZoneKind.MT_EliteDungeon or ZoneKind.MT_EventEliteDungeon ? DungeonGroup : (byte)1;
        _receiver.Send_MatchingGroup_Create(mode, zoneID, 0, startsAtOnce);
        // A group of one has nobody to wait for, so this notice is left out for it.
        if (size > 1)
            After(1, () => _receiver.Send_MatchingGroup_CreateInfo(mode, zoneID, 0, 1, size, startsAtOnce));
        // The group is complete after 4 - 0.9 = 3.1 seconds in a dungeon, which is later than the
        // notice at one second, and after 0.1 seconds when searching alone.
        After(
            size - 0.9f,
            () =>
            {
                _receiver.Send_MatchingGroup_Info(mode, zoneID, Error_GroupMatching.SUCCESS, 0, []);
                // The search starts only once the client has been told that the group is complete.
                Search(mode, zoneID, startsAtOnce);
            }
        );
    }
}
