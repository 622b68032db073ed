/*
 * Plays the server's side of group matching against the client: a matching is announced, its start
 * is inquired, and then it is accepted, cancelled or failed. The tests watch the matching held in
 * MultiMatchContainer, the IsWaitEnterMultiMatch flag and the message box on top. Time moves
 * through Host.Run, and a reply is given by invoking the callback that travels as the last
 * argument of a sent request.
 */
using Shared;
using ZV.Logic;
using ZV.UI;
using static Shared.Error_GroupMatching;

namespace ZV.Tests;

public sealed class MatchingTests : SocialTest
{
    private const DesignMapType Elite = DesignMapType.MT_EliteDungeon;
    private const DesignMapType Occupy = DesignMapType.MT_Occupy;

    public MatchingTests() =>
        MultiMatch.Received_UpdateMatchingRule([
            new() { ModeType = (byte)Elite, MaxValue = 4 },
            new() { ModeType = (byte)Occupy, MaxValue = 20 },
        ]);

    [Fact]
    public void ARunningMatchingIsNotStartedTwiceAndKeepsItsStartTime()
    {
        MultiMatch.Received_MatchingGroup_Info(Elite, 5, SUCCESS, 7, []);
        var started = Me.MultiMatchContainer.FindMatching(Elite)!.MatchingTime;
        Error_GroupMatching? result = null;
        // A matching for this mode already runs, so the callback gets the failure at once and
        // nothing is sent.
        MultiMatch.Req_MatchingGroup_Create(Elite, 5, false, answer => result = answer);
        Assert.Equal(FAILED_FAIL, result);
        Assert.Empty(Sent);

        // Time has to pass here; otherwise a start time overwritten by the room list could equal
        // the one remembered above.
        Host.Run(3);
        MultiMatch.Received_MatchingRoomList(7, [new() { modeType = (byte)Elite, count_A = 2 }]);
        var matching = Assert.Single(Me.MultiMatchContainer.GetMatchingList());
        Assert.Equal(
            (MatchState.Group_Room, 2, started),
            (matching.MatchState, matching.UserCount_A, matching.MatchingTime)
        );
    }

    [Theory]
    [InlineData(Elite, true)]
    [InlineData(Occupy, false)]
    public void AnUnansweredStartIsAcceptedExceptForAnOccupationWar(DesignMapType mapType, bool accepts)
    {
        (SharedConstants.MATCHING_MAX_TIME, SharedConstants.MATCHING_AUTO_ENTER_TIME) = (2, 2);
        MultiMatch.Received_MatchingGroup_Info(mapType, 5, SUCCESS, 7, []);
        MultiMatch.Received_MatchedGame_Start_Inquire(mapType, 5, 7, 9, false);
        Assert.True(Me.IsWaitEnterMultiMatch);
        // Both limits are 2, so a run of 4 passes them without the player answering, and the
        // client sends its own answer.
        Host.Run(4);

        var request = Assert.Single(Sent);
        // The fifth argument says whether the start is accepted: true for the elite dungeon, false
        // for the occupation war.
        Assert.Equal(accepts, request.Arguments[4]);
        ((Action<Error_GroupMatching>)request.Arguments[^1]!)(SUCCESS);
        // The matching is gone in both cases, but the client goes on waiting for entry only where
        // it accepted.
        Assert.Equal((false, accepts), (Me.MultiMatchContainer.HasMatching(), Me.IsWaitEnterMultiMatch));
    }

    [Fact]
    public void AMatchThatACompanionCallsOffBeforeTheAnswerIsNotAboutToStart()
    {
        SharedConstants.MATCHING_AUTO_ENTER_TIME = 2;
        MultiMatch.Received_MatchingGroup_Info(Elite, 5, SUCCESS, 7, []);
        MultiMatch.Received_MatchedGame_Start_Inquire(Elite, 5, 7, 9, false);
        Host.Run(4);
        // The cancellation falls between the automatic request and its reply. The late SUCCESS
        // must then not open a message box.
        MultiMatch.Received_Matching_Cancel(Elite, 5, 7, new());
        ((Action<Error_GroupMatching>)Assert.Single(Sent).Arguments[^1]!)(SUCCESS);
        Assert.Null(MessageBoxManager.Instance.GetTop());
    }

    [Fact]
    public void AFailedEntryLetsPortalsWorkAgain()
    {
        MultiMatch.Received_MatchingGroup_Info(Elite, 5, SUCCESS, 7, []);
        MultiMatch.Received_MatchedGame_Start_Inquire(Elite, 5, 7, 9, false);
        // A failed entry must clear both the matching and the waiting flag, and close the
        // inquiry's box.
        MultiMatch.ReceiveMatchingEnterFail(Elite, FAILED_FAIL, []);
        Assert.Equal((false, false), (Me.MultiMatchContainer.HasMatching(), Me.IsWaitEnterMultiMatch));
        Assert.Null(MessageBoxManager.Instance.GetTop());
    }

    [Fact]
    public void AMatchingKeepsItsStartAndTheRuleItBeganWith()
    {
        var began = Time.UtcNow;
        // This replaces the constructor's maximum of 4, so the matching begins under a maximum of
        // 3.
        Me.MultiMatchContainer.UpdateMatchingRule(new() { ModeType = (byte)Elite, MaxValue = 3 });
        Me.MultiMatchContainer.MatchingInfoUpdate(Elite, 1, MatchState.CreateGroup_Joined, 1, 0, 0, 0);
        Host.Run(1f);
        Me.MultiMatchContainer.UpdateMatchingRule(
            new()
            {
                ModeType = (byte)Elite,
                MaxValue = 5,
                AllTimeOpen = true,
            }
        );
        // The second update changes the state of the existing entry and adds no other. Its maximum
        // stays 3 although the rule now says 5, while IsAllTimeOpen already follows the new rule.
        Me.MultiMatchContainer.MatchingInfoUpdate(Elite, 1, MatchState.Group_Room, 2, 2, 0, 0);

        var matching = Assert.Single(Me.MultiMatchContainer.GetMatchingList());
        Assert.Equal(
            (began, 3, MatchState.Group_Room),
            (matching.MatchingTime, matching.MatchMaxCount, matching.MatchState)
        );
        Assert.True(Me.MultiMatchContainer.IsAllTimeOpen(Elite));
    }
}
