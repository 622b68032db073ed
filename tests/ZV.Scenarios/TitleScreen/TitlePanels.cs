using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// The title screen's panels open and close; the lobby names the chosen server, and the title offers it again.
/// </summary>
public sealed class TitlePanels : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAtTitle();
        foreach (var button in (string[])["regionButton", "accountButton", "ageGuideButton", "showTermsButton"])
        {
            player.Click(button);
            player.Wait(0.2f);
            Assert.False(player.CanClick("touchToStart"));
            player.Shot(button);
            player.GoBack();
            player.WaitUntil(() => player.CanClick("touchToStart"));
        }

        player.Click("showTermsButton");
        player.Click("acceptButton");
        player.WaitUntil(() => player.Host.OpenedUrls.Count == 3);
        player.Shot("terms");
        player.Click("acceptButton");

        // With no panel open, the very next back key asks whether to quit.
        player.WaitUntil(() => player.CanClick("touchToStart"));
        player.GoBack();
        player.ClickText("Cancel");

        player.Click("serverButton");
        player.ClickText("All Servers");
        player.Shot("servers");
        var cell = Scenes.FindAll<ServerItemInfo>().Single(row => row.Index == 1);
        var server = cell.GetComponentInChildren<Label>()!.Text;
        player.ClickText(server);
        player.ClickText("Select");
        player.WaitUntil(() => Scenes.Find<WigTitleServerSelect>()!.GetSelectedServerName() == server);

        player.Click("touchToStart");
        player.WaitForLobby();
        Assert.Equal(server, ServerGroups.NameOf(WigCharacterSelectAlliance.SelectSererGroupData!));

        player.Click("selectBackButtonObject");
        player.ClickText("Yes");
        player.WaitUntil(() => player.CanClick("touchToStart"));
        player.WaitUntil(() => Scenes.Find<WigTitleServerSelect>()!.GetSelectedServerName() == server);
    }
}
