using Shared;
using ZV.UI;
using static ZV.Scenarios.GuildSteps;

namespace ZV.Scenarios;

/// <summary>An officer goes through the guild's tabs, its war, its quests and its tribute.</summary>
public sealed class GuildLife : BagScenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenFromSocialMenu("buttonGuild");
        ReadTheFrontPage(player);
        player.Click("listTabButton4");
        player.Visit("sort_battlePower", "members");
        var powers = Account.Instance.GuildContainer.GetGuildMemberList().ConvertAll(member => member.BattlePower);
        Assert.True(powers.SequenceEqual(powers.OrderDescending()));
        player.Click("listTabButton5");
        player.Visit("btnActive", "laboratory");
        Assert.True(Account.Instance.GuildContainer.GetActiveBuffDataInfo().Count == 1);
        player.Visit("listTabButton7", "enchants");
        Assert.False(player.CanClick("btnActive"));

        player.OpenFromSocialMenu("buttonGuildActive");
        WatchTheWar(player);
        PayTribute(player);
        player.Visit("listTabButton1", "quests");
        player.Visit("trackButton", "quest-taken");
        Assert.True(
            Account.Instance.GuildContainer.GetGuildQuestList().Exists(quest => quest.State == GuildQuestState.Progress)
        );
    }

    private static void ReadTheFrontPage(Player player)
    {
        foreach (
            string button in (string[])
                ["btnGuildLevelGuide", "btnGuildActivityPointQuestion", "btnGuildWarPointRankRewardQuestion"]
        )
        {
            player.Visit(button, button);
            player.GoBack();
        }
        player.Visit("btnUsurpGuildMasterInfoPopup", "usurp");
        player.Click("usurpGuildMasterInfoPopup");
        player.Click("btnEditNotice");
        player.Click("tbNotice");
        player.Type(" Hurry");
        player.Click("btnApply");
        player.WaitForText("Hurry");
        player.Visit("btnTabNews", "news");
    }

    private static void WatchTheWar(Player player)
    {
        player.Shot("war");
        player.Visit("rankRewardViewBtn", "war-rewards");
        player.GoBack();
        player.Wait(2);
        var war = Account.Instance.GuildWarContainer.GuildWarOccupyData!;
        (war.State, war.ClearType) = (GuildMatchType.Finish, (byte)ZParam3.ZParamData_Ziv.GameClearType.GCT_Win);
        WorldScreen.OpenWindow<WinGuildActive>(WinID.GuildActive)!.Refresh();
        player.WaitForText("Ironroot");
        player.Wait(0.5f);
        player.Shot("war-won");
        Assert.False(player.CanClick("applyOrEnterBtn"));
    }

    private void PayTribute(Player player)
    {
        long potions = Give("Healing Potion", 4);
        player.Click("listTabButton2");
        player.Click("goldDonationButton");
        player.Answer();
        player.Shot("tribute");
        player.Click("itemDonationButton");
        player.Click("tabs4");
        ClickItem(player, potions, "wigHaveItemArea");
        player.Click("Button_Max");
        player.Click("ButtonOK");
        player.Wait(1);
        player.Shot("tribute-items");
        player.Click("button_Sell");
        player.Answer();
        Assert.True(Account.Instance.GuildContainer.GuildTributePoint == 36070);
    }
}
