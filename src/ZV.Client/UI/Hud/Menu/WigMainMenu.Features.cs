/*
 * Holds the actions that a tile can run in place of the plain opening of its window;
 * _OnClickSubButton calls them through MenuFeature.Open. Most hand WorldScreen.Open a follow-up
 * for the opened window, while the shops leave the opening to Logic.Shop.
 */
namespace ZV.UI;

// What takes more than opening a tile's window: the layout names these as "open".
public sealed partial class WigMainMenu
{
    public void OnTouchBag() => WorldScreen.Open(WinID.Bag, opened: Logic.Items.OnOpenBagWindowTab);

    public void OnTouchSkill() => WorldScreen.Open(WinID.Skill, opened: Logic.ActiveSkill.OpenedSkillWindow);

    public void OnTouchQuest() => WorldScreen.Open(WinID.QuestMenu, opened: Logic.Quest.OpenQuestMenuWindow);

    public void OnTouchAchievement() =>
        WorldScreen.Open(WinID.Achievement, opened: Logic.Achievement.OpenAchievementWindow);

    public void OnTouchFieldBoss() => WorldScreen.Open(WinID.FieldBoss, opened: Logic.FieldBoss.OpenFieldBossWindow);

    public void OnTouchFieldRaid() =>
        WorldScreen.Open(WinID.FieldRaidInfo, opened: Logic.FieldRaid.OpenFieldRaidWindow);

    public void OnTouchGuildActive() =>
        WorldScreen.Open(WinID.GuildActive, opened: Logic.GuildWar.OpenGuildActiveWindow);

    public void OnTouchAlliance() => WorldScreen.Open(WinID.Alliance, opened: Logic.Alliance.OpenAllianceWindow);

    public void OnTouchWareHouse() =>
        WorldScreen.Open(WinID.WareHouse, opened: Logic.WareHouse.RequestItemListInWarehouse);

    public void OnTouchRelayShop() => Logic.Shop.OpenRelayShop();

    public void OnTouchCashShop() => Logic.Shop.OpenCashShop();

    public void OnTouchPremiumShop() => Logic.Shop.OpenPremiumShop();

    public void OnTouchExit()
    {
        // With no window open, no closing callback would shut the menu, so it is also closed
        // directly; a second close does nothing.
        WorldScreen.CloseWindows();
        CloseMainMenu();
        // A mode's own exit wins. Otherwise the callback forgets the chosen tile, after which
        // OpenMainMenu starts at the bag.
        if (ExitClickAction is { } leaveMode)
            leaveMode();
        else
            Logic.Map.CheckAndExitWorld(true, () => _setectedInfo = null);
    }
}
