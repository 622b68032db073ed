/*
 * Plays one offline account through a single run in which each check builds on the state the last
 * one left, so the steps can't be reordered. OfflineLevels and a won dungeon supply the progress,
 * Player supplies the clicks, and the asserts read Me.AwakenData. For the last part the hero list
 * is replaced and a server notice is fed in by hand.
 */
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// Pours bonus experience into the hero, claims an awakening reward, and helps a hero that lags behind.
/// </summary>
public sealed class Hall : Scenario
{
    private const int Pool = 400_000;

    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenFromMenu("buttonHallOfHero");
        player.Click("expBtn");
        player.Picture("closed", "There is nothing to give, or this one cannot take it.");

        OfflineLevels.Gain(1_490_000);
        player.WaitForText("97.50%");
        Assert.True(Me.AwakenData is { AwakenLevel: 5, BonusExp: 40_000, AwakenRewardLowAmount: 3 });
        // Click has no hold time, so PointOf waits for the spot and ClickAt keeps the button down
        // for a second of game time.
        player.ClickAt(player.PointOf("expBtn"), heldSeconds: 1);
        Assert.True(Me.AwakenData is { AwakenLevel: 6, AwakenRewardLowAmount: 4 });
        player.Shot("poured");

        player.Click("objButtons1");
        player.WaitUntil(() => Me.AwakenData.AwakenRewardHightAmount == 0);
        Assert.Equal(1, Holdings.CountOf(SharedConstants.AWAKEN_REWARD_HIGH_ITEM));
        player.Confirm();

        // A dungeon's reward awakens the account once.
        player.CloseAll();
        // Stops one point short of the end of level 6: with an end of 1,000 and 700 earned it adds
        // 299, and the dungeon's reward tips it over.
        OfflineLevels.Awaken((int)(Logic.Account.RangeOfAwakening(6).End - Me.AwakenData.AwakenExp - 1));
        GameMode.Dungeon_Single.Request_SingleGame((int)_ID_DungeonInfo.Grass_0101_Normal);
        player.WaitForRun();
        player.WinDungeon();
        player.LeaveResult();
        player.OpenFromMenu("buttonHallOfHero");
        player.Wait(1);
        Assert.Equal(7, Me.AwakenData.AwakenLevel);
        Assert.InRange(player.Find("hallOfHeroSlots0")!.GetComponentInChildren<ProgressBar>()!.Value, 0, 0.5f);
        OfflineLevels.Awaken(1);
        Assert.Equal(5, Me.AwakenData.AwakenRewardLowAmount);

        var pupil = new Shared.HeroSimpleData2
        {
            HIDX = 77,
            ZParamID = (int)_ID_Hero.H_Mage,
            HeroName = "Pupil",
            Level = 1,
        };
        Me.CurrentHeroList = [Me.CurrentHeroList.First(hero => hero.HIDX == Me.CurrentHeroData.HIDX), pupil];
        player.Receiver.SendAwakenInfo(Me.AwakenData.AwakenLevel, Me.AwakenData.AwakenExp, 0, 1, Pool);
        player.Click("hallOfHeroSlots1");
        player.Click("expBtn");
        player.WaitForText("There is nothing to give, or this one cannot take it.");
        player.Click("hallOfHeroSlots2");
        Assert.NotNull(player.Find("hallOfHeroSlots2/objBonusStatGroup"));
        player.ClickAt(player.PointOf("expBtn"), heldSeconds: 3);
        // Reads the object put into the list above, so the game must raise that very instance.
        Assert.True(pupil.Level > 1);
        player.Shot("pupil");
    }
}
