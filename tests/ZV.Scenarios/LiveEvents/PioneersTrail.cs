/*
 * Fills in the trail's deeds through the journal instead of playing them, moves the host's date on
 * and claims what is due. The deeds must be recorded before the event window is opened and its
 * rewards are clicked.
 */
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// On the third day of the trail every mission, every day and the trail itself pay, the last by mail.
/// </summary>
public sealed class PioneersTrail : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 16);
        foreach (
            var (deed, times) in new[]
            {
                (QuestTargetType.MonsterKill, 90),
                (QuestTargetType.ItemEnchant, 9),
                (QuestTargetType.ModeClear, 6),
            }
        )
            HeroJournal.Current.Did(deed, amount: times);
        player.Click("BtnComplete");
        // Two days on from the first makes it the third, so the loop below can claim days 3, 2 and
        // 1.
        player.Host.StartDate += TimeSpan.FromDays(2);
        player.Wait(2);

        player.OpenFromMenu("buttonEvent");
        player.ClickText("Pioneer's Trail");
        for (var day = 3; day > 0; day--)
        {
            player.ClickText($"Day {day}");
            for (var mission = 0; mission < 4; mission++)
                player.Click($"mission_slot_{mission}/missionButton");
            player.Click("daliyMissionSlot/missionButton");
            player.Shot($"day-{day}");
        }

        // Counted after the daily claims, so that the one extra letter can be put down to the
        // chest.
        var letters = Me.MailContainer.HeroTotalCount;
        player.Click("eventButton");
        player.Picture("chest", "It was sent to your mailbox.");
        Assert.Equal(letters + 1, Me.MailContainer.HeroTotalCount);
    }
}
