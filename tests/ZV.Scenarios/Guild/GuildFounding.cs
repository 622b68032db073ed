using static ZV.Scenarios.GuildSteps;

namespace ZV.Scenarios;

/// <summary>An officer leaves, looks for another guild, and founds, runs and disbands one instead.</summary>
public sealed class GuildFounding : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenFromMenu("buttonGuild");
        player.Shot("overview");
        Leave(player);
        Found(player);
        Manage(player);
        Grow(player);
        Disband(player);
    }

    private static void Leave(Player player)
    {
        player.Click("listTabButton6");
        player.Click("btnLeave");
        player.ConfirmWith("leave!");
        Assert.True(player.Sees("Type the word exactly"));
        player.Confirm();
        player.Click("btnLeave");
        player.ConfirmWith("Leave");
        foreach (var guild in (string[])["Highkeep", "Ironroot"])
        {
            player.ClickText(guild);
            player.Click("btnJoin");
            player.Confirm();
        }
        player.Tap("btnRefresh", "search");
        Assert.Equal(2, player.Texts().Count(text => text == "Awaiting approval"));
        Assert.False(player.CanClick("btnRefresh"));
    }

    private static void Found(Player player)
    {
        player.Click("listTabButton1");
        player.Fill("tbGuildName", "Stormcrows");
        player.ClickText("Crown");
        player.Tap("btnFunction", "founding");
        player.WaitForText("too low for this emblem");
        player.ClickText("Flame");
        player.Tap("btnFunction", "founded");
        Assert.True(Mine is { GuildName: "Stormcrows", EmblemSymbol: (int)_ID_GuildEmblemInfo.Guild_Emblem_3 });
    }

    private static void Manage(Player player)
    {
        player.Tap("listTabButton6", "manage");
        var applicant = Me.GuildContainer.GetGuildApplicantList()[0];
        player.Click("imgHero");
        player.Tap("Button_HeroInfo", "applicant");
        Assert.True(player.Sees($"Lv. {applicant.HeroDisplayData.HeroLevel}"));
        player.Click("objCloseButton");
        // A double click accepts one applicant, not also the next.
        player.Click("btnAccept");
        player.Tap("btnAccept");
        Assert.Equal(2, Mine.MemberCount);
        player.Click("imgHero");
        player.Click("Button_Block");
        player.Confirm();
        player.Click("btnReject");
        player.Click("btnPassive");
        player.Receiver.Send_UpdateGuildData(Served.Snapshot());
        player.Click("btnIntroEdit");
        player.Fill("tbIntroduce", "All welcome");
        player.Shot("introduction");
        player.Click("btnApply");
        player.Click("listTabButton3");
        player.Confirm(text: "Save the changed settings?");
        player.Confirm();
        Assert.Equal(("All welcome", true), (Served.Data.Introduction, Served.Data.IsAutoAccepted));
    }

    private static void Grow(Player player)
    {
        player.Tap("listTabButton3", "donate");
        player.Tap("questionButton", "donation-help");
        player.GoBack();
        while (player.CanClick("btnDonate"))
            player.Tap("btnDonate");
        player.Shot("donated");
        player.Host.StartDate += TimeSpan.FromHours(18);
        player.Click("listTabButton2");
        player.Tap("listTabButton3", "donate-again");
        Assert.True(player.CanClick("btnDonate"));

        player.Click("listTabButton2");
        player.Tap("btnGuildLevelUp", "level-up");
        player.Click("btnOk");
        player.Click("btnEmblemSetting");
        player.Click("btnEmblemBg");
        player.ClickText("Teal");
        player.Shot("emblem");
        player.Tap("btnFunction", "own-guild");
        Assert.True(Mine is { GuildLevel: 2, EmblemBackground: (int)_ID_GuildEmblemInfo.Guild_Emblem_bg_4 });
    }

    private static void Disband(Player player)
    {
        player.Click("listTabButton6");
        player.Click("btnLeave");
        player.WaitForText("can be disbanded in");
        Mine.CreateUnixTime = Served.Data.CreateUnixTime -= (int)TimeSpan.FromDays(2).TotalSeconds;
        player.Click("btnLeave");
        player.WaitForText("Every other member must leave");
        Served.Members.RemoveAt(1);
        player.Tap("listTabButton4", "alone");
        player.Click("listTabButton6");
        player.Tap("btnLeave", "disband");
        player.ConfirmWith("Disband");
        player.Shot("disbanded");
        Assert.False(Me.GuildContainer.HasGuild);

        // Whom the guild turned away is still blocked.
        player.CloseAll();
        player.OpenFromMenu("buttonFriend");
        player.Click("tabs3");
        player.Click("ButtonSubMenu");
        player.Tap("Button_HeroInfo", "blocked");
        Assert.True(player.Sees($"Lv. {Me.FriendContainer.GetBlockHeroList()[0].HeroDisplayData.HeroLevel}"));
    }
}
