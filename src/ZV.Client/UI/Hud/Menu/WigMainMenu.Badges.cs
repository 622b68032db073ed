using ProbControlType = ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

public sealed partial class WigMainMenu
{
    private readonly Dictionary<Category, Dictionary<BadgeItem, BadgeState>> _activedBadgeDic = [];
    private List<BadgeItem> _mainBadgeList = [];
    private BadgeItem _badgeBag = null!;
    private BadgeItem _badgeClassChange = null!;
    private BadgeItem _badgeSkill = null!;
    private BadgeItem _badgeQuest = null!;
    private BadgeItem _badgeHallOfHero = null!;
    private BadgeItem _badgeAchievement = null!;
    private BadgeItem _badgeTitle = null!;
    private BadgeItem _badgeDungeon = null!;
    private BadgeItem _badgeRVR = null!;
    private BadgeItem _badgeBoss = null!;
    private BadgeItem _badgeRaid = null!;
    private BadgeItem _badgeEventDungeon = null!;
    private BadgeItem _badgeItemWork = null!;
    private BadgeItem _badgeJewellery = null!;
    private BadgeItem _badgeSpellPattern = null!;
    private BadgeItem _badgeTalisman = null!;
    private BadgeItem _badgeCostume = null!;
    private BadgeItem _badgeRide = null!;
    private BadgeItem _badgeWing = null!;
    private BadgeItem _badgeFairy = null!;
    private BadgeItem _badgeParty = null!;
    private BadgeItem _badgeFriend = null!;
    private BadgeItem _badgeGuild = null!;
    private BadgeItem _badgeGuildActive = null!;
    private BadgeItem _badgeAlliance = null!;
    private BadgeItem _badgeRelayShop = null!;
    private BadgeItem _badgeAgent = null!;
    private BadgeItem _badgeCashShop = null!;
    private BadgeItem _badgePremiumShop = null!;
    private BadgeItem _badgeRelic = null!;
    private BadgeItem _badgeExchange = null!;
    private BadgeItem _badgeEvent = null!;
    private BadgeItem _badgeMail = null!;
    private BadgeItem _badgeWarehouse = null!;

    public void SetBagBadge(BadgeState state) => _badgeBag.SetBadge(state);

    public void SetSkilBadge(BadgeState state) => _badgeSkill.SetBadge(state);

    public void SetQuestBadge(BadgeState state) => _badgeQuest.SetBadge(state);

    public void SetHallOfHeroBadge(BadgeState state) => _badgeHallOfHero.SetBadge(state);

    public void SetAchievementBadge(BadgeState state) => _badgeAchievement.SetBadge(state);

    public void SetTitleBadge(BadgeState state) => _badgeTitle.SetBadge(state);

    public void SetDungeonBadge(BadgeState state) => _badgeDungeon.SetBadge(state);

    public void SetRVRBadge(BadgeState state) => _badgeRVR.SetBadge(state);

    public void SetBossBadge(BadgeState state) => _badgeBoss.SetBadge(state);

    public void SetRaidBadge(BadgeState state) => _badgeRaid.SetBadge(state);

    public void SetEventDungeonBadge(BadgeState state) => _badgeEventDungeon.SetBadge(state);

    public void SetItemWorkBadge(BadgeState state) => _badgeItemWork.SetBadge(state);

    public void SetJewelleryBadge(BadgeState state) => _badgeJewellery.SetBadge(state);

    public void SetSpellPatternBadge(BadgeState state) => _badgeSpellPattern.SetBadge(state);

    public void SetTalismanBadge(BadgeState state) => _badgeTalisman.SetBadge(state);

    public void SetCostumeBadge(BadgeState state) => _badgeCostume.SetBadge(state);

    public void SetRideBadge(BadgeState state) => _badgeRide.SetBadge(state);

    public void SetWingBadge(BadgeState state) => _badgeWing.SetBadge(state);

