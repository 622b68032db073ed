namespace ZV.Scenarios;

/// <summary>The gold mine is played; the daily dungeon of another day stays shut.</summary>
public sealed class GrowthDungeons : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenHub();
        player.Click("Golem_Ruin");
        player.Wait(1.5f);
        player.Shot("daily");
        var tomorrow = Me.TimeContainer.DailyResetTimeInfo!.ServerTimeNow.AddDays(1).DayOfWeek;
        player.Click($"dailyInfoList{(int)tomorrow}");
        Assert.False(player.Find("enterButton")!.GetComponent<UI.ButtonHandler>()!.IsEnabled);

        player.BackToHub();
        player.Click("Gob_GoldMine");
        player.Wait(1);
        player.Shot("mine");
        player.EnterWithOneTicket();
        player.WinDungeon();
        Assert.True(player.Sees("Gold Mine : Normal"));
        player.LeaveResult();
    }
}
