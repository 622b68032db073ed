using ContentsType = ZV.ContentsVersionController.ContentsType;

namespace ZV.UI;

public sealed partial class WigMainMenu
{
    // These tell apart the buttons that share a window.
    public const int RelayShopID = 1;
    public const int CashShopID = 2;
    public const int PremiumShopID = 3;
    private const int ExitID = 100;

    private SceneObject _buttonBag = null!;
    private SceneObject _buttonClassChange = null!;
    private SceneObject _buttonSkill = null!;
    private SceneObject _buttonQuest = null!;
    private SceneObject _buttonHallOfHero = null!;
    private SceneObject _buttonAchievement = null!;
    private SceneObject _buttonTitle = null!;
    private SceneObject _buttonDungeon = null!;
    private SceneObject _buttonRVR = null!;
    private SceneObject _buttonFieldBoss = null!;
    private SceneObject _buttonFieldRaid = null!;
    private SceneObject _buttonEventDungeon = null!;
    private SceneObject _buttonBlacksmith = null!;
    private SceneObject _buttonJewellery = null!;
    private SceneObject _buttonSpellPattern = null!;
    private SceneObject _buttonTalisman = null!;
    private SceneObject _buttonDogam = null!;
    private SceneObject _buttonEquipGrowth = null!;
    private SceneObject _buttonCostume = null!;
    private SceneObject _buttonRide = null!;
    private SceneObject _buttonWing = null!;
    private SceneObject _buttonPet = null!;
    private SceneObject _buttonParty = null!;
    private SceneObject _buttonFriend = null!;
    private SceneObject _buttonGuild = null!;
    private SceneObject _buttonGuildActive = null!;
    private SceneObject _buttonAlliance = null!;
    private SceneObject _buttonRanking = null!;
    private SceneObject _buttonRelayShop = null!;
    private SceneObject _buttonAgent = null!;
    private SceneObject _buttonCashShop = null!;
    private SceneObject _buttonPremiumShop = null!;
    private SceneObject _buttonRelic = null!;
    private SceneObject _buttonExchange = null!;
    private SceneObject _buttonEvent = null!;
    private SceneObject _buttonMail = null!;
    private SceneObject _buttonWareHouse = null!;
    private SceneObject _buttonOption = null!;
    private SceneObject _buttonAdvice = null!;
    private SceneObject _buttonExit = null!;

    public void OnTouchBag() => Hud.OpenWindow(WinID.Bag, Logic.Items.OnOpenBagWindowTab);

    public void OnTouchClassChange() => Hud.OpenWindow(WinID.ClassChange);

    public void OnTouchSkill() => Hud.OpenWindow(WinID.Skill, Logic.ActiveSkill.OpenedSkillWindow);

    public void OnTouchQuest() => Hud.OpenWindow(WinID.QuestMenu, Logic.Quest.OpenQuestMenuWindow);

    public void OnTouchHallOfHero() => Hud.OpenWindow(WinID.HallOfHero);

    public void OnTouchAchievement() => Hud.OpenWindow(WinID.Achievement, Logic.Achievement.OpenAchievementWindow);

    public void OnTouchTitle() => Hud.OpenWindow(WinID.Title);

    public void OnTouchDungeon() => Hud.OpenWindow(WinID.DungeonSelectAdventure);

    public void OnTouchRVR() => Hud.OpenWindow(WinID.DungeonSelectChallenge);

    public void OnTouchFieldBoss() => Hud.OpenWindow(WinID.FieldBoss, Logic.FieldBoss.OpenFieldBossWindow);

    public void OnTouchFieldRaid() => Hud.OpenWindow(WinID.FieldRaidInfo, Logic.FieldRaid.OpenFieldRaidWindow);

    public void OnTouchEventDungeon() => Hud.OpenWindow(WinID.EventDungeon);

    public void OnTouchBlacksmith() => Hud.OpenWindow(WinID.ItemWork);

    public void OnTouchJewellery() => Hud.OpenWindow(WinID.Jewellery);

    public void OnTouchSpellPattern() => Hud.OpenWindow(WinID.SpellPattern);

    public void OnTouchTalisman() => Hud.OpenWindow(WinID.Talisman);

    public void OnTouchCollection() => Hud.OpenWindow(WinID.Collection);

    public void OnTouchEquipGrowth() => Hud.OpenWindow(WinID.EquipGrowth);

