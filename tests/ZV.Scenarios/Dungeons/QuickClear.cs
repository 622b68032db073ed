using ZV.UI;

namespace ZV.Scenarios;

/// <summary>A dungeon beaten with rank S is swept as often as the vouchers allow, and no more.</summary>
public sealed class QuickClear : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        SweepMine(player);
        Assert.True(MyHeroData.BeyondExp > 0);
        player.Click("ConfirmBtn");
    }

    private static void SweepMine(Player player)
    {
        var mine = Design.GetAllData_DungeonInfo().Values.First(row => row.Type == (int)DungeonType.GoldMine);
        player.Receive(mine.QuickClearItemID, 4);
        var record = Me.DungeonManager.GetEnterableDungeonInfo((_ID_DungeonInfo)mine.ID)!;
        (record.clearRank, record.enterRemainCount) = (ClearRankType.Rank_S, 10);

        player.OpenHub();
        player.Click("Gob_GoldMine");
        player.Tap("btnPlus");
        Assert.Equal("4", player.Find("wigSuppression/input")!.GetComponent<Toolkit.TextInput>()!.Text);

        player.Click("suppressionBtn");
        player.WaitUntil(() => player.CanClick("ConfirmBtn"));
        player.Shot("quick-clear");
        Assert.True(player.Sees("Run 4"));
    }

    /// <summary>The display shows at once what a hero below the top level has gained.</summary>
    public sealed class BelowTheTop : Scenario
    {
        protected override void Play(Player player)
        {
            player.StartAsNewcomer(level: 12);
            player.SetFunds(CurrencyType.GoldTicket, 4);
            var before = WorldScreen.Main!.WigExpAndPhoneInfo!.GetHeroExpSliderValue();
            SweepMine(player);
            Assert.NotEqual(before, WorldScreen.Main!.WigExpAndPhoneInfo!.GetHeroExpSliderValue());
        }
    }
}
