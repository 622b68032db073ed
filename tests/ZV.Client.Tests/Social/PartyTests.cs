/*
 * Tests the party logic by feeding it server messages and checking the requests, feed lines, chat
 * notices and helper cards that result. Update sends a member list whose first hero leads, and
 * Form does the same but empties the feed afterwards. Most state sits in Me.PartyDataContainer:
 * members, invitations, search results and recommendations. Invitations age only through the
 * container's update, so tests control expiry with its argument. Tests about cards call ShowCards
 * first, which installs a screen that has a card manager.
 */
using Shared;
using ZV.Logic;
using ZV.UI;
using static Shared.PartyUpdateType;
using State = ZV.UI.PartyMemberPortrait.State;

namespace ZV.Tests;

public sealed class PartyTests : SocialTest
{
    private const int Field = (int)_ID_Map.WM_Grass_01;

    /// <summary>
    /// Evaluated anew at each use, in the container's order, so it reflects the latest update.
    /// </summary>
    private static IEnumerable<long> Members =>
        Me.PartyDataContainer.GetMemberDataList().Select(member => member.heroIdx);

    /// <summary>
    /// Each case starts with heroes 1, 77 and 2, led by 1, and then receives the given list. The
    /// party ends with size 0 when the own hero is missing from the list or alone in it. A
    /// StateUpdate removes nobody: hero 2 is missing from its list, yet 3 members remain. Feed
    /// lines are joined with a bar, so the sixth case expects two of them.
    /// </summary>
    [Theory]
    [InlineData(Join, new long[] { 1, HeroIdx, 2, 3 }, 4, "H3 joined the party.")]
    [InlineData(Leave, new long[] { 1, HeroIdx }, 2, "H2 left the party.")]
    [InlineData(Expel, new long[] { 1, HeroIdx }, 2, "H2 was removed from the party.")]
    [InlineData(Expel, new long[] { 1, 2 }, 0, "You were removed from the party.")]
    [InlineData(TurnOverOwner, new long[] { 2, HeroIdx, 1 }, 3, "H2 is now the party leader.")]
    [InlineData(Leave, new long[] { HeroIdx }, 0, "H1 left the party.|H2 left the party.")]
    [InlineData(StateUpdate, new long[] { 1, HeroIdx }, 3, "")]
    public void UpdatesAreMergedAndAnnounced(PartyUpdateType reason, long[] heroes, int size, string feed)
    {
        Form(1, HeroIdx, 2);
        Update(reason, heroes);
        Assert.Equal((size, feed), (Members.Count(), string.Join('|', TakeFeed())));
        // The chat is told about the party after an update: joined while members remain, left when
        // none do.
        Assert.Equal(size > 0 ? "SendJoinParty" : "SendLeftParty", Said[^1].Name);
    }

    [Fact]
    public void JoiningDuringAMapLoadKeepsTheLoadsCallback()
    {
        var loaded = false;
        // This request stays open while the join arrives. The update must not discard its
        // callback, since the map load waits for it.
        Party.RequestGetPartyInfo(() => loaded = true);
        Update(Join, 1, HeroIdx, 2);
        Assert.Equal(["You joined H1's party."], TakeFeed());
        Party.ReceiveGetPartyInfo(Error_Party.Sucess, [], 0, new());
        Assert.True(loaded);
    }

    [Fact]
    public void NobodyJoinsByAMapLoad()
    {
        // While the map is loading the members are still merged, but no line reaches the feed.
        World.Instance.LoadCompleted = false;
        Update(Enter, 1, HeroIdx, 2);
        Assert.Equal((3, 0), (Members.Count(), TakeFeed().Count));
    }

    [Fact]
    public void ALeaderRefusesEveryApplicantBeforeLeaving()
    {
        // The own hero comes first and therefore leads, so applicants can reach him.
        Form(HeroIdx, 1, 2);
        Party.Receive_SendJoinToParty(Person(8));
        Party.Receive_SendJoinToParty(Person(9));
        Party.ReqPartyLeavePopup();
        Confirm(T_SYSTEM_MESSAGE_RECONFIRM_PARTY_LEAVE);
        // Refusals go out one at a time. Only the first is sent on confirmation; each successful
        // reply releases the next request, and the leave comes last.
        Assert.Single(Sent);
        Party.ReceiveRefuseToParty(Error_Party.Sucess, true, 0);
        Party.ReceiveRefuseToParty(Error_Party.Sucess, true, 0);
        Assert.Equal(["ReqRefuseToParty", "ReqRefuseToParty", "ReqLeaveFromParty"], SentNames);
        // Members are still held while the leave is pending; the successful reply empties the
        // list.
        Party.ReceiveLeaveFromParty(Error_Party.Sucess);
        Assert.Empty(Members);
    }