    public void SetFairyBadge(BadgeState state) => _badgeFairy.SetBadge(state);

    public void SetFriendBadge(BadgeState state) => _badgeFriend.SetBadge(state);

    public void SetGuildBadge(BadgeState state) => _badgeGuild.SetBadge(state);

    public void SetGuildActiveBadge(BadgeState state) => _badgeGuildActive.SetBadge(state);

    public void SetAllianceBadge(BadgeState state) => _badgeAlliance.SetBadge(state);

    public void SetAgentBadge(BadgeState state) => _badgeAgent.SetBadge(state);

    public void SetCashShopBadge(BadgeState state) => _badgeCashShop.SetBadge(state);

    public void SetPremiumShopBadge(BadgeState state) => _badgePremiumShop.SetBadge(state);

    public void SetRelicBadge(BadgeState state) => _badgeRelic.SetBadge(state);

    public void SetEventBadge(BadgeState state) => _badgeEvent.SetBadge(state);

    public void SetMailBadge(BadgeState state) => _badgeMail.SetBadge(state);

    public void SetWareHouseBadge(BadgeState state) => _badgeWarehouse.SetBadge(state);

    /// <summary>The events that raise some chance of success at present.</summary>
    internal static IEnumerable<BadgeManager.EventProbData> RunningProbEvents() =>
        Enum.GetValues<ProbControlType>()
            .Select(type => Me?.EventContainer?.GetEventProbData(type))
            .OfType<BadgeManager.EventProbData>();

    private static BadgeState MostUrgent(IEnumerable<BadgeState> states) =>
        WorldScreen.BadgeOf(states.Contains(BadgeState.New), states.Contains(BadgeState.Always));

    private void WireBadges()
    {
        foreach (var info in _subButtonList.Where(info => info.Badge != _badgeClassChange))
            info.Badge?.OnChangeState = (badge, state) => _OnChangeSubMenuBadgeState(info.Category, badge, state);
        BadgeManager.Action_EventProb_Change += _Action_EventProbChange;
        BadgeManager.Action_EventProb_Reset += _Action_EventProbReset;
    }

    private void _OnChangeSubMenuBadgeState(Category category, BadgeItem badge, BadgeState state)
    {
        _activedBadgeDic.TryAdd(category, []);
        _activedBadgeDic[category][badge] = state;
        _mainBadgeList[(int)category].SetBadge(MostUrgent(_activedBadgeDic[category].Values));
        _OnChangeMenuBadgeState();
    }

    private void _OnChangeMenuBadgeState() =>
        Logic.RefreshUI.MainMenuBadge?.Invoke(MostUrgent(_activedBadgeDic.Values.SelectMany(badges => badges.Values)));

    private void _Action_EventProbChange(BadgeManager.EventProbData? data)
    {
        (Category Category, BadgeItem Badge)? marked = data?.EventType switch
        {
            >= ProbControlType.ProbControlType_EnchantItem_1
            and <= ProbControlType.ProbControlType_BreakItem_2
            or ProbControlType.ProbControlType_PlusEnchant_1
            or ProbControlType.ProbControlType_PlusEnchant_2 => (Category.Growth, _badgeItemWork),
            >= ProbControlType.ProbControlType_TalismanEnchant_1
            and <= ProbControlType.ProbControlType_TalismanSuccession_2 => (Category.Growth, _badgeTalisman),
            ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_1
            or ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_2
            or ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_3 => (Category.Shop, _badgeExchange),
            _ => null,
        };
        if (marked is not var (category, badge))
            return;
        _mainBadgeList[(int)category].SetActiveEventProbBadge(data!.Active);
        badge.SetActiveEventProbBadge(data.Active);
    }

    private void _Action_EventProbReset()
    {
        foreach (var badge in _mainBadgeList.Concat([_badgeExchange, _badgeItemWork, _badgeTalisman]))
            badge.SetActiveEventProbBadge(false);
    }
}
