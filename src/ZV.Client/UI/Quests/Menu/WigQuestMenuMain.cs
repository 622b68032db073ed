/*
 * Sorts the list passed to Refresh into three groups with headers, plus quests shown without a
 * header and quests left out. GroupOf picks the group, IsShown drops the rows of folded groups,
 * and the object names place the rest under their headers. A tap on a header flips a stored
 * preference and asks the quest logic for a refresh. Refresh ends by choosing a quest among the
 * visible rows and passing it to ShowQuestMenuInfo.
 */
using static ZV.UI.QuestLook;
using TabType = ZV.UI.WinQuestMenu.TabType;

namespace ZV.UI;

/// <summary>
/// The journal's page of main, sub or event quests: a list in folding groups, and the chosen quest in full.
/// </summary>
public sealed partial class WigQuestMenuMain : Widget
{
    private const int Groups = 3;
    private const int Ungrouped = Groups;
    private const int Unlisted = -1;
    private const int LevelsWithinReach = 6;

    private static readonly _ID_TextTable[] _groupTitles =
    [
        T_WINDOW_QUEST_LEFT_TITLE_MAINQUEST,
        T_WINDOW_QUEST_LEFT_TITLE_SUBQUEST,
        T_WINDOW_QUEST_LEFT_TITLE_NOTPROG_SUBQUEST,
    ];

    [Runtime]
    private List<QuestMenuMainItem> _itemList = [];
    private Table uiGrid = null!;
    private QuestMenuMainItem _rowTemplate = null!;
    private List<SceneObject> _menuItem = [];
    private List<Label> _menuLabel = [];
    private List<Sprite> _toggleImg = [];
    private BadgeItem _groupBadge = null!;
    private TabType _tabType;

    public static Action<SimpleQuestInfo>? TrackButtonCallback { get; set; }
    public static Action<SimpleQuestInfo>? GiveUpButtonCallback { get; set; }

    public void Refresh(TabType tab, List<SimpleQuestInfo> list)
    {
        // Has to be set before the rows are filtered, as FoldKey reads it.
        _tabType = tab;
        var events = tab == TabType.Event ? RunningEvents() : [];
        var groups = list.ConvertAll(quest => GroupOf(quest, events));
        // The table sorts by name, which puts each row under its group's header.
        _itemList = uiGrid.Fill(
            _rowTemplate,
            list.Zip(groups).Index().Where(entry => IsShown(entry.Item.Second)),
            (row, entry) =>
            {
                var (i, (quest, group)) = entry;
                row.UpdateItem(quest);
                // The headers are named ItemA to ItemC, so the quest at index 4 in group 1 becomes
                // ItemB_04 and sorts behind ItemB and ahead of ItemC. The index comes from the
                // full list, so folded groups do not disturb the order.
                row.SceneObject.Name = $"{(group == Ungrouped ? "" : HeaderName(group))}_{i:00}";
            }
        );

        var titles =
            tab == TabType.Event ? events.ConvertAll(EventTitle) : [.. _groupTitles.Select(title => title.Text())];
        // The counts include folded quests. With fewer than three events the missing titles are
        // null, which hides their headers.
        for (var group = 0; group < Groups; group++)
            ShowHeader(group, titles.ElementAtOrDefault(group), groups.Count(other => other == group));
        _groupBadge.SetBadge(awaits: list.Exists(quest => quest.IsActiveBadge));
        uiGrid.Reposition();

        var shown = _itemList.Select(row => row.GetSimpleInfo()).OfType<SimpleQuestInfo>().ToList();
        // Keeps the selection while its row is visible, else takes the first row. With no rows it
        // passes null, and the notice appears.
        ShowQuestMenuInfo(shown.Find(quest => quest == _seletedSimpleInfo) ?? shown.FirstOrDefault());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (group, header) in _menuItem.Index())
        {
            header.Name = HeaderName(group);
            header.OnTap(() => Fold(group));
        }
        btnGiveUp.OnTap(AskToGiveUp);
        btnTrack.OnTap(() => Logic.Quest.Track(_seletedSimpleInfo, TrackButtonCallback));
    }

    private static string HeaderName(int group) => $"Item{(char)('A' + group)}";

    private static List<int> RunningEvents() =>
        [
            .. Me
                .CollaboEventContainer.GetCollaboEventList()
                .Select(status => Design.GetData_EventCollabo(status.EventIdx)?.QuestEventID ?? 0)
                .Where(id => id != 0)
                .Distinct(),
        ];

    private static string EventTitle(int questEventID) =>
        Names.Event(Design.GetAllData_EventCollabo().Values.First(row => row.QuestEventID == questEventID).Index);

    private static int GroupOf(SimpleQuestInfo info, List<int> events)
    {
        if (Me.QuestContainer.Find(info) is not { } quest)
            return Unlisted;

        switch (info.QuestType)
        {
            case QuestType.Main:
                return 0;
            case QuestType.Sub:
                var isNear = Math.Abs(MyHeroData.Level - quest.GetOpenLevel()) < LevelsWithinReach;
                // At hero level 20, sub quests that open at levels 15 to 25 go to group 1; one
                // that opens at 26 goes to group 2 unless it is in progress or achieved.
                return isNear || quest.GetState() is QuestState.Progress or QuestState.Achieve ? 1 : 2;
            case QuestType.Event:
                // IndexOf gives -1 for an event that is not running, which equals Unlisted and
                // leaves the quest out. A fourth or later event is capped to Ungrouped and shown
                // without a header.
                return Math.Min(events.IndexOf(quest.GetIndex()), Ungrouped);
            default:
                Logger.error("잘못된 퀘스트 타입 {0}", info.QuestType);
                return Ungrouped;
        }
    }

    /// <summary>
    /// The main tab uses numbers 1 to 3 and the event tab 4 to 6, so the two tabs fold separately.
    /// </summary>
    private string FoldKey(int group) =>
        $"PLAYER_PREFS_QUEST_MENU_{group + 1 + (_tabType == TabType.MainAndSub ? 0 : Groups)}";

    private bool IsShown(int group) => group == Ungrouped || (group != Unlisted && IsUnfolded(group));

    private bool IsUnfolded(int group) => Preferences.GetInt(FoldKey(group), 0) != 0;

    private void Fold(int group)
    {
        Preferences.SetInt(FoldKey(group), IsUnfolded(group) ? 0 : 1);
        Logic.Quest.RefreshQuestMenuWindow();
    }

    private void ShowHeader(int group, string? title, int count)
    {
        _menuItem[group].SetActive(title is not null);
        _menuItem[group].GetComponent<ButtonHandler>()?.IsDisableColor = count == 0;
        _menuLabel[group].Text = $"{title} ({count})";
        _toggleImg[group].SpriteName = IsUnfolded(group) ? "icon_movemark_3" : "icon_movemark_2";
    }
}