    [Fact]
    public void ABrokenLeaveDoesNotResumeAtALaterRefusal()
    {
        Form(HeroIdx, 1);
        Party.Receive_SendJoinToParty(Person(8));
        Party.Receive_SendJoinToParty(Person(9));
        Party.RequestLeaveFromPartyAfterAllJoinRefuse();
        // A plain failure breaks the chain before hero 9 is refused and before the leave is sent.
        Party.ReceiveRefuseToParty(Error_Party.Failed, true, 0);
        // This refusal is independent of the leave. Its success must not be taken for the next
        // step of the broken chain.
        Party.RequestRefuseToParty(true, 9, 0, null);
        Party.ReceiveRefuseToParty(Error_Party.Sucess, true, 0);
        Assert.DoesNotContain("ReqLeaveFromParty", SentNames);

        // Whoever could not be refused is gone, and in nobody's way.
        Party.RequestLeaveFromPartyAfterAllJoinRefuse();
        Assert.Equal("ReqLeaveFromParty", SentNames.Last());
    }

    [Fact]
    public void AnApplicantWhoHasGoneDoesNotKeepTheLeaderFromLeaving()
    {
        Form(HeroIdx, 1);
        Party.Receive_SendJoinToParty(Person(8));
        Party.RequestLeaveFromPartyAfterAllJoinRefuse();
        // Unlike Failed, NotOnlinePlayer counts as dealt with, so the chain moves on to the leave.
        Party.ReceiveRefuseToParty(Error_Party.NotOnlinePlayer, true, 0);
        Assert.Equal(["ReqRefuseToParty", "ReqLeaveFromParty"], SentNames);
    }

    [Fact]
    public void InvitingNeedsTheLeadRoomAndNoBlock()
    {
        // Three obstacles are tried in turn: the invited hero is blocked, another hero leads, and
        // the party is full with four members. Each shows its own message and sends no request.
        Friend.SendBlockHero(true, 8);
        Party.RequestInviteToParty(8, null);
        Confirm(T_MB_MESSAGE_FRIEND_BLOCK_PARTY_INVITE2);
        Form(1, HeroIdx);
        Party.RequestInviteToParty(9, null);
        Confirm(T_SYSTEM_MESSAGE_PARTY_INVITE_ONLY_LEADER);
        Form(HeroIdx, 1, 2, 3);
        Party.RequestInviteToParty(9, null);
        Confirm(T_SYSTEM_MESSAGE_PARTY_DONT_MORE_INVITE);
        Assert.Empty(Sent);
    }

    [Fact]
    public void TheCardShowsTheNewestInvitationAndThenTheOneBefore()
    {
        var cards = ShowCards();
        // Assert.Single makes each call also check that exactly one question is on screen.
        HelperCard_AskIntention Card() => Assert.Single(cards.GetAllHelperCardList<HelperCard_AskIntention>());

        // Hero 2 asks twice but is kept once, so the invitations are 1, 2 and 3, and the card
        // shows 3.
        foreach (var hero in new[] { 1, 2, 2, 3 })
            Party.Receive_SendInviteToParty(Person(hero));
        Card().ActionRefuse!();
        // The reply removes hero 3 and the card turns to hero 2, the next newest.
        Party.ReceiveRefuseToParty(Error_Party.Sucess, false, 0);
        Card().ActionAccept!();
        Party.ReceiveAcceptToParty(Error_Party.NotExistParty, false, false);

        Assert.Equal(
            [("ReqRefuseToParty", 3L), ("ReqAcceptToParty", 2L)],
            Sent.Select(request => (request.Name, (long)request.Arguments[1]!))
        );
        // The failed acceptance drops hero 2 from the list. Hero 1 is still listed, though no card
        // is showing for him.
        Assert.Equal(1, Assert.Single(Me.PartyDataContainer.GetInviteDataList()).heroIdx);
        Assert.Empty(cards.GetAllHelperCardList<HelperCard_AskIntention>());

        // A leader is asked about each applicant in turn.
        Party.Receive_SendJoinToParty(Person(8));
        Party.Receive_SendJoinToParty(Person(9));
        // Applicants too are shown newest first, 9 before 8. The first argument is true for
        // applicants and false for invitations.
        foreach (var hero in new[] { 9, 8 })
        {
            Card().ActionAccept!();
            Assert.Equal([true, (long)hero], Sent[^1].Arguments);
            Party.ReceiveAcceptToParty(Error_Party.Sucess, true, false);
        }
        Assert.Empty(cards.GetAllHelperCardList<HelperCard_AskIntention>());

        // The list of messages may answer ahead of the card.
        Party.Receive_SendJoinToParty(Person(8));
        Party.Receive_SendJoinToParty(Person(9));
        // Hero 9 is refused without using the card that shows him, so the card must move to hero 8
        // before it is accepted.
        Party.RequestRefuseToParty(true, 9, 0, null);
        Party.ReceiveRefuseToParty(Error_Party.Sucess, true, 0);
        Card().ActionAccept!();
        Assert.Equal([true, 8L], Sent[^1].Arguments);
    }

