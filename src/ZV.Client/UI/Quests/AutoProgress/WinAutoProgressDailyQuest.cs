/*
 * Lists the open daily quests, keeps track of which are ticked, and starts or stops an automatic
 * run through them. Refresh builds the rows from RunningChoice while a performer exists, and
 * otherwise from _choice. A tap on a row reaches CheckAutoProgressQuest, which rewrites _choice
 * from the rows, while the box that selects all clears _choice so that the next refresh fills it
 * anew. StartRun gives the ticked quests to a performer and their records to AutoPlay, from where
 * RunningChoice reads them back.
 */
namespace ZV.UI;

/// <summary>Lets the player choose daily quests for the hero to do one after another, and stop such a run.</summary>
public sealed class WinAutoProgressDailyQuest() : WindowBase(ID, UpdateType.Update), IWindow
{
    private SceneObject _autoProgressStartButton = null!;
    private SceneObject _autoProgressStopButton = null!;
    private SceneObject _allQuestSelectBox = null!;
    private SceneObject _allQuestSelectBoxIcon = null!;
    private UIReuseGrid reuseGrid = null!;
    private SceneObject _notice = null!;
    private DailyResetClock _resetTimeContainer = null!;

    // The ids of the ticked quests. Without them, the next refresh follows the tick that selects all.
    private HashSet<int>? _choice;

    public static WinID ID => WinID.AutoProgressDailyQuest;

    public static Action<SimpleQuestInfo>? AutoProgressQuestStartCallback { get; set; }

    /// <summary>The quests of the run in progress; null without one.</summary>
    internal static List<QuestAutoProgressCellData>? RunningChoice =>
        Performer is null ? null : AutoPlay!._autoProcessingQuestCellInfo ?? [];

    /// <summary>
    /// Looked up on each read instead of being cached, so whether a run is in progress depends only
    /// on whether AutoPlay has a performer at that moment.
    /// </summary>
    private static AutoProgressDailyQuestPerformer? Performer =>
        AutoPlay?._autoProgressDailyPerformer.OrNull()?.GetComponent<AutoProgressDailyQuestPerformer>();

    private IEnumerable<QuestAutoProgressCellData> Records =>
        reuseGrid.GetAllCellData().Cast<QuestAutoProgressCellData>();

    protected override bool DimsScreen => true;

    public void Refresh(List<SimpleQuestInfo> list)
    {
        _resetTimeContainer.Wind();
        // The null in the pattern also drops quests that the container does not find.
        var open = list.Where(info =>
                Me.QuestContainer.Find(info)?.ShownState is not (null or QuestState.Achieve or QuestState.Completed)
            )
            .ToList();
        reuseGrid.SetItems(RunningChoice is { } run ? RecordsOfRun(open, run) : RecordsToChoose(open), scroll: true);
        _notice.SetActive(reuseGrid.MaxCellData == 0);
        SetQuestStartButton(Performer is not null);
        // Must follow SetItems, because it reads the rows now in the grid.
        ChangeProgressQuestButtonState();
    }

    public void Clear() => reuseGrid.SetItems([]);

    public void CheckAutoProgressQuest(bool chosen, int index)
    {
        // An index without a record is ignored.
        if (reuseGrid.GetCellData(index) is not QuestAutoProgressCellData record)
            return;

        record.IsAutoProgress = chosen;
        // Rebuilt from all rows instead of changing one id, so ids of quests that are no longer
        // listed or ticked drop out.
        _choice = [.. CheckAutoProgressQuestCell().Select(quest => quest.QuestZParamID)];
        reuseGrid.UpdateCellData(index);
        ChangeProgressQuestButtonState();
    }

    public List<SimpleQuestInfo> CheckAutoProgressQuestCell() =>
        GetAutoProgressQuestCellData().ConvertAll(record => record.SimpleInfo);

    public List<QuestAutoProgressCellData> GetAutoProgressQuestCellData() =>
        [.. Records.Where(record => record.IsAutoProgress)];

    /// <summary>
    /// The position within the run, not the row in the grid. Gives -1 both without a run and for a
    /// quest outside it.
    /// </summary>
    public int FindSameSimpleQuestInfoIndex(SimpleQuestInfo quest) =>
        RunningChoice?.FindIndex(record => record.SimpleInfo.IsSame(quest)) ?? -1;

    public void StopAutoProgressQuest()
    {
        // Fetched before DisableQuest, so that stopping it does not depend on what that call
        // leaves in AutoPlay.
        var performer = Performer;
        AutoPlay?.DisableQuest(false);
        performer.OrNull()?._StopQuestPlayCoroutine(windowClose: false);
        // Cleared before the menu is refreshed, so that the next rows follow the select-all tick
        // and not the choice made for the stopped run.
        _choice = null;
        Logic.Quest.RefreshQuestMenuWindow();
        SetQuestStartButton(false);
    }

