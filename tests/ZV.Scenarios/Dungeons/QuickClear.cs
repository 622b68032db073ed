namespace ZV.Scenarios;

/// <summary>A dungeon beaten with rank S is swept as often as the vouchers allow, and no more.</summary>
public sealed class QuickClear : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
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
        Assert.True(MyHeroData.BeyondExp > 0);
        player.Click("ConfirmBtn");
    }
}
