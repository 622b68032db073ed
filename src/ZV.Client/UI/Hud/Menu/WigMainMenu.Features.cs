namespace ZV.UI;

// What takes more than opening a tile's window: the layout names these as "open".
public sealed partial class WigMainMenu
{
    // These tell apart the tiles that share a window.
    public const int CashShopID = 2;
    public const int PremiumShopID = 3;

    public void OnTouchBag() => Hud.OpenWindow(WinID.Bag, Logic.Items.OnOpenBagWindowTab);

    public void OnTouchSkill() => Hud.OpenWindow(WinID.Skill, Logic.ActiveSkill.OpenedSkillWindow);

    public void OnTouchQuest() => Hud.OpenWindow(WinID.QuestMenu, Logic.Quest.OpenQuestMenuWindow);

    public void OnTouchAchievement() => Hud.OpenWindow(WinID.Achievement, Logic.Achievement.OpenAchievementWindow);

    public void OnTouchFieldBoss() => Hud.OpenWindow(WinID.FieldBoss, Logic.FieldBoss.OpenFieldBossWindow);

    public void OnTouchFieldRaid() => Hud.OpenWindow(WinID.FieldRaidInfo, Logic.FieldRaid.OpenFieldRaidWindow);

    public void OnTouchGuildActive() => Hud.OpenWindow(WinID.GuildActive, Logic.GuildWar.OpenGuildActiveWindow);

    public void OnTouchAlliance() => Hud.OpenWindow(WinID.Alliance, Logic.Alliance.OpenAllianceWindow);

    public void OnTouchWareHouse() => Hud.OpenWindow(WinID.WareHouse, Logic.WareHouse.RequestItemListInWarehouse);

    public void OnTouchRelayShop() => Logic.Shop.OpenRelayShop();

    public void OnTouchCashShop() => Logic.Shop.OpenCashShop();

    public void OnTouchPremiumShop()
    {
        if (WorldScreen.Main?.GetWindow(WinID.Shop) is not null)
            Logic.Shop.OpenShop(
                (int)_ID_ShopBase.ShopBase_Premuim_1,
                0,
                -1,
                isRefresh: false,
                isShortCutMode: false,
                WinID.NONE,
                PremiumShopID,
                null
            );
    }

    public void OnTouchExit()
    {
        WorldScreen.Main?.GetWindowManager().CloseWindowAll();
        CloseMainMenu();
        if (ExitClickAction is { } leaveMode)
            leaveMode();
        else
            Logic.Map.CheckAndExitWorld(true, () => _setectedInfo = null);
    }
}
