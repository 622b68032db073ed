using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// Asks each villager the way, hears them out, and has the controls back afterwards; a question asked on the way to a
/// shop stays the last one. Who dies in mid-talk has them back after the revival.
/// </summary>
public sealed class VillageTalk : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Ask(player, "Elder", "There you are", "over the bridge", "dungeon gate");
        Ask(player, "Merchant", "Mind your boots", "warp pad");
        Ask(player, "Smith", "that edge", "dungeon gate");
        Ask(player, "Guard", "The village ends here", "cross the bridge");
        player.Shot("closed");

        var start = MyHero!.getPosition();
        player.Press(Key.S, heldSeconds: 0.5f);
        Assert.True(Vector3.Distance(start, MyHero!.getPosition()) > 1);

        player.ClickText("Armoury");
        player.Wait(0.5f);
        player.GoBack();
        player.WaitForText("Quit the game?");
        player.Wait(15);
        player.GoBack();
        player.WaitUntil(() => player.CanClick("btnTalk"));
        Assert.False(player.Sees("Quit the game?"));
        DieInMidTalk(player);
        CloseTheWindow(player);
    }

    private static void CloseTheWindow(Player player)
    {
        foreach (var key in new[] { Key.Escape, Key.Enter })
        {
            Application.Close();
            player.WaitForText("your heroes will be gone");
            player.Press(key);
            player.WaitUntil(() => player.CanClick("btnTalk"));
        }
        Assert.False(Application.QuitRequested);

        player.GoBack();
        player.WaitForText("your heroes will be gone");
        Application.Close();
        Assert.True(Application.QuitRequested);
    }

    private static void DieInMidTalk(Player player)
    {
        player.StandBefore("Elder");
        player.Click("btnTalk");
        player.WaitForText("There you are");
        player.Wait(1);
        var (hero, place) = (MyHero!.UnitIdx, MyHero!.getPosition());
        player.Receiver.Send_Unit_Dead_Server(0, hero, place, HeroDieAndReviveUI.DisplayInfo.Revive, 0, 0, 0, 0, 0, 0);
        player.Click("m_btnNormalRevive");
        player.GoOn();
    }

    private static void Ask(Player player, string villager, params string[] lines)
    {
        player.StandBefore(villager);
        player.Click("btnTalk");
        foreach (var line in lines)
        {
            player.WaitForText(line);
            player.Wait(1);
            if (line == lines[1])
                player.Shot(villager.ToLowerInvariant());
            player.Click("btnNextTalk");
        }
        player.WaitUntil(() => !TalkBoxManager.Instance.IsBoxOpenExceptBubbleType() && player.CanClick("btnTalk"));
        player.Wait(0.5f);
    }
}
