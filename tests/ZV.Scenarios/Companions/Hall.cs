/*
 * Checks the hall's window in two states: closed, before any awakening data is there, and open
 * with a pool of bonus experience. Holding the button pours from the pool into the hero's level,
 * after which a reward is claimed.
 */
namespace ZV.Scenarios;

/// <summary>Pours bonus experience into the hero and claims an awakening reward.</summary>
public sealed class Hall : Scenario
{
    private const int Pool = 400_000;

    protected override void Play(Player player)
    {
        player.StartInField();
        var me = Account.Instance;
        player.OpenFromMenu("buttonHallOfHero", category: 0);
        Assert.False(player.CanClick("expBtn"));
        player.Shot("closed");

        (me.AwakenData.AwakenLevel, me.AwakenData.AwakenExp) = (1, 24_691);
        // Sends the same level and experience as were just set on the account, along with the
        // pool.
        player.Receiver.SendAwakenInfo(1, 24_691, 0, 2, Pool);
        player.WaitForText("12.34%");
        player.ClickAt(player.PointOf("expBtn"), heldSeconds: 3);
        // Both must hold: a level has been gained, and the pool has paid for it.
        Assert.True(me.AwakenData.AwakenLevel > 1 && me.AwakenData.BonusExp < Pool);
        player.Shot("poured");

        player.Click("objButtons1");
        player.WaitUntil(() => me.AwakenData.AwakenRewardHightAmount == 1);
        Assert.Equal(1, Holdings.CountOf(SharedConstants.AWAKEN_REWARD_HIGH_ITEM));
    }
}
