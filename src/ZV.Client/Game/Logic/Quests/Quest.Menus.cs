/*
 * Redraws the quest menu and its badges, and swaps out all quests of a type when the server resets
 * them. _RefreshUI is the common last step after a change to the held quests: it sorts the
 * container, then redraws menu, cards, marks and icon. The daily, guild and event resets share a
 * path: RemoveAll drops the held quests, following is stopped, and a request fetches the new ones,
 * whose answer ends in _RefreshUI. Between request and answer the removed quests are missing from
 * the container.
 */
using ZV.UI;
using TabType = ZV.UI.WinQuestMenu.TabType;

namespace ZV.Logic;

// The quest menu with its badges, and the resets that replace all quests of a type.
public static partial class Quest
{
    /// <summary>
    /// Drives both the tab badges and the menu's own badge, which lights when at least one of these
    /// types has a reward. The MainAndSub tab is judged by its main quests.
    /// </summary>
    private static readonly (TabType Tab, QuestType Type)[] _badgeTabs =
    [
        (TabType.MainAndSub, QuestType.Main),
        (TabType.Daily, QuestType.Daily),
        (TabType.Repeat, QuestType.Repeat),
        (TabType.Event, QuestType.Event),
    ];

    private static WinQuestMenu? OpenMenuWindow => WorldScreen.IfOpen<WinQuestMenu>();

    public static void _RefreshUI()
    {
        if (!WorldScreen.IsReady)
            return;

        // Sorted before the redraws, so that they read an ordered container. The icon comes last,
        // after the cards have been brought up to date.
        Me.QuestContainer.Sort();
        RefreshQuestMenuWindow();
        RefreshHelperCard();
        Manager.Instance.QuestMarkManager?.Refresh();
        RefreshAchieveIcon();
    }

    public static void OpenQuestMenuWindow(WindowBase? winbase)
    {
        Me.QuestContainer.Sort();
        RefreshQuestMenuWindow();
    }

    public static void RefreshQuestMenuWindow()
    {
        if (OpenMenuWindow is { } window)
            window.Refresh(_CreateWinMenuList(window.GetCurrentTab()));
        // Runs with the menu closed too, because the badge on the menu entry is visible without
        // it.
        RefreshBadge();
    }

    internal static List<SimpleQuestInfo> _CreateWinMenuList(TabType tabType) =>
        [.. Held.Where(quest => IsListed(quest, tabType)).Select(quest => quest.GetSimpleInfo())];

    public static List<SimpleQuestInfo> Create_GuildQuestMenuList() =>
        HeldOf(QuestType.Guild).ConvertAll(quest => quest.GetSimpleInfo());

    /// <summary>Makes the quest the tracked one of its kind, and sets the hero on it.</summary>
    public static void Track(SimpleQuestInfo? quest, Action<SimpleQuestInfo>? pursue)
    {
        // The info is taken anew from the held quest, so pursue gets its present state and not the
        // caller's possibly older copy. A quest no longer held ends the call.
        if (pursue is null || Me.QuestContainer.Find(quest)?.GetSimpleInfo() is not { } info)
            return;

        Me.QuestContainer.SetPriorityQuest(info, saveData: true);
        pursue(info);
    }

    public static void RefreshBadge()
    {
        if (WorldScreen.Menu is not { } menu)
            return;

        menu.SetBadge(WinID.QuestMenu, BadgeState.Of(awaits: _badgeTabs.Any(tab => HasReward(tab.Type))));
        foreach (var (tab, type) in _badgeTabs)
            OpenMenuWindow?.SetBadge(tab, BadgeState.Of(awaits: HasReward(type)));

        static bool HasReward(QuestType type) => HeldOf(type).Exists(quest => quest.GetSimpleInfo().IsActiveBadge);
    }

    /// <summary>After the daily reset.</summary>
    public static void RerefshDailyQuest()
    {
        // The readiness test comes first, so nothing is removed before the world is up. With no
        // daily quest held there is no reload either.
        if (!WorldScreen.IsReady || !RemoveAll(QuestType.Daily))
            return;

        if (OpenInfoWindow is { } window && window.GetSimpleQuestInfo()?.QuestType == QuestType.Daily)
            window.Close();
        StopFollowing(QuestType.Daily);
        Reload(QuestType.Daily);
    }