    public void OnTouchCostume() => Hud.OpenWindow(WinID.Costume);

    public void OnTouchRide() => Hud.OpenWindow(WinID.Ride);

    public void OnTouchWing() => Hud.OpenWindow(WinID.Wing);

    public void OnTouchPet() => Hud.OpenWindow(WinID.Fairy);

    public void OnTouchParty() => Hud.OpenWindow(WinID.PartyFind);

    public void OnTouchFriend() => Hud.OpenWindow(WinID.Friend);

    public void OnTouchGuild() => Hud.OpenWindow(WinID.Guild);

    public void OnTouchGuildActive() => Hud.OpenWindow(WinID.GuildActive, Logic.GuildWar.OpenGuildActiveWindow);

    public void OnTouchAlliance() => Hud.OpenWindow(WinID.Alliance, Logic.Alliance.OpenAllianceWindow);

    public void OnTouchRanking() => Hud.OpenWindow(WinID.Ranking);

    public void OnTouchAgent() => Hud.OpenWindow(WinID.Agent);

    public void OnTouchRelic() => Hud.OpenWindow(WinID.Relic);

    public void OnTouchExchange() => Hud.OpenWindow(WinID.Exchange);

    public void OnTouchEvent() => Hud.OpenWindow(WinID.Event);

    public void OnTouchMail() => Hud.OpenWindow(WinID.Mail);

    public void OnTouchWareHouse() => Hud.OpenWindow(WinID.WareHouse, Logic.WareHouse.RequestItemListInWarehouse);

    public void OnTouchOption() => Hud.OpenWindow(WinID.Options);

    public void OnTouchAdvice() => Hud.OpenWindow(WinID.Advice);

    public void OnTouchRelayShop() => Logic.Shop.OpenRelayShop();

    public void OnTouchCashShop() => Logic.Shop.OpenCashShop();

