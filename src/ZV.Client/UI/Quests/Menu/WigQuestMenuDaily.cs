/*
 * Feeds one grid with the daily or the repeatable list, depending on the tab passed to Refresh,
 * and keeps that pair so the page can redraw when it is enabled again. The reset clock and the
 * auto-progress button are shown for the daily list alone. When the clock reports that it is due,
 * update asks the quest logic to renew the daily quests. The auto-progress window is opened from
 * here and receives new lists from Refresh while it is active.
 */
using TabType = ZV.UI.WinQuestMenu.TabType;

namespace ZV.UI;

/// <summary>The journal's page of daily or repeatable quests.</summary>
public sealed class WigQuestMenuDaily() : Widget(UpdateType.Update)
{
    private UIReuseGrid reuseGrid = null!;
    private SceneObject _notice = null!;
    private Label noticeMessage = null!;
    private DailyResetClock _resetTimeContainer = null!;
    private SceneObject _autoProgressButton = null!;
    private Label _autoProgressButtonLabel = null!;
    private TabType registTabType = TabType.Daily;
    private List<SimpleQuestInfo>? registSimpleInfoList;

    [Runtime]
    private WinAutoProgressDailyQuest? _winAutoProgressDailyQuest;

    public static Action<SimpleQuestInfo>? TrackButtonCallback { get; set; }

    public void Refresh(TabType tab, List<SimpleQuestInfo> list)
    {
        var isDaily = tab == TabType.Daily;
        if (isDaily)
            _resetTimeContainer.Wind();
        _resetTimeContainer.SetShown(isDaily);
        _autoProgressButton.SetActive(isDaily);
        _notice.SetActive(list.Count == 0);
        noticeMessage.Text = (isDaily ? T_MESSAGE_NO_DAILY_QUEST : T_MESSAGE_NO_REPEAT_QUEST).Text();

        // Null means that no run is going on. On the daily tab EnableSuppression is false only for
        // quests in the running choice; with no run, or on the repeat tab, it is true for each
        // cell.
        var run = WinAutoProgressDailyQuest.RunningChoice;
        reuseGrid.SetItems(
            list.Select(quest => new QuestMenuDailyCellData(quest, tab)
            {
                EnableSuppression = !isDaily || run?.Exists(chosen => chosen.SimpleInfo.IsSame(quest)) != true,
            }),
            scroll: true
        );

        (registTabType, registSimpleInfoList) = (tab, list);
        if (_winAutoProgressDailyQuest?.IsActive() == true)
            _winAutoProgressDailyQuest.Refresh(list);
        CaptionAutoProgress();
    }

    public void Clear()
    {
        (registTabType, registSimpleInfoList) = (TabType.Daily, null);
        reuseGrid.SetItems([]);
    }

    public override void update(float elapsed_time)
    {
        if (registTabType == TabType.Daily && _resetTimeContainer.Tick(elapsed_time))
            Logic.Quest.RerefshDailyQuest();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _autoProgressButton.OnTap(OpenAutoProgress);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // After Clear the list is null, so nothing is redrawn and only the caption, which depends
        // on the running choice, is brought up to date.
        if (registSimpleInfoList is { } list)
            Refresh(registTabType, list);
        CaptionAutoProgress();
    }

    private void CaptionAutoProgress() =>
        _autoProgressButtonLabel.Text = (
            WinAutoProgressDailyQuest.RunningChoice is null ? T_COMMON_AUTOPROGRESS_POSSIBLE : T_COMMON_AUTOPROGRESS_ING
        ).Text();

    private void OpenAutoProgress()
    {
        var window = _winAutoProgressDailyQuest = WorldScreen.Window<WinAutoProgressDailyQuest>();
        window?.Open();
        window?.Clear();
        window?.Refresh(registSimpleInfoList ?? []);
    }
}