    public static void RefreshGuildQuest()
    {
        if (!WorldScreen.IsReady)
            return;

        // The result is ignored, unlike in the daily reset: the guild list is requested even if no
        // guild quest was held.
        RemoveAll(QuestType.Guild);
        StopFollowing(QuestType.Guild);
        Guild.Req_GuildQuestList(
            false,
            () =>
            {
                _RefreshUI();
                Guild.RefreshGuildQuestWidget();
            }
        );
    }

    private static bool IsListed(QuestBase quest, TabType tab)
    {
        var state = quest.GetState();
        var running = IsInHand(quest);
        // A completed quest stays listed only as the end of its line; one with a successor gives
        // way to it.
        var lineDone = state == QuestState.Completed && quest.GetNextQuestZParamID() == 0;
        // Main quests are also listed while Ready or MainRegister, sub and event quests while
        // Ready. A finished repeat quest stays only while the hero may still take it: with an open
        // maximum of 30 it is listed at level 30 and gone at 31.
        return (tab, quest.GetQuestType()) switch
        {
            (TabType.MainAndSub, QuestType.Main) => running || state is QuestState.Ready or QuestState.MainRegister,
            (TabType.MainAndSub, QuestType.Sub) or (TabType.Event, QuestType.Event) => running
                || state == QuestState.Ready,
            (TabType.Daily, QuestType.Daily) => running || lineDone,
            (TabType.Repeat, QuestType.Repeat) => running || (lineDone && MyHeroData.Level <= quest.GetOpenMaxLevel()),
            _ => false,
        };
    }

    private static List<QuestBase> HeldOf(QuestType type) => Held.FindAll(quest => quest.GetQuestType() == type);

    private static void OnCollaboEventsSet() => _RerefshByCollaboEvent(force_refresh: false, show_message_box: true);

    private static void _RerefshByCollaboEvent(bool force_refresh, bool show_message_box)
    {
        var changed = Me.CollaboEventContainer.Changed.FirstOrDefault();
        // Without a changed event there is nothing to do unless the caller forces it.
        if (!WorldScreen.IsReady || (changed is null && !force_refresh))
            return;

        // Auto play, the info window and the message matter only if event quests were really taken
        // away. An event that has just opened brings no end message.
        if (RemoveAll(QuestType.Event))
        {
            AutoPlay?.DisableQuest(true);
            OpenInfoWindow?.Close();
            if (show_message_box && changed?.IsOpen != true)
                Prompts
                    .Notice(T_MB_EVENTQUEST_ENDMESSAGE)
                    ?.setButtonInfo(
                        MessageBox.ButtonType._1,
                        () => _RerefshByCollaboEvent(force_refresh: true, show_message_box: false)
                    );
        }
        // Runs even if nothing was removed, so that a newly opened event gets its quests.
        Reload(QuestType.Event);
    }

    private static bool RemoveAll(QuestType type)
    {
        // HeldOf returns a separate list, so removing from the container does not disturb the
        // loop. The result tells whether there was anything to remove.
        var quests = HeldOf(type);
        quests.ForEach(Me.QuestContainer.Remove);
        return quests.Count > 0;
    }

    private static void StopFollowing(QuestType type)
    {
        // Asks the cards and not the container, so it still works after RemoveAll. It has to run
        // before the next _RefreshUI, which would hide or refill the card it looks at.
        if (QuestCards.Any(card => card.IsActivatedProgressFX() && card.GetSimpleInfo()?.QuestType == type))
            AutoPlay?.DisableQuest(true);
    }

    private static void Reload(QuestType type) =>
        Server.ReqQuestList(
            Prompts.Awaiting<List<Shared.HeroQuestData>>(records =>
            {
                // The answer is narrowed to the requested type, because quests of other types are
                // still held and would be created a second time. Callers remove their type first
                // for the same reason.
                CreateAll(records.Where(record => TypeOf(record) == type));
                _RefreshUI();
            })
        );
}