    [Fact]
    public void OfTwoWhoInvitedEachOtherNobodyDeclines()
    {
        Form(1, HeroIdx);
        // H1 is already a fellow member, so a refusal in his name is not announced. H2 is no
        // member, and his is.
        Party.Receive_SendRefuseToParty(false, 0, "H1");
        Party.Receive_SendRefuseToParty(false, 0, "H2");
        Assert.Equal(["H2 declined your invitation."], TakeFeed());
    }

    [Fact]
    public void AnAnswerCountsForItsHeroThoughAnotherInvitationRanOutMeanwhile()
    {
        var party = Me.PartyDataContainer;
        Party.Receive_SendInviteToParty(Person(8));
        // Hero 8's invitation gets a head start of 10, so that it runs out while hero 9's is still
        // valid.
        party.update(10f);
        Party.Receive_SendInviteToParty(Person(9));
        Party.RequestRefuseToParty(false, 9, 0, null);
        // Hero 8 reaches 15 and expires, while hero 9 is only at 5 and his refusal is still
        // unanswered. The reply has to remove hero 9 by identity, not by position in the list.
        party.update(5f);
        Party.ReceiveRefuseToParty(Error_Party.Sucess, false, 0);
        // An expired invitation leaves on the update after the one that used up its time, hence
        // this empty step.
        party.update(0f);
        Assert.Empty(party.GetInviteDataList());
    }

    [Fact]
    public void AnInvitationLeavesADuelsCardAloneAndComesBackAfterAJourney()
    {
        var cards = ShowCards();
        Options.SetOptionValue(GameOptionType.Option_Game_ReceiveDuelInvite, 1);
        DuelPVP.SendHeroDuelInvite(9);
        // This first card belongs to the duel and is kept for comparing by reference.
        var duel = Assert.Single(Cards());
        Party.Receive_SendInviteToParty(Person(2));
        // The party's card was added last. Refusing it must leave the duel's card object
        // untouched.
        Cards()[^1].ActionRefuse!();
        Assert.Same(duel, Assert.Single(Cards()));

        // His party had ended, which must not silence him for good.
        Party.ReceiveRefuseToParty(Error_Party.NotExistParty, false, 0);
        Party.Receive_SendInviteToParty(Person(2));
        // The duel's card is still there, and the new invitation adds the second.
        Assert.Equal(2, Cards().Count);

        // Clearing removes both cards but not the invitation data, so the refresh brings back the
        // party's card alone.
        cards.Clear();
        Host.Step();
        Party.RefreshMemberUI(updateMiniMap: false);
        Assert.Single(Cards());

        // A lost connection empties the list, and he may ask again before all is made ready.
        Me.PartyDataContainer.GetInviteDataList().Clear();
        Party.Receive_SendInviteToParty(Person(2));
        // Preparing and refreshing must not add a second card for the same hero, and the one shown
        // must still close when refused.
        Party.prepare();
        Party.RefreshMemberUI(updateMiniMap: false);
        Assert.Single(Cards()).ActionRefuse!();
        Assert.Empty(Cards());

        List<HelperCard_AskIntention> Cards() => cards.GetAllHelperCardList<HelperCard_AskIntention>();
    }

    /// <summary>
    /// Health is out of 100: 16 is normal, 15 is a warning and 0 is dead. Zone 0 means standby, and
    /// another map means a different channel. Of these only death and standby keep the party from
    /// matching.
    /// </summary>
    [Theory]
    [InlineData(Field, 16, State.SameChannel, true)]
    [InlineData(Field, 15, State.HPWarning, true)]
    [InlineData(Field, 0, State.Die, false)]
    [InlineData(0, 50, State.StandBy, false)]
    [InlineData((int)_ID_Map.WM_B_Grass_01, 1, State.NotSameChannel, true)]
    public void AMembersConditionDecidesItsPortraitAndMatching(int zone, int hp, State state, bool mayMatch)
    {
        Form(1, HeroIdx);
        Party.Send_SyncPartyMember(1, 5, hp, 100, zone, default, 0);
        Assert.Equal((state, mayMatch), (Me.PartyDataContainer.GetMemberData(1)!.state, Party.CheckNOAdmission()));
    }

    [Fact]
    public void RecommendationsAreThrottledAndFiltered()
    {
        var redraws = 0;
        Party.RequestGetRecommendPartyHero(() => redraws++);
        // Hero 1 gets a hero class and hero 2 does not, so only the first survives the filter.
        var known = Person(1);
        known.HeroZParamID = (int)_ID_Hero.H_Mage;
        Party.ReceiveGetRecommendPartyHero(
            Error_Party.Sucess,
            [new() { HeroZoneData = known }, new() { HeroZoneData = Person(2) }]
        );
        // So soon after the first, this call sends no request, yet its callback still runs: one
        // request, two redraws, one hero listed.
        Party.RequestGetRecommendPartyHero(() => redraws++);
        Assert.Equal((1, 2, 1), (Sent.Count, redraws, Me.PartyDataContainer.GetRecommandHeroListDataList().Count));
    }

