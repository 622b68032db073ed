namespace ZV.Scenarios;

/// <summary>The gold mine is played; the daily dungeon of another day stays shut.</summary>
public sealed class GrowthDungeons : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenHub();
        player.Tap("Golem_Ruin", "daily");
        var tomorrow = Me.TimeContainer.DailyResetTimeInfo!.ServerTimeNow.AddDays(1).DayOfWeek;
        player.Click($"dailyInfoList{(int)tomorrow}");
        Assert.False(player.CanClick("enterButton"));

        player.BackToHub();
        player.Tap("Gob_GoldMine", "mine");
        player.EnterWithOneTicket();
        player.WinDungeon();
        Assert.True(player.Sees("Gold Mine : Normal"));
        player.LeaveResult();
    }
}
