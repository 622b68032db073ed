/*
 * Plays two deathmatches from the menu to the end, by clicks and keys, as the search of a lone
 * player yields an opponent with the hero's own power. Both begin with Meet, which searches and
 * waits for the fight. Win ends the first with a victory, StandStill tests the opponent in the
 * second, and leaving that one counts as a defeat. The record at the end therefore depends on both
 * having run.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>A lone player's search ends in a deathmatch against the hero's own echo.</summary>
public sealed class EchoDeathmatch : Scenario
{
    /// <summary>
    /// Bounds the long waits, in seconds: finding an opponent, loading the match and winning it.
    /// </summary>
    private const float Patience = 60;
    private const float LongestBlowSeconds = 3;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(_ID_Hero.H_Gunslinger, level: 16);
        Win(player);
        Meet(player);
        StandStill(player);
        player.GoBack();
        player.Confirm(text: "Leaving now counts as a defeat.");
        player.WaitForMap(_ID_Map.WM_Grass_01);
        player.OpenFromMenu("buttonRVR");
        player.Tap("DeathMatch_PVP", "record");
        // One win from the first match, one defeat from walking out of the second.
        Assert.True(Me.RankContainer.GetMyDeathMatchRecordData() is { Win: 1, Lose: 1 });
    }

    private static void Meet(Player player)
    {
        player.OpenFromMenu("buttonRVR");
        player.Tap("DeathMatch_PVP", "window");
        var power = Formats.Grouped(MainHero.Power);
        player.Click("SearchButton");
        // The own power must be on the screen twice, once for the hero and once for the echo,
        // which shows that both are on the versus screen.
        player.WaitUntil(() => player.Texts().Count(text => text == power) == 2, Patience);
        player.Shot("versus");
        player.WaitUntil(() => Mode<GameMode.PVP_Single>() is { IsStartGame: true } && !player.IsLoading, Patience);
        player.Wait(2);
        player.Shot("fight");
    }

    /// <summary>The echo keeps striking a hero who does nothing.</summary>
    private static void StandStill(Player player)
    {
        player.Click("autoBattleButton");
        for (var second = 0; second < 15; second++)
        {
            // Healing each second keeps the hero from dying, which would end the match before the
            // 15 rounds are over.
            MyHero!.resetHP();
            player.Wait(1);
            var blow = Mode<GameMode.PVP_Single>()!.GetEnemyHero().get().getCurrentSkill();
            // A blow that runs for more than 3 seconds means the echo is stuck in it. Having no
            // current skill at the moment of the check is allowed.
            Assert.True(blow is not { TimeSinceStartup: > LongestBlowSeconds });
        }
    }

    private static void Win(Player player)
    {
        Meet(player);
        // With 1 HP left, the first hit that lands wins.
        Mode<GameMode.PVP_Single>()!.GetEnemyHero().get().setHP(1);
        player.WaitUntil(
            () =>
            {
                // The key press is part of the condition, so the hero strikes again on each try
                // until the result offers the way out.
                player.Press(Key.Space, heldSeconds: 0.5f);
                return player.Sees("Leave");
            },
            Patience
        );
        player.Wait(3);
        player.Shot("result");
        Assert.Equal(20, Holdings.Of(CurrencyType.AllianceCoin));
        player.LeaveResult();
    }
}
