/*
 * Combines the badges of the feature tiles into one badge per category and one state for the menu
 * button, and marks where an event changes a chance of success. A tile's badge reports its change
 * to _OnChangeSubMenuBadgeState, which stores it and passes the combined states upward. Event
 * marks take a separate path from the BadgeManager events straight to the badges, and are not
 * stored here.
 */
namespace ZV.UI;

public sealed partial class WigMainMenu
{
    /// <summary>
    /// Holds the last state that each counted badge reported; a badge that has not reported yet has
    /// no entry.
    /// </summary>
    private readonly Dictionary<Category, Dictionary<BadgeItem, BadgeState>> _activedBadgeDic = [];
    /// <summary>
    /// Indexed by the number of the Category.
    /// </summary>
    private List<BadgeItem> _mainBadgeList = [];

    /// <param name="uniqueID">Tells apart the features that share a window.</param>
    public void SetBadge(WinID window, BadgeState state, int uniqueID = 0) =>
        FindButton(window, uniqueID)?.Badge.SetBadge(state);

    /// <summary>The events that raise some chance of success at present.</summary>
    internal static IEnumerable<BadgeManager.EventProbData> RunningProbEvents() =>
        Enum.GetValues<ProbControlType>()
            .Select(type => Me.EventContainer.GetEventProbData(type))
            .OfType<BadgeManager.EventProbData>();

    private static BadgeState MostUrgent(Dictionary<BadgeItem, BadgeState> badges) =>
        BadgeState.Of(badges.ContainsValue(BadgeState.New), badges.ContainsValue(BadgeState.Always));

    /// <summary>
    /// Needs _subButtonList to be filled already. The BadgeManager events are static and would keep
    /// a destroyed menu alive, so OnDestroy takes both handlers off again.
    /// </summary>
    private void HookBadges()
    {
        foreach (var feature in _subButtonList.Where(feature => feature.BadgeCounts))
            feature.Badge.OnChangeState = (badge, state) => _OnChangeSubMenuBadgeState(feature.Category, badge, state);
        BadgeManager.Action_EventProb_Change += _Action_EventProbChange;
        BadgeManager.Action_EventProb_Reset += _Action_EventProbReset;
    }

    private void _OnChangeSubMenuBadgeState(Category category, BadgeItem badge, BadgeState state)
    {
        if (!_activedBadgeDic.TryGetValue(category, out var badges))
            _activedBadgeDic[category] = badges = [];
        // A cleared state is stored too, since the old one would otherwise keep the category lit.
        badges[badge] = state;
        _mainBadgeList[(int)category].SetBadge(MostUrgent(badges));
        _OnChangeMenuBadgeState();
    }

    private void _OnChangeMenuBadgeState() =>
        Logic.RefreshUI.MainMenuBadge?.Invoke(BadgeState.Of(HasBadge(BadgeState.New), HasBadge(BadgeState.Always)));

    private bool HasBadge(BadgeState state)
    {
        foreach (var badges in _activedBadgeDic.Values)
        {
            if (badges.ContainsValue(state))
                return true;
        }
        return false;
    }

    private void _Action_EventProbChange(BadgeManager.EventProbData? data)
    {
        // The ranges follow the numeric order of ProbControlType, so a value added between two
        // bounds joins that window.
        WinID? marked = data?.EventType switch
        {
            >= ProbControlType.ProbControlType_EnchantItem_1
            and <= ProbControlType.ProbControlType_BreakItem_2
            or ProbControlType.ProbControlType_PlusEnchant_1
            or ProbControlType.ProbControlType_PlusEnchant_2 => WinID.ItemWork,
            >= ProbControlType.ProbControlType_TalismanEnchant_1
            and <= ProbControlType.ProbControlType_TalismanSuccession_2 => WinID.Talisman,
            ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_1
            or ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_2
            or ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_3 => WinID.Exchange,
            _ => null,
        };
        // Null data and types outside the list end here, which is why data can be used below
        // without a check.
        if (marked is not { } window || FindButton(window, 0) is not { } feature)
            return;

        _mainBadgeList[(int)feature.Category].SetActiveEventProbBadge(data!.Active);
        feature.Badge.SetActiveEventProbBadge(data.Active);
    }

    private void _Action_EventProbReset()
    {
        foreach (var badge in _mainBadgeList.Concat(_subButtonList.Select(feature => feature.Badge)))
            badge.SetActiveEventProbBadge(false);
    }
}
