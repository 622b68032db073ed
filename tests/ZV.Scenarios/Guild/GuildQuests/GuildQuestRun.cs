using Shared;

namespace ZV.Scenarios;

/// <summary>
/// Takes a quest for the guild, is led to it, and is paid when the last beast falls, though a new week has begun.
/// </summary>
public sealed class GuildQuestRun : Scenario
{
    private static bool IsDone =>
        Me.GuildContainer.GetGuildQuestList().Exists(quest => quest.State == GuildQuestState.Completed);

    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenFromMenu("buttonGuildActive");
        player.Click("listTabButton1");
        player.Tap("trackButton", "taken");
        var (gold, left) = (Holdings.Gold, Me.GuildContainer.GetGuildQuestRewardRemainCount());
        player.Host.StartDate += TimeSpan.FromDays(Utility.DaysPerWeek);
        player.WaitUntil(() => IsDone, seconds: 400);
        player.WaitUntil(() => player.CanClick("BtnComplete"));
        player.Picture("done");
        player.Click("BtnComplete");
        Assert.True(Holdings.Gold > gold);
        Assert.Equal(left - 1, Me.GuildContainer.GetGuildQuestRewardRemainCount());
    }
}
