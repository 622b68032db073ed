using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private const int FriendPointWait = 120;
    private const int FirstRecommended = 11;
    private const int SecondsToAccept = 3;
    private const int SecondsToGiveBack = 20;

    private static List<FriendInfo> Friends => Me.FriendContainer.GetFriendInfoList(FriendState.Friend) ?? [];

    public override void ReqGetFriendInfo(Action? callback) =>
        Park(ref ResGetFriendInfoCallback, callback)
            .ResGetFriendInfo([
                .. Journal.Friends.Select(Strangers.Find).OfType<HeroDisplayData>().Select(hero => Befriended(hero)),
            ]);

    public override void ReqGetRecommendFriendInfo(Action<int>? callback) =>
        NextFrame(() =>
            Park(ref ResGetRecommendFriendInfoCallback, callback)
                .ResGetRecommendFriendInfo(
                    [
                        .. Numbered(FirstRecommended, 17, place => Strangers.OfRealm(Me.CurrentAlliance, place))
                            .Where(hero => !Journal.Friends.Contains(hero.HIDX))
                            .Select(hero => Acquaintance(hero)),
                    ],
                    60
                )
        );

    public override void ReqSendFriendRequest(long target_hero_idx, Action<Error_Friend>? callback) =>
        NextFrame(() =>
        {
            var isKnown = Journal.Friends.Contains(target_hero_idx);
            Park(ref ResSendFriendRequestCallback, callback)
                .ResSendFriendRequest(
                    !isKnown ? Error_Friend.SUCCESS
                    : Me.FriendContainer.IsFriend(target_hero_idx) ? Error_Friend.FAILED_ALREADY_ACCEPTED
                    : Error_Friend.FAILED_ALREADY_APPLICANT
                );
            if (isKnown || Strangers.Find(target_hero_idx) is not { } hero)
                return;

            Journal.Friends.Add(hero.HIDX);
            Journal.Pending.Add(SecondsToAccept, () => _receiver.Send_NewFriendInfo(Befriended(hero)));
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

    public override void ReqSendFriendPoint(long target_hero_idx, Action<Error_Friend, int, int, int>? callback) =>
        NextFrame(() =>
        {
            GiveTo(target_hero_idx);
            Park(ref ResSendFriendPointCallback, callback)
                .ResSendFriendPoint(
                    Error_Friend.SUCCESS,
                    target_hero_idx,
                    Plus(CurrencyType.FriendPoint, 1),
                    FriendPointWait
                );
        });

    public override void ReqReceiveFriendPoint(long target_hero_idx, Action<Error_Friend, int, int>? callback) =>
        NextFrame(() =>
        {
            Journal.FriendGiftsReceived.Remove(target_hero_idx);
            Park(ref ResReceiveFriendPointCallback, callback)
                .ResReceiveFriendPoint(Error_Friend.SUCCESS, target_hero_idx, Plus(CurrencyType.FriendPoint, 1));
        });

    public override void ReqSendAllFriendPoint(Action<Error_Friend, int, int>? callback) =>
        NextFrame(() =>
        {
            foreach (var friend in Friends.Where(friend => friend.SendFriendPointRemainTime == 0))
                GiveTo(friend.HeroIdx);
            Park(ref ResSendAllFriendPointCallback, callback)
                .ResSendAllFriendPoint(
                    Error_Friend.SUCCESS,
                    Plus(CurrencyType.FriendPoint, Friends.Count(friend => friend.SendFriendPointRemainTime == 0)),
                    FriendPointWait
                );
        });

    public override void ReqReceiveAllFriendPoint(Action<Error_Friend, int>? callback) =>
        NextFrame(() =>
        {
            var givers = Friends.FindAll(friend => friend.IsReceiveAbleFriendPoint);
            givers.ForEach(friend => friend.IsReceiveAbleFriendPoint = false);
            Journal.FriendGiftsReceived.Clear();
            Park(ref ResReceiveAllFriendPointCallback, callback)
                .ResReceiveAllFriendPoint(Error_Friend.SUCCESS, Plus(CurrencyType.FriendPoint, givers.Count));
        });

    public override void ReqFindFriendByName(
        string target_hero_name,
        Action<Error_Friend, List<FriendData>>? callback
    ) =>
        NextFrame(() =>
        {
            var found = Strangers.Find(target_hero_name);
            Park(ref ResFindFriendByNameCallback, callback)
                .ResFindFriendByName(
                    found.Count == 0 ? Error_Friend.FAILED_NOT_EXIST_HERO : Error_Friend.SUCCESS,
                    found.ConvertAll(hero => Acquaintance(hero))
                );
        });

    public override void ReqGetConnectDatas(List<long> heroIdxs, Action<List<HeroConnectData>>? callback) =>
        NextFrame(() =>
            Park(ref ResGetConnectDatasCallback, callback).ResGetConnectDatas([.. heroIdxs.Select(LastSeen)])
        );

    public override void ReqBlockedHeroes(Action<List<BlockedData>>? callback) =>
        NextFrame(() => Park(ref ResBlockedHeroesCallback, callback).ResBlockedHeroes([.. Journal.Blocked]));

    public override void ReqBlockHero(bool block, long heroIdx, Action<Error_Remote, BlockedData>? callback) =>
        NextFrame(() =>
        {
            BlockedData entry = new()
            {
                HeroDisplayData = Known(heroIdx),
                LastPlayTime = InGuild(heroIdx)?.UnixTime ?? LastSeen(heroIdx).LastPlayUnixTime,
            };
            Journal.Blocked.RemoveAll(other => other.HeroDisplayData.HIDX == heroIdx);
            if (block)
                Journal.Blocked.Add(entry);
            Park(ref ResBlockHeroCallback, callback).ResBlockHero(Error_Remote.SUCCESS, entry);
        });

    private static HeroConnectData LastSeen(long heroIdx)
    {
        const int OnlineDigit = 3;
        var digit = (int)(heroIdx % 10);
        var away = digit == OnlineDigit ? 0 : 10000 * digit;
        return new()
        {
            HIDX = heroIdx,
            HeroName = Me.FriendContainer.GetFriendInfoByIndex(heroIdx)?.Name ?? "",
            ZoneZParamID = away == 0 ? (int)_ID_Map.WM_Grass_01 : 0,
            LastPlayUnixTime = away == 0 ? 0 : Utility.UnixNow - away,
        };
    }

    private static FriendData Befriended(HeroDisplayData hero) => Acquaintance(hero, Shared.FriendState.Accepted);

    private static FriendData Acquaintance(HeroDisplayData hero, Shared.FriendState state = Shared.FriendState.None) =>
        new()
        {
            HeroDisplayData = hero,
            IsNew = true,
            FriendState = state,
            IsReceiveAbleFriendPoint = Journal.FriendGiftsReceived.Contains(hero.HIDX),
            SendFriendPointRemainTime = Clock.SecondsUntil(Journal.FriendGifts.GetValueOrDefault(hero.HIDX)),
        };

    /// <summary>A member or an applicant of any guild: the hero may have left the one where they met.</summary>
    private static GuildMemberData? InGuild(long heroIdx) =>
        Guilds.Select(guild => guild.Find(heroIdx)).FirstOrDefault(hero => hero is not null);

    /// <summary>Whom no guild holds any more may still be blocked.</summary>
    private static HeroDisplayData Known(long heroIdx) =>
        InGuild(heroIdx)?.HeroDisplayData
        ?? Strangers.Find(heroIdx)
        ?? Journal.Blocked.Find(blocked => blocked.HeroDisplayData.HIDX == heroIdx)?.HeroDisplayData
        ?? Strangers.Of(0);

    /// <summary>Whoever is given something gives something back.</summary>
    private void GiveTo(long friend)
    {
        Journal.FriendGifts[friend] = Time.UtcNow.AddSeconds(FriendPointWait);
        Journal.Pending.Add(
            SecondsToGiveBack,
            () =>
            {
                Journal.FriendGiftsReceived.Add(friend);
                _receiver.Send_ReceiveAbleFriendPoint(friend);
            }
        );
    }
}