    public void ChangeProgressQuestButtonState()
    {
        var anyChosen = Records.Any(record => record.IsAutoProgress);
        _autoProgressStartButton.SetUsable(anyChosen, why: T_REFUSED_NO_QUEST);
        _allQuestSelectBox.GetComponent<TouchBox>()?.Enabled = Records.Any(record => record.EnableAutoProgress);
        // Lit when each quest that may run by itself is ticked: with two such quests among three
        // rows, both must be ticked. Without anyChosen an empty list would light it too, since All
        // is true for no rows.
        _allQuestSelectBoxIcon.SetActive(
            anyChosen && Records.All(record => record.IsAutoProgress || !record.EnableAutoProgress)
        );
    }

    public void SetQuestStartButton(bool running)
    {
        _autoProgressStartButton.SetActive(!running);
        // The box that selects all and the stop button replace each other, as the ticks cannot be
        // changed during a run.
        _allQuestSelectBox.ShowInsteadOf(_autoProgressStopButton, !running);
    }

    public void _WindowClose()
    {
        _choice = null;
        Close();
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Gives a run that is already under way this window's object, as _Init does for a new one.
        Performer?._GetCaller(SceneObject);
        SetQuestStartButton(Performer is not null);
        // Together with the null choice below, this makes the window open with each quest that may
        // run by itself preselected.
        _allQuestSelectBoxIcon.SetActive(true);
        _choice = null;
    }

    public override void update(float elapsed_time)
    {
        // True only in the frame in which new quests are due. The run is stopped before they are
        // fetched, since it was chosen from the old day's list.
        if (!_resetTimeContainer.Tick(elapsed_time))
            return;

        StopAutoProgressQuest();
        Logic.Quest.RerefshDailyQuest();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _autoProgressStartButton.OnTap(StartRun);
        _autoProgressStopButton.OnTap(StopAutoProgressQuest);
        _allQuestSelectBox.OnTap(() =>
        {
            // Flipped before the refresh, because RecordsToChoose reads this icon when there is no
            // choice.
            _allQuestSelectBoxIcon.SetActive(!_allQuestSelectBoxIcon.ActiveSelf);
            _choice = null;
            Logic.Quest.RefreshQuestMenuWindow();
        });
    }

    private static bool IsInProgress(SimpleQuestInfo info) =>
        Me.QuestContainer.Find(info)?.ShownState == QuestState.Progress;

    /// <summary>
    /// Only a design value of 1 allows it; a quest without a design entry may not run by itself.
    /// </summary>
    private static bool MayRunByItself(SimpleQuestInfo info) =>
        Realms.DailyQuest(info.QuestZParamID)?.AutoProgress == 1;

    /// <summary>
    /// Quests of the run that are no longer in progress are left out, so the list shrinks as the
    /// run advances.
    /// </summary>
    private static IEnumerable<QuestAutoProgressCellData> RecordsOfRun(
        List<SimpleQuestInfo> quests,
        List<QuestAutoProgressCellData> run
    ) =>
        from quest in quests
        where IsInProgress(quest) && run.Exists(chosen => chosen.SimpleInfo.IsSame(quest))
        select new QuestAutoProgressCellData(quest)
        {
            EnableAutoProgress = MayRunByItself(quest),
            IsAutoProgress = true,
            IsAutoProcessing = quest.IsSame(Performer?._GetProcessingQuestInfo()),
        };

    private IEnumerable<QuestAutoProgressCellData> RecordsToChoose(List<SimpleQuestInfo> quests)
    {
        // Filled only when null. An empty set is a choice as well: after the last tick is removed,
        // a refresh keeps all quests unticked instead of selecting them again. With the select-all
        // icon off, a null choice becomes an empty set.
        var choice = _choice ??= [
            .. quests
                .Where(quest => _allQuestSelectBoxIcon.ActiveSelf && MayRunByItself(quest))
                .Select(quest => quest.QuestZParamID),
        ];
        return quests.Select(quest => new QuestAutoProgressCellData(quest)
        {
            EnableAutoProgress = MayRunByItself(quest),
            IsAutoProgress = IsInProgress(quest) && choice.Contains(quest.QuestZParamID),
            EnableTouchButton = true,
        });
    }

    private void StartRun()
    {
        // Both lists are taken from the same ticked rows, so they hold the same quests in the same
        // order.
        var (quests, records) = (CheckAutoProgressQuestCell(), GetAutoProgressQuestCellData());
        // Keeps a second run from starting beside one in progress, and an empty one from starting
        // at all.
        if (Performer is not null || quests.Count == 0)
            return;
        if (
            ResourceManager.Instance.Load<AutoProgressDailyQuestPerformer>(
                $"{Manager.UIPrefabPath}/UIPrefab_AutoProgressQuestPerformer"
            )
            is not { } performer
        )
            return;

        performer._Init(SceneObject, quests);
        // Lets RunningChoice rebuild the rows when the window is opened again during the run.
        AutoPlay?._autoProcessingQuestCellInfo = records;
        SetQuestStartButton(true);
        _WindowClose();
    }
}
