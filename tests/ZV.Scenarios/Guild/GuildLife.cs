using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.OpenEventType;
using static ZV.Scenarios.GuildSteps;

namespace ZV.Scenarios;

/// <summary>
/// An officer goes through the guild's tabs, its war, its quests and its tribute, and ends as its master.
/// </summary>
public sealed class GuildLife : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenFromMenu("buttonGuild");
        ReadTheFrontPage(player);
        player.Click("listTabButton4");
        player.Tap("sort_battlePower", "members");
        var powers = Me.GuildContainer.GetGuildMemberList().ConvertAll(member => member.BattlePower);
        Assert.True(powers.SequenceEqual(powers.OrderDescending()));
        player.Click("listTabButton5");
        player.Tap("btnActive", "laboratory");
        Assert.Single(Me.GuildContainer.GetActiveBuffDataInfo());
        ShareTheBanner(player);
        player.Tap("listTabButton7", "enchants");
        player.Click("btnActive");
        player.WaitForText(T_REFUSED_ACTIVE.Text());

        player.OpenFromMenu("buttonGuildActive");
        ReadAboutTheWar(player);
        RegisterForTheWar(player);
        WatchTheWar(player);
        PayTribute(player);
        PayTributeByGrade(player);
        player.Tap("listTabButton1", "quests");
        player.Tap("trackButton", "quest-taken");
        Assert.True(Me.GuildContainer.GetGuildQuestList().Exists(quest => quest.State == GuildQuestState.Progress));
        TakeOver(player);
        AppointAnOfficer(player);
        BuyEnchants(player);
        VisitTheShop(player);
        BeExpelled(player);
    }

    /// <summary>The account's other heroes are members too. One of them goes on.</summary>
    private static void ShareTheBanner(Player player)
    {
        player.LeaveWorld();
        player.ChooseClass(_ID_Hero.H_Mage);
        player.EnterWorld();
        player.Wait(1);
        Assert.Equal("Banner of Might", MyHero!.getBuffManager().getAllBuff().Single().Property.Name);
        player.OpenFromMenu("buttonGuild");
    }

    private static void ReadTheFrontPage(Player player)
    {
        foreach (
            var button in (string[])
                ["btnGuildLevelGuide", "btnGuildActivityPointQuestion", "btnGuildWarPointRankRewardQuestion"]
        )
        {
            player.Tap(button, button);
            player.GoBack();
        }
        player.Tap("btnUsurpGuildMasterInfoPopup", "usurp");
        player.Click("usurpGuildMasterInfoPopup");
        player.Click("btnEditNotice");
        player.Fill("tbNotice", " Hurry");
        player.Click("btnApply");
        player.WaitForText("Hurry");
        player.Tap("btnTabNews", "news");
    }

    private static void ReadAboutTheWar(Player player)
    {
        player.Shot("war");
        Assert.False(player.CanClick("applyOrEnterBtn"));
        foreach (var button in (string[])["rankRewardViewBtn", "gameRuleBtn", "rankViewBtn"])
        {
            player.Tap(button, button);
            player.GoBack();
        }
        player.Tap("scheduleBtn");
        Assert.EndsWith("/guild", Assert.Single(player.Host.OpenedUrls).AbsolutePath);
    }

    private static void Announce(Player player, OpenEventType period, OpenEventState state, int seconds = 0) =>
        player.Receiver.Send_OpenEvent(
            new()
            {
                EventID = ZParam.GetAllData_OpenEventInfo().Values.First(row => row.Type == (int)period).ID,
                OpenEventState = state,
                RemainTime = seconds,
            }
        );

    private static void RegisterForTheWar(Player player)
    {
        Announce(player, OET_GuildOccupy_Noty, OpenEventState.Open, 3600);
        player.WaitForText("Registration closes in");
        player.Tap("applyOrEnterBtn", "war-register");
        player.Confirm();
        player.Receiver.Send_Apply_Guild_Contents(Guild_Contents.Occupy, true);
        player.Picture("war-registered", "your guild is registered");
        player.ClickText("Cancel Registration");
        player.Confirm();
        player.Confirm("war-too-soon", "Please wait before cancelling.");
        Assert.Equal(GuildMatchType.Apply, Served.War);
    }

    private static void WatchTheWar(Player player)
    {
        Served.War = GuildMatchType.Playing;
        Announce(player, OET_GuildOccupy_Noty, OpenEventState.Close);
        Announce(player, OET_GuldOccupy_MatchStart, OpenEventState.Open, 1500);
        player.Receiver.Send_Matching_Guild_Contents(Guild_Contents.Occupy, Error_GuildWar.SUCCESS);
        player.WaitForText("an opponent has been found");
        player.WaitForText("War in progress for");
        player.Picture("war-running", "Fighting");
        player.Click("applyOrEnterBtn");
        player.WaitForText("cannot be entered now");
        player.Wait(2);
        var war = Me.GuildWarContainer.GuildWarOccupyData!;
        (war.State, war.ClearType) = (GuildMatchType.Finish, (byte)GameClearType.GCT_Win);
        WorldScreen.IfOpen<WinGuildActive>()!.Refresh();
        player.Picture("war-won", "Ironroot");
        Assert.False(player.CanClick("applyOrEnterBtn"));
    }

    private static void TakeOver(Player player)
    {
        Served.Members[0].UnixTime = Utility.UnixNow - SharedConstants.GUILD_LEADER_BANISH_TIME;
        Served.Data.GuildName += "@2";
        player.OpenFromMenu("buttonGuild");
        player.Tap("listTabButton2", "master-away");
        Assert.False(player.CanClick("btnChangeGuildName"));
        player.Tap("btnUsurpGuildMaster", "usurping");
        player.Confirm();
        player.Confirm();
        player.Confirm(text: "You are now the guild master.");
        player.Tap("btnChangeGuildName", "rename");
        player.ConfirmWith("Duskwatch");
        player.Shot("renamed");
        Assert.True(player.Sees("Duskwatch"));
        Assert.False(player.CanClick("btnChangeGuildName"));
    }

    private static void AppointAnOfficer(Player player)
    {
        player.Click("listTabButton4");
        player.WaitForText("Isolde");
        var before = Officers();
        player.ClickText("Isolde");
        player.ClickText(T_HERO_MENU_BUTTON_GUILD_PROMOTION.Text());
        player.Confirm();
        player.WaitUntil(() => Officers() == before + 1);

        int Officers() => player.Texts().Count(text => text == "Officer");
    }

    private static void BuyEnchants(Player player)
    {
        player.Tap("listTabButton7", "enchants-as-master");
        player.ClickText("Level 1");
        player.Tap("btnActive", "enchant-question");
        player.Confirm();
        player.Picture("enchant-bought", "is now active");
        Assert.Equal(1900, Mine.GuildActivePoint);
    }

    private static void VisitTheShop(Player player)
    {
        player.Click("listTabButton2");
        player.Tap("btnGuildShop", "shop");
        Assert.True(player.Sees("Guild Shop Lv. 1"));
        player.ClickText("120");
        player.Picture("shop-without-coins");
    }

    private static void PayTribute(Player player)
    {
        var potions = player.Receive("Healing Potion", 4);
        var gold = CostSets.Of(CurrencyType.Gold, Holdings.Gold);
        player.SetFunds(CurrencyType.Gold, 0);
        player.Tap("listTabButton2");
        player.Receiver.Send_UpdateCostDataList(0, [new() { CostSet = gold }]);
        player.Click("goldDonationButton");
        player.Confirm();
        player.Shot("tribute");
        player.Click("itemDonationButton");
        player.Click("tabs4");
        player.ClickItem(potions, "wigHaveItemArea");
        player.Click("Button_Max");
        player.Tap("ButtonOK", "tribute-items");
        player.Click("buttonRun");
        player.Confirm();
        Assert.Equal(36120, Me.GuildContainer.GuildTributePoint);
    }

    private static void PayTributeByGrade(Player player)
    {
        var worn = player.Receive("Worn Greatsword");
        var iron = player.Receive("Iron Greatsword");
        player.Click("tabs0");
        player.Tap("buttonGrade", "tribute-grades");
        player.Tap("objButtonYes", "tribute-by-grade");
        player.Click("buttonRun");
        player.Confirm();
        Assert.Null(Holdings.Bag.GetItemByIdx(worn));
        Assert.NotNull(Holdings.Bag.GetItemByIdx(iron));
    }

    private static void BeExpelled(Player player)
    {
        player.CloseAll();
        player.OpenFromMenu("buttonGuild");
        Served.Dismiss(MyHeroData.HIDX);
        player.Receiver.Send_RefreshGuildinfo();
        player.Picture("expelled", "Found Guild");
    }
}
