/*
 * Walks through the deathmatch window first, with its record, rewards, search option and ranking,
 * and then through one fight up to its result. The window part works by clicks, with tickets and
 * party changed in between to refuse or allow a search. From SendEnterDeathMatch on, the messages
 * of the match are fed in by hand, and the screen is checked after them. The search must have been
 * accepted before the match is entered, and the match must have started before giving up is
 * offered.
 */
using Shared;
using ZV.Network;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.GameClearType;

namespace ZV.Scenarios;

/// <summary>The deathmatch's window with its ranking and rewards, a fight and its result.</summary>
public sealed class DeathmatchLeague : PvpScenario
{
    protected override void Fight(Player player)
    {
        OpenBattle("DeathMatch_PVP");
        player.Picture("deathmatch-league", "20 played, 10 won", "50.00%");
        player.Click("RewardBtn");
        player.Picture("deathmatch-rewards", "Ranks 2 and 3");
        player.Click("CloseButton");
        player.Click("matchingInfoBtn");
        player.Picture("deathmatch-option", "the search widens");
        player.GoBack();
        player.Click("matchingCheckBtn");
        // The check box is remembered per account, 1 meaning ticked, and an account without an
        // entry reads as 0.
        Assert.Equal(1, Preferences.GetInt($"DeathmatchMatching_{Me.AccountIDX}", 0));

        player.Click("TabRankInfo");
        player.Picture("deathmatch-ranking", "100.00%");
        // Dragging is what makes the list ask for more: the wait below ends only when it holds
        // more entries than a single page.
        for (var drag = 0; drag < 6; drag++)
            player.Drag(new(700, 150), new(700, 500));
        player.WaitUntil(() => Me.RankContainer.GetRankListCount() > RankContainer.DeathmatchRankPageDataCount);

        // Without tickets the search button must go dead; three tickets bring it back for the
        // searches that follow.
        GiveTickets(0);
        player.WaitUntil(() => !player.CanClick("SearchButton"));
        GiveTickets(3);
        player.Click("SearchButton");
        // The first search is refused because the hero is still in a party. It can succeed only
        // once the member list is empty, hence the wait before the second one.
        Player.ExpectInFeed(
            T_SYSTEM_MESSAGE_MATCHING_CANT_PARTY_MATCHING,
            Logic.MultiMatch.GetMatchingName(DesignMapType.MT_DeathMatch)
        );
        Logic.Party.RequestFromPartyCallback(_ => { });
        player.WaitUntil(() => Me.PartyDataContainer.GetMemberDataList().Count == 0);
        Search("SearchButton", WinID.Deathmatch);

        var rival = Entry(Enemy);
        (rival.ZParamID, rival.AllianceType, rival.BattlePower) = ((int)_ID_Hero.H_Mage, 2, 5120);
        StartAt(0, -4);
        Receiver.SendEnterDeathMatch(
            "",
            0,
            0,
            MapPoint.PVP1,
            [Me.CurrentHeroList.Find(hero => hero.HIDX == MyIdx)!, rival],
            MyIdx,
            MyUnit
        );
        var match = Arrive<GameMode.PVP_Multi>("deathmatch-loading");
        Meet(Enemy, AllianceType.Zivaradi);
        Receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.StartGameing, 123);
        player.Picture("deathmatch-count");
        // During the countdown the exit button must do nothing. The same click asks its question
        // further down, when the match has started and the pause is over.
        player.Click("ExitBtn");
        Assert.False(player.Sees("Give up?"));
        player.WaitUntil(() => match.IsStartGame);
        Receiver.Send_ModePauseState((byte)DesignMapType.MT_DeathMatch, true, 90_000, 30_000);
        player.Picture("deathmatch-paused", "Reconnecting... (1/");
        Receiver.Send_ModePauseState((byte)DesignMapType.MT_DeathMatch, false, 90_000, 0);
        player.Click("ExitBtn");
        player.WaitForText("Give up?");
        // Declining keeps the match alive, so that its result can still arrive.
        player.ClickText("No");

        Receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.GameEnding, 3);
        // A defeat that carries a streak of 5 is shown as the end of that streak, and the negative
        // points keep their sign.
        Receiver.SendDeathMatch_Result(
            "a",
            new()
            {
                ClearType = (byte)GCT_Lose,
                ClearPoint = -12,
                Winningstreak = 5,
            }
        );
        Receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.GameEnd, 20);
        player.Picture("deathmatch-result", "Streak ended at 5", "-12", "Closing in");
        LeaveBy("Exit");
    }

    /// <summary>
    /// The count is the new total, not an addition: 0 takes away what tickets there were.
    /// </summary>
    private static void GiveTickets(int count) =>
        Logic.Items.updateCurrency(
            [GameSender_Internal.Total(CurrencyType.DeathMatchPVPTicket, count)],
            _ID_XRL_Action_ID.XRL_ACTION_DEATHMATCH
        );
}
