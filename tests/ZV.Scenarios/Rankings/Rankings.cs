/*
 * Drives one ranking window from hero rankings to guild rankings and then to the rewards tab.
 * Choose walks down the nested kinds of ranking and takes a picture of the last, while
 * LookAgainNextDay moves the clock to see that old results are fetched again. The steps build on
 * each other: the class filter must be set before a change of ranking can clear it, and the realm
 * decides what a ranker's menu offers.
 */
using Shared;
using ZV.UI;
using Rank_Type = ZParam3.ZParamData_Ziv.Rank_Type;

namespace ZV.Scenarios;

/// <summary>
/// The player goes through every ranking, filters one, looks at a ranker, challenges another and blocks it.
/// </summary>
public sealed class Rankings : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenFromMenu("buttonRanking");
        player.Shot("heroes");
        var window = WorldScreen.Window<WinRanking>()!;
        Assert.True(player.CanClick("myRankItem/heroIconButton"));

        player.Tap("currentSort", "filter");
        player.Tap($"sortList{(int)DropDown_Category.RDC_MAGE}");
        // The hero is not a mage, so under this filter the own row has no icon to click, though it
        // had one before.
        Assert.False(player.CanClick("myRankItem/heroIconButton"));
        Choose(player, "Awakening");
        // Moving to another ranking must drop the mage filter set above.
        Assert.Equal(DropDown_Category.RDC_ALL, window.NowClassTab);
        Choose(player, "Occupation", "Arena", "Great Battle");
        LookAgainNextDay(player, window);
        player.Tap("myRankItem/heroIconButton", "own-menu");
        player.GoBack();
        player.Tap("currentSort");
        player.ClickText("Zivaradi");
        player.Tap("Heroes/heroIconButton", "ranker-menu");
        // A ranker of the realm of Zivaradi cannot be whispered to; the duel and the block below
        // are tried on one from Verere.
        Assert.False(player.CanClick("Button_Whisper"));
        player.Tap("Button_HeroInfo");
        player.Shot("ranker");
        player.GoBack();
        player.Tap("currentSort");
        player.ClickText("Verere");
        player.Tap("Heroes/heroIconButton");
        player.ClickText("Duel");
        player.WaitForText("That hero is not accepting duels.");
        player.Tap("Heroes/heroIconButton");
        player.ClickText("Block");
        player.Confirm();
        Assert.Single(Me.FriendContainer.GetBlockHeroList());

        player.Tap("topTab_Guild", "guilds");
        Choose(player, "Guild War", "War Points", "Warbringers", "Slayers");
        // The points go straight into the container, so the window has to be refreshed by hand
        // before the 37 can show.
        Me.RankContainer.SetMyGuildWarPointMvpData(WarMvpType.Slayer, new() { First = 37, Second = 8 });
        window.Refresh((int)Rank_Type.RT_GUILD_CHAR_MVP_SLAYER);
        player.WaitForText("37");
        player.Tap("topTab_RankingReward", "bonuses");
        Assert.True(player.Sees("Rank 4-10") && player.Sees("Top 10%"));
        Choose(player, "Blessings");
    }

    /// <summary>At the same hour.</summary>
    private static void LookAgainNextDay(Player player, WinRanking window)
    {
        // Keeps the data fetched today, so that the wait at the end can tell when something else
        // has taken its place.
        var yesterdays = Me.RankContainer.GetRequstedRankDatas(window.NormalRankKey);
        player.Host.StartDate += TimeSpan.FromDays(1);
        // Going to Arena and back makes the window ask for Great Battle again under the new date.
        player.ClickText("Arena");
        player.Wait(0.5f);
        player.ClickText("Great Battle");
        player.WaitUntil(() => Me.RankContainer.GetRequstedRankDatas(window.NormalRankKey) != yesterdays);
    }

    /// <summary>
    /// The kinds form a path, clicked from the outermost inwards, and at least one is needed. Only
    /// the last is pictured, under a file name made from it: "Great Battle" gives "great-battle".
    /// </summary>
    private static void Choose(Player player, params string[] kinds)
    {
        foreach (var kind in kinds)
        {
            player.ClickText(kind);
            player.Wait(0.5f);
        }
        player.Shot(kinds[^1].Replace(' ', '-').ToLowerInvariant());
    }
}
