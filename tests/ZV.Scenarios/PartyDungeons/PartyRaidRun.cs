/*
 * Takes one hero through a raid refused for lack of battle power, a raid won after a teleport, and
 * the same map entered again through its portal and lost. The win is fought out by auto battle,
 * while the loss is staged: Play starts the clock by notice and Lose delivers the end and the
 * result through the receiver. Both results are checked for the bonus line, which belongs to the
 * win alone.
 */
using Shared;

namespace ZV.Scenarios;

/// <summary>
/// A party raid refuses a weak hero; another is reached by teleport and by its portal, won by auto battle, and lost.
/// </summary>
public sealed class PartyRaidRun : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var receiver = player.Receiver;
        // Sent before the window is opened, so that the list of field raids is built with this
        // boss already closed.
        receiver.SendBossEvent(
            new() { BossEventID = (int)_ID_BossEventInfo.BE_Field_UnionRaid_2, BossEventState = BossEventState.Close }
        );
        player.OpenFromMenu("buttonFieldRaid");
        player.Shot("field-raids");
        player.ClickText("Zivaradi Guardian");
        player.Picture("union");
        player.ClickText("Party Raid");
        player.ClickText("Throne of Dust");
        player.Click("teleportButton");
        player.WaitForText("This raid asks for a battle power of 5,500.");
        player.ClickText("Heart of the Hill");
        player.Wait(3);
        player.Shot("party-raids");
        player.Click("teleportButton");
        player.Confirm();
        player.WaitForMap(_ID_Map.WM_RaidDungeon_01);
        player.AnswerSummoningCircle();
        player.Shot("begun");
        receiver.Send_CostRevialCount(2);
        // Read without any wait, so the receiver must have applied the count by the time its call
        // returns.
        Assert.Equal(2, Mode<GameMode.MultiRaid>()!.ReviveCount);
        player.Click("autoBattleButton");
        player.WaitForText("One member's bonus", seconds: 180);
        player.Wait(4);
        player.Shot("result");
        Assert.True(player.Sees("One member's bonus"));
        player.ClickText("Close");
        player.Click("btnShowRaidResult");
        player.Wait(8);
        player.GoBack();
        player.WaitForMap(_ID_Map.WM_Wilds);
        player.Shot("wilds");

        player.OpenFromMenu("buttonFieldRaid");
        player.ClickText("Party Raid");
        player.Wait(5);
        player.Click("DungeonMoveButton");
        player.Wait(6);
        // A fight carries nobody through a portal.
        player.Click("autoBattleButton");
        Player.StandAt("Portal_Raid1");
        player.WaitForMap(_ID_Map.WM_RaidDungeon_01);
        // Starts the raid by notice, so no summoning circle has to be answered this time.
        receiver.Send_ModeStart(0, 0, 900);
        Lose(player);
        player.Shot("lost");
        Assert.False(player.Sees("One member's bonus"));
        player.LeaveResult();
    }

    private static void Lose(Player player)
    {
        // The end of the raid is announced before its result, and the wait below gives the result
        // screen time to appear.
        player.Receiver.Send_ModeCurrentState(0, 0, (byte)PartyRaid_ModeState.PartyRaid_End, 900, 200);
        player.Receiver.Send_PartyRaidResult(
            "",
            0,
            200,
            [
                new()
                {
                    // The hero is the sole entry and also the one named in luckyHIDX, yet Play
                    // expects no bonus line after this loss.
                    HIDX = Me.ConnectedHeroIdx,
                    luckyHIDX = Me.ConnectedHeroIdx,
                    ExpLevelData = new(),
                },
            ]
        );
        player.Wait(9);
    }
}