    public void OnTouchPremiumShop()
    {
        if (WorldScreen.Main?.GetWindow(WinID.Shop) is not null)
            Logic.Shop.OpenShop(
                (int)_ID_ShopBase.ShopBase_Premuim_1,
                0,
                -1,
                false,
                false,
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

    private List<ButtonInfo> ListFeatures() =>
        [
            new(Category.Character, WinID.Bag, _buttonBag, OnTouchBag, _badgeBag),
            new(Category.Character, WinID.ClassChange, _buttonClassChange, OnTouchClassChange, _badgeClassChange),
            new(Category.Character, WinID.Skill, _buttonSkill, OnTouchSkill, _badgeSkill),
            new(Category.Character, WinID.QuestMenu, _buttonQuest, OnTouchQuest, _badgeQuest),
            new(Category.Character, WinID.HallOfHero, _buttonHallOfHero, OnTouchHallOfHero, _badgeHallOfHero),
            new(Category.Character, WinID.Achievement, _buttonAchievement, OnTouchAchievement, _badgeAchievement),
            new(Category.Character, WinID.Title, _buttonTitle, OnTouchTitle, _badgeTitle),
            new(Category.Mode, WinID.DungeonSelectAdventure, _buttonDungeon, OnTouchDungeon, _badgeDungeon),
            new(Category.Mode, WinID.DungeonSelectChallenge, _buttonRVR, OnTouchRVR, _badgeRVR),
            new(Category.Mode, WinID.FieldBoss, _buttonFieldBoss, OnTouchFieldBoss, _badgeBoss),
            new(Category.Mode, WinID.FieldRaidInfo, _buttonFieldRaid, OnTouchFieldRaid, _badgeRaid),
            new(Category.Mode, WinID.EventDungeon, _buttonEventDungeon, OnTouchEventDungeon, _badgeEventDungeon),
            new(Category.Growth, WinID.ItemWork, _buttonBlacksmith, OnTouchBlacksmith, _badgeItemWork),
            new(Category.Growth, WinID.Jewellery, _buttonJewellery, OnTouchJewellery, _badgeJewellery),
            new(Category.Growth, WinID.SpellPattern, _buttonSpellPattern, OnTouchSpellPattern, _badgeSpellPattern),
            new(Category.Growth, WinID.Talisman, _buttonTalisman, OnTouchTalisman, _badgeTalisman),
            new(Category.Growth, WinID.Collection, _buttonDogam, OnTouchCollection, null),
            new(Category.Growth, WinID.EquipGrowth, _buttonEquipGrowth, OnTouchEquipGrowth, null),
            new(Category.Decoration, WinID.Costume, _buttonCostume, OnTouchCostume, _badgeCostume),
            new(Category.Decoration, WinID.Ride, _buttonRide, OnTouchRide, _badgeRide),
            new(Category.Decoration, WinID.Wing, _buttonWing, OnTouchWing, _badgeWing),
            new(Category.Decoration, WinID.Fairy, _buttonPet, OnTouchPet, _badgeFairy),
            new(Category.Community, WinID.PartyFind, _buttonParty, OnTouchParty, _badgeParty),
            new(Category.Community, WinID.Friend, _buttonFriend, OnTouchFriend, _badgeFriend),
            new(Category.Community, WinID.Guild, _buttonGuild, OnTouchGuild, _badgeGuild),
            new(Category.Community, WinID.GuildActive, _buttonGuildActive, OnTouchGuildActive, _badgeGuildActive),
            new(Category.Community, WinID.Alliance, _buttonAlliance, OnTouchAlliance, _badgeAlliance),
            new(Category.Community, WinID.Ranking, _buttonRanking, OnTouchRanking, null),
            new(Category.Shop, WinID.RelayShop, _buttonRelayShop, OnTouchRelayShop, _badgeRelayShop, RelayShopID),
            new(Category.Shop, WinID.Agent, _buttonAgent, OnTouchAgent, _badgeAgent),
            new(Category.Shop, WinID.RelayShop, _buttonCashShop, OnTouchCashShop, _badgeCashShop, CashShopID),
            new(Category.Shop, WinID.Shop, _buttonPremiumShop, OnTouchPremiumShop, _badgePremiumShop, PremiumShopID),
            new(Category.Shop, WinID.Relic, _buttonRelic, OnTouchRelic, _badgeRelic),
            new(Category.Shop, WinID.Exchange, _buttonExchange, OnTouchExchange, _badgeExchange),
            new(Category.System, WinID.Event, _buttonEvent, OnTouchEvent, _badgeEvent),
            new(Category.System, WinID.Mail, _buttonMail, OnTouchMail, _badgeMail),
            new(Category.System, WinID.WareHouse, _buttonWareHouse, OnTouchWareHouse, _badgeWarehouse),
            new(Category.System, WinID.Options, _buttonOption, OnTouchOption, null),
            new(Category.System, WinID.Advice, _buttonAdvice, OnTouchAdvice, null),
            new(Category.System, WinID.NONE, _buttonExit, OnTouchExit, null, ExitID),
        ];

    private (ContentsType Content, SceneObject Button)[] ListGatedFeatures() =>
        [
            (ContentsType.ChangeClass, _buttonClassChange),
            (ContentsType.HallOfHero, _buttonHallOfHero),
            (ContentsType.Achievement, _buttonAchievement),
            (ContentsType.Title, _buttonTitle),
            (ContentsType.FieldBoss, _buttonFieldBoss),
            (ContentsType.Raid, _buttonFieldRaid),
            (ContentsType.EventDungeon, _buttonEventDungeon),
            (ContentsType.BlackSmith, _buttonBlacksmith),
            (ContentsType.Jewellery, _buttonJewellery),
            (ContentsType.SpellPattern, _buttonSpellPattern),
            (ContentsType.Talisman, _buttonTalisman),
            (ContentsType.Costume, _buttonCostume),
            (ContentsType.Ride, _buttonRide),
            (ContentsType.Wing, _buttonWing),
            (ContentsType.Guardian, _buttonPet),
            (ContentsType.Party, _buttonParty),
            (ContentsType.Friend, _buttonFriend),
            (ContentsType.Guild, _buttonGuild),
            (ContentsType.Alliance, _buttonAlliance),
            (ContentsType.RelayShop, _buttonRelayShop),
            (ContentsType.Agent, _buttonAgent),
            (ContentsType.CashShop, _buttonCashShop),
            (ContentsType.CashShop, _buttonPremiumShop),
            (ContentsType.Relic, _buttonRelic),
            (ContentsType.Exchange, _buttonExchange),
            (ContentsType.Attendance, _buttonEvent),
            (ContentsType.Warehouse, _buttonWareHouse),
        ];
}
