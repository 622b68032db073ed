using Shared;
using ZV.UI;

namespace ZV.Logic;

// Invitations and requests to join that have arrived. The newest of each kind is shown on a helper card.
public static partial class Party
{
    /// <summary>Seconds, despite the name, that the player has to answer.</summary>
    public const float REMAIN_TIME_MILLISEC = 15;

    private static readonly Inbox _invitations = new(join: false);
    private static readonly Inbox _joinRequests = new(join: true);

    public static void Receive_SendInviteToParty(HeroZoneData applicant_hero_zone_data)
    {
        var hero = applicant_hero_zone_data.HIDX;
        if (_invitations.Find(hero) is not null)
            return;

        if (Heroes.CheckGameOptionType(hero, GameOptionType.Option_Game_PartyInvite))
        {
            RequestRefuseToParty(false, hero, RefusedByOption, null);
            return;
        }

        Ui?.CloseViewMode();
        _invitations.Add(applicant_hero_zone_data);
    }

    public static void Receive_SendJoinToParty(HeroZoneData target_hero_zone_data)
    {
        if (_joinRequests.Find(target_hero_zone_data.HIDX) is null)
            _joinRequests.Add(target_hero_zone_data);
    }

    public static void OpenQuickMessageWindow()
    {
        if (WorldScreen.Window<WinPartyQuickMessage>() is not { } window)
            return;

        var inbox = InboxOf(join: Me.PartyDataContainer.IsPartyLeader());
        window.ChangeMessageTypeMode(inbox.Kind);
        window.BuildPartyMessageItemGrid(inbox.Entries);
        window.Open();
    }

    private static Inbox InboxOf(bool join) => join ? _joinRequests : _invitations;

    /// <summary>The entries of one kind that await an answer, and the card that asks about them.</summary>
    private sealed class Inbox(bool join)
    {
        private const int RememberedNotices = 3;

        // Oldest first; the last is the one on the card.
        private readonly List<AskingHeroInfo> _notices = [];

        // A challenge to a duel has a card of the same type.
        private HelperCard? _card;

        public bool Join => join;
        public PartyData.QuickMsgType Kind => join ? PartyData.QuickMsgType.Join : PartyData.QuickMsgType.Invite;
        public List<PartyData> Entries =>
            join ? Me.PartyDataContainer.GetJoinDataList() : Me.PartyDataContainer.GetInviteDataList();

        private HelperCard.Type CardType => join ? HelperCard.Type.PartyNoticeJoin : HelperCard.Type.PartyNoticeInvite;

        public PartyData? Find(long heroIdx) => Entries.Find(entry => entry.heroIdx == heroIdx);

        /// <summary>By their own mark, as others may have run out while an answer was under way.</summary>
        public void RemoveAnswered()
        {
            Entries.RemoveAll(entry => entry.inviteOrJoinRequested);
            // The list of messages answers what the card still asks.
            if (_card != null && _notices is [.., var shown] && Find(shown.heroIdx) is null)
                ShowNext(shown);
        }

        /// <param name="kept">How many of the newest stay.</param>
        public void Forget(int kept = 0) => _notices.RemoveRange(0, Math.Max(0, _notices.Count - kept));

        public void Add(HeroZoneData hero)
        {
            var entry = _HeroZoneDataToPartyData(hero);
            entry.quickMessageType = Kind;
            if (join)
                Me.PartyDataContainer.AddJoinData(entry);
            else
                Me.PartyDataContainer.AddInviteData(entry);

            DeleteCard();
            _notices.Add(new(hero.HIDX, hero.HeroName));
            if (_notices.Count > RememberedNotices)
                _notices.RemoveAt(0);
            ShowCard(_notices[^1], REMAIN_TIME_MILLISEC);
        }

        public void DeleteCard()
        {
            WorldScreen.HelperCards?.DeleteHelperCard(_card);
            _card = null;
        }

        /// <summary>A journey takes the card away, and what arrives during a load has none.</summary>
        public void ShowWaiting()
        {
            if (_card == null && _notices is [.., var newest] && Find(newest.heroIdx) is { } entry)
                ShowCard(newest, entry.remainMilliSecTime);
        }

        private void ShowCard(AskingHeroInfo notice, float secondsLeft)
        {
            if (
                WorldScreen.HelperCards?.CreateHelperCard<HelperCard_AskIntention>(
                    CardType,
                    HelperCardManager.HelperAttachLine.Top,
                    true
                )
                is not { } card
            )
                return;

            _card = card;
            card.SetDescription(
                (join ? T_HELPER_CARD_RECV_PARTY_ENTERREQUEST : T_HELPER_CARD_RECV_PARTY_INVITE).Text(notice.name),
                ""
            );
            card.TellIfCovered();
            card.SetRemainTime(secondsLeft, REMAIN_TIME_MILLISEC);
            card.SetAlarmIcon(Me.PartyDataContainer.RemainQuickMsg());
            card.ActionShowAlarms = OpenQuickMessageWindow;
            card.ActionAccept = () =>
            {
                card.SetActiveTimer(false);
                // One party is enough, but a leader may let in several heroes.
                if (join)
                    _notices.Remove(notice);
                else
                    Forget();
                RequestAcceptToParty(join, notice.heroIdx);
            };
            card.ActionRefuse = card.ActionDisplaytimeOver = () =>
            {
                card.SetActiveTimer(false);
                RequestRefuseToParty(join, notice.heroIdx, RefusedByPlayer, null);
                ShowNext(notice);
            };
        }

        private void ShowNext(AskingHeroInfo answered)
        {
            DeleteCard();
            _notices.Remove(answered);
            if (_notices is [.., var newest] && Find(newest.heroIdx) is { } entry)
                ShowCard(newest, entry.remainMilliSecTime);
            else
                Forget();
        }
    }
}