    [Fact]
    public void WhoeverWasFoundAndAskedIsMarked()
    {
        Party.ReceiveFindPartyHeroByName(Error_Party.Sucess, [new() { HeroZoneData = Person(8) }]);
        Party.RequestInviteToParty(8, null);
        // Success marks the found hero as asked, so the list can show that an invitation is out.
        Party.ReceiveInviteToParty(Error_Party.Sucess, 0);
        Assert.True(Assert.Single(Me.PartyDataContainer.GetFindList()).inviteOrJoinRequested);

        Party.ReceiveFindPartyByComment(Error_Party.Sucess, [new() { PartyIdx = 3 }]);
        Party.RequestJoinToParty(3, 9);
        // The reply carries only a result, so the mark relies on the client remembering that it
        // asked party 3.
        Party.ReceiveJoinToParty(Error_Party.Sucess);
        Assert.True(Assert.Single(Me.PartyDataContainer.GetFindList()).inviteOrJoinRequested);
    }

    [Fact]
    public void AnUnansweredInvitationGoesAFrameAfterItsTime()
    {
        var party = Me.PartyDataContainer;
        // Eleven invitations are one too many, so the oldest is pushed out. Despite its name,
        // remainMilliSecTime counts in the same unit as the argument of update: 15 is used up by
        // update(15f).
        for (var hero = 1; hero <= 11; hero++)
            party.AddInviteData(
                new()
                {
                    heroIdx = hero,
                    remainMilliSecTime = hero <= 3 ? 15f : 99f,
                    inviteOrJoinRequested = hero == 3,
                }
            );
        // Clear leaves invitations in place, as the checks below depend on them.
        party.Clear();
        party.update(15f);
        // Heroes 1 and 2 had equal time, so hero 1 is missing because of the limit. Hero 2 is at
        // zero but goes only with the next update.
        Assert.Equal([2, 3], party.GetInviteDataList().Take(2).Select(invitation => invitation.heroIdx));

        party.update(0f);
        // Hero 3 ran out as well, but he stays because his invitation is marked as already
        // answered.
        Assert.Equal([3, 4], party.GetInviteDataList().Take(2).Select(invitation => invitation.heroIdx));
    }

    /// <summary>
    /// A leading zero is dropped, 2 and 5 give 25, 5 and 000 would give 5000 and is capped at 100,
    /// and Back on an empty field changes nothing.
    /// </summary>
    [Theory]
    [InlineData("", "0", "")]
    [InlineData("2", "5", "25")]
    [InlineData("5", "000", "100")]
    [InlineData("", "Back", "")]
    public void TheKeypadKeepsTheLevelInBounds(string level, string key, string typed) =>
        Assert.Equal(typed, WinPartySetting.Typed(level, key));

    private HelperCardManager ShowCards()
    {
        AddContent("Screens/Cards.xml", """<WorldScreen parts="UIPrefab_WigMainHelper" />""");
        // The previous screen is destroyed before the new one is installed. WorldScreen.Main is
        // read again only after two frames, because the old reference is no longer valid.
        WorldScreen.Main!.SceneObject.DestroyNow();
        World.Instance.setMainUI(
            Manager.Instance.InstallScreen(ResourceManager.Instance.Load<WorldMainUI>("Screens/Cards")!)
        );
        Host.Step(2);
        return WorldScreen.Main!.GetHelperCardManager()!;
    }

    /// <summary>
    /// The name is built from the index, which lets tests expect feed lines such as H3.
    /// HeroZParamID is left unset, which matters to the recommendation filter.
    /// </summary>
    private static HeroZoneData Person(long idx) =>
        new()
        {
            HIDX = idx,
            HeroName = $"H{idx}",
            ZoneZParamID = Field,
        };

    /// <summary>The first hero leads.</summary>
    private static void Update(PartyUpdateType reason, params long[] heroes) =>
        Party.Received_UpdatePartyMemberDatas(
            reason,
            [
                .. heroes.Select(idx => new PartyMemberData
                {
                    HeroZoneData = Person(idx),
                    IsOwner = idx == heroes[0],
                    CurHP = 100,
                    MaxHP = 100,
                }),
            ],
            42
        );

    /// <summary>
    /// Forms the party through an Enter update and discards any feed lines, so a test sees only
    /// what follows.
    /// </summary>
    private static void Form(params long[] heroes)
    {
        Update(Enter, heroes);
        TakeFeed();
    }
}
