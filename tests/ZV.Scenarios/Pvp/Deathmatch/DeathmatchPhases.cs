/*
 * Checks the deathmatch mode itself rather than its window: who counts as the enemy, when the hero
 * may be controlled, and how one gets out. The match against a player is fed in message by message
 * and ends with a result and a lost connection. Two matches against the computer follow, set up by
 * FightComputer; the first is given up, the second is declared void. Each way out through the
 * lobby must be followed by EnterWorld before another match can begin.
 */
using Shared;
using ZV.GameMode;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>A deathmatch against a player, with a pause; then one against the computer, which is called off.</summary>
public sealed class DeathmatchPhases : PvpScenario
{
    protected override void Fight(Player player)
    {
        // The enemy is listed first on purpose: the players keep the order of the list, while
        // GetEnemyHero must go by who is not the own hero.
        Receiver.SendEnterDeathMatch("", 0, 0, MapPoint.PVP2, [Entry(Enemy), Entry(MyIdx)], MyIdx, MyUnit);
        PVP match = Arrive<PVP_Multi>();
        Meet(Enemy, AllianceType.Zivaradi);
        Assert.Equal(
            (Enemy, MyIdx, Enemy),
            (PVP.Player1_HeroIdx, PVP.Player2_HeroIdx, match.GetEnemyHero().get().HeroIdx)
        );
        Receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.EnterWaiting, 10);
        player.Picture("waiting", T_MESSAGE_MODE_START_WAITING.Text());
        Assert.False(Player.HasControl);
        Start(player, match);

        // A pause takes control away and its end returns it at once, without another countdown.
        Receiver.Send_ModePauseState((byte)DesignMapType.MT_DeathMatch, true, 90_000, 30_000);
        Assert.False(Player.HasControl);
        Receiver.Send_ModePauseState((byte)DesignMapType.MT_DeathMatch, false, 90_000, 0);
        Assert.True(Player.HasControl);

        Receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.GameEnding, 3);
        Assert.True(!Player.HasControl && UnitWith(Enemy)!.isExcludedSearching());
        // The reward is sent as a total of 77 coins, and the holdings must show that figure as
        // soon as the result is in.
        var coins = GameSender_Internal.Total(CurrencyType.AllianceCoin, 77);
        Receiver.SendDeathMatch_Result("a", new() { ClearType = (byte)GameClearType.GCT_Win, CostDatas = [coins] });
        Receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.GameEnd, 10);
        Assert.Equal((77, false), (Holdings.Of(CurrencyType.AllianceCoin), match.ReceiveGameResult()));

        // Whoever was leaving as the connection went is led out.
        UI.WorldScreen.DestroyOnTop<UI.DeathMatchResult>();
        // With the result window gone, the lost connection has no match to return to, so the
        // notice leads to the lobby.
        LostConnection.Lose(player);
        player.Confirm(text: T_MESSAGE_BOX_CONNECT_FAIL.Text());
        player.WaitForLobby();
        player.EnterWorld();

        // So is whoever gives up.
        FightComputer(player);
        // Giving up is confirmed but the leaving does not succeed, so the connection notice has to
        // lead the player out instead.
        LeaveInVain(() =>
        {
            player.GoBack();
            player.Confirm(text: T_DEATHMATCH_WARNING_GIVE_UP.Text());
        });
        player.Confirm(text: T_MESSAGE_BOX_CONNECT_FAIL.Text());
        player.WaitForLobby();
        player.EnterWorld();

        // The variable must take the new match, as the earlier ones are over and know nothing of
        // this opponent.
        match = FightComputer(player);
        player.Shot("computer");
        // This opponent is the client's own, and no server would send it anew.
        LostConnection.Lose(player);
        Assert.True(match.GetEnemyHero().alive());
        // The match may have ended meanwhile, and the way out is open.
        player.GoBack();
        player.WaitForText(T_DEATHMATCH_WARNING_GIVE_UP.Text());
        // Going back a second time puts the question away unanswered, so the notice of the void
        // match can be confirmed next.
        player.GoBack();
        Receiver.SendDeathMatch_Result("b", new() { ClearType = (byte)GameClearType.GCT_NoGame });
        player.Confirm(text: T_MB_MODE_START_CANCEL.Text());
        player.WaitUntil(() => Mode<Field>() is not null);
    }

    /// <summary>
    /// Builds an opponent from the own hero's class, skills and quick slots, and returns once the
    /// fight is truly on. It waits for the opponent to live before starting, and then for the two
    /// to come within 5 units of each other, so callers find a running fight.
    /// </summary>
    private PVP FightComputer(Player player)
    {
        AI_HeroData computer = new()
        {
            HeroZParmID = MyHeroData.ZParamID,
            HeroName = "Shade",
            Level = 1,
            SkillDataList = MyHeroData.SkillDataList,
            SkillQuickSlotZParamIDs = MyHeroData.SkillQuickSlotZParamIDs,
        };
        Receiver.SendEnterDeathMatch_AI("", 0, 0, computer, MyIdx, MyUnit);
        var match = Arrive<PVP_Single>();
        player.WaitUntil(() => match.GetEnemyHero().alive());
        Start(player, match);
        player.WaitUntil(() => Vector3.Distance(match.GetEnemyHero().get().getPosition(), MyHero!.getPosition()) < 5);
        return match;
    }

    /// <summary>
    /// Sends the countdown and the start together. The mode needs some time before it counts as
    /// started and hands over control, so this waits where the other steps assert.
    /// </summary>
    private void Start(Player player, PVP match)
    {
        Receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.Readying, 3);
        Receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.StartGameing, 123);
        player.WaitUntil(() => match.IsStartGame && Player.HasControl);
    }
}
