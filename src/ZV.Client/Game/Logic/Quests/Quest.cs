/*
 * Turns quest records from the server into objects in Me.QuestContainer and steers their state,
 * the followed quest and auto play. Req_HeroQuestList stores records, Init builds objects from the
 * stored ones, and Received_QuestList hands each later record to a Receive method chosen by its
 * state. A newly received ready quest goes through Offer, which may hold a main quest back until
 * its chapter title has played. Two enums are in use: Shared.QuestState is the state in a record,
 * plain QuestState that of a quest object.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// The main hero's quests: the server's records become quest objects on every map, and its notices move them on.
/// </summary>
public static partial class Quest
{
    private const float ChapterFadeInSeconds = 0.4f;
    private const float ChapterFadeOutSeconds = 0.25f;

    private static List<QuestBase> Held => Me.QuestContainer.GetQuestList();

    public static void prepare()
    {
        // The two window callbacks are plain assignments, so a handler set earlier is replaced,
        // not joined.
        WinQuestMenu.ChangedTabCallback = RefreshQuestMenuWindow;
        WigQuestMenuMain.GiveUpButtonCallback = _Req_SubQuestGiveUp;
        Me.CollaboEventContainer.AddEventCallback(OnCollaboEventsSet);
    }

    /// <summary>Builds the quest objects from the stored records, after a map has loaded.</summary>
    public static void Init()
    {
        // Registered ahead of the EnableQuest test, so the closest gimmick is tracked even with
        // quests switched off.
        GimmickManager.Instance?.AddClosestGimmickCallback(_SetClosestGimmick);
        if (!Main.EnableQuest)
            return;

        // The loop runs over a copy, so changes to the stored list cannot disturb it. Clearing the
        // list afterwards keeps the next call from building the same records again.
        CreateAll([.. Me.QuestContainer.GetServerDataList()]);
        Me.QuestContainer.GetServerDataList().Clear();
        _RefreshUI();
    }

    public static void Req_HeroQuestList(Action? callback) =>
        Server.ReqQuestList(records =>
        {
            foreach (var record in records)
            {
                // An event quest is stored if its event is in the collabo list at this moment;
                // other types are stored without a test.
                if (TypeOf(record) != QuestType.Event || IsOfKnownEvent(record.QuestZParamID))
                    Me.QuestContainer.AddServerData(record);
            }
            callback?.Invoke();
        });

    public static void Received_QuestList(List<HeroQuestData> questDataList, List<IntPair> removeQuestList)
    {
        // Removals come first because ReceiveReady ignores a quest that is still held. An ID that
        // is both removed and sent again as ready is therefore built afresh.
        foreach (var removed in removeQuestList)
        {
            if (Me.QuestContainer.Find((QuestType)removed.First, removed.Second) is { } quest)
                Me.QuestContainer.Remove(quest);
        }

        // Must run before the loop, since the Receive methods change the followed quest that this
        // search reads. When it finds a successor, ready records in the same batch are not allowed
        // to take the priority from it.
        var successive = _FindSuccessiveQuest(questDataList);
        foreach (var record in questDataList)
        {
            switch (record.State)
            {
                case Shared.QuestState.Achieve:
                    ReceiveAchieved(record);
                    break;
                case Shared.QuestState.Progress:
                    ReceiveProgress(record);
                    break;
                case Shared.QuestState.Ready:
                    ReceiveReady(record, follow: !successive);
                    break;
                // A completed record matches no case and is passed over silently; a state outside
                // the four known ones is logged.
                case not Shared.QuestState.Completed:
                    Logger.error(
                        "퀘스트진행, 알수 없는 상태가 넘어왔다 questZParamId:{0}/state{1}",
                        record.QuestZParamID,
                        record.State
                    );
                    break;
            }
        }
        _RefreshUI();
    }

    internal static bool IsAutoPlaying(SimpleQuestInfo info) =>
        AutoPlay?.GetAutoPlay() is { } running
        && running.GetCategory() == Auto.Category.Quest
        && info.IsSame(running.GetSimpleQuestInfo());

    /// <summary>Offers again the quests that were waiting for a higher level.</summary>
    public static void RetryRegisteredMainQuest()
    {
        // FindAll returns a new list, so offers that alter the container do not break the loop. No
        // callback is given, so auto play does not set out for the giver as it may after a newly
        // received quest.
        foreach (var quest in Held.FindAll(quest => quest.GetState() == QuestState.MainRegister))
            Offer(quest, quest.CurrentQuestData);
    }

    /// <summary>Walks on to the giver when this is the successor of the quest just completed.</summary>
    public static void CheckAutoPlayAcceptFormNpcQuest(QuestBase quest)
    {
        var info = quest.GetSimpleInfo();
        // Waits until no window is open, as the next talk would close it.
        CoroutineDelegate.Instance.When(() => Stage.IsClear, SetOut);

        void SetOut()
        {
            // Auto play and its target are read when the wait ends, not when it starts, because
            // either may have changed meanwhile. The walk starts if the request still names this
            // quest.
            if (AutoPlay is not { } auto || !info.IsSame(auto.GetAutoAcceptFromNpcQuest()))
                return;

            // Cleared before the click, so one request starts one walk.
            auto.SetAutoAcceptFromNpcQuest(null);
            auto.QuestHelperClick(info);
        }
    }

    private static void CreateAll(IEnumerable<HeroQuestData> records)
    {
        foreach (var record in records)
        {
            // A record for which Create gives no quest is skipped.
            if (Me.QuestContainer.Create(TypeOf(record), record.QuestZParamID) is { } quest)
                Apply(quest, record);
        }
    }

    private static void Apply(QuestBase quest, HeroQuestData record)
    {
        // Restores a state directly, without Offer, so building the quests for a map plays no
        // chapter title and starts no walk to a giver. States other than the three named, unknown
        // ones included, count as completed.
        switch (record.State)
        {
            case Shared.QuestState.Achieve:
                quest.Achieve(record.ProgressCount);
                break;
            case Shared.QuestState.Progress:
                // The quest is put in progress first, and then the count from the record is
                // applied to it.
                quest.ProgressStart();
                quest.Progress(record.ProgressCount);
                break;
            case Shared.QuestState.Ready:
                quest.Ready(record);
                break;
            default:
                quest.Completed();
                break;
        }
    }

    private static QuestType TypeOf(HeroQuestData record) => (QuestType)record.QuestCategory;

    /// <summary>
    /// Follows the quest's row to its EventID and looks for a collabo event whose own row names the
    /// same one. A quest without a row is not known, and a collabo entry without a row matches
    /// nothing.
    /// </summary>
    private static bool IsOfKnownEvent(int questID) =>
        Design.GetData_QuestEvent(questID) is { } quest
        && Me.CollaboEventContainer.GetCollaboEventList()
            .Exists(status => Design.GetData_EventCollabo(status.EventIdx)?.QuestEventID == quest.EventID);

    private static void ReceiveAchieved(HeroQuestData record)
    {
        if (Me.QuestContainer.Find(TypeOf(record), record.QuestZParamID) is not { } quest)
            return;

        quest.Achieve(record.ProgressCount);
        var info = quest.GetSimpleInfo();
        // The quest is already achieved at this point; what follows concerns attention. It goes on
        // for a quest whose target is a talk, or whose helper card has its progress effect
        // activated, and otherwise leaves the followed quest and auto play alone.
        if (
            WorldScreen.HelperCards?.FindQuestHelperCard(info)?.IsActivatedProgressFX() != true
            && quest.GetTargetType() != QuestTargetType.Talk
        )
            return;

        Me.QuestContainer.SetPriorityQuest(info, saveData: true);
        // Auto play already on this quest is set up again for its new state; auto play on anything
        // else is disabled.
        if (IsAutoPlaying(info))
            AutoPlay?.CreateQuest(info);
        else
            AutoPlay?.DisableQuest(true);
    }

    private static void ReceiveProgress(HeroQuestData record)
    {
        var type = TypeOf(record);
        var quest = Me.QuestContainer.Find(type, record.QuestZParamID);
        // A progress record can create a daily or repeat quest. For other types the quest must
        // already be held, or the record is dropped below.
        if (type is QuestType.Daily or QuestType.Repeat)
        {
            // Only a repeat quest can start over by itself; a finished daily one is replaced.
            if (type == QuestType.Daily && quest?.GetState() == QuestState.Completed)
            {
                Me.QuestContainer.Remove(quest);
                quest = null;
            }
            quest ??= Me.QuestContainer.Create(type, record.QuestZParamID);
            // Starting is limited to these two states, so a record that merely raises the count
            // does not restart a running quest. If Create failed, null matches neither state and
            // the check below ends the method.
            if (quest?.GetState() is QuestState.None or QuestState.Completed)
                quest.ProgressStart();
        }
        if (quest is null)
            return;

        quest.Progress(record.ProgressCount);
        Me.QuestContainer.SetPriorityQuest(quest.GetSimpleInfo(), saveData: false);
    }

    private static void ReceiveReady(HeroQuestData record, bool follow)
    {
        // Find is asked first, so a repeated ready notice for a held quest neither creates a
        // second one nor offers it again.
        if (
            Me.QuestContainer.Find(TypeOf(record), record.QuestZParamID) is not null
            || Me.QuestContainer.Create(TypeOf(record), record.QuestZParamID) is not { } quest
        )
            return;

        // The callback may run at once or after the chapter title, but the priority below is set
        // without waiting for it.
        Offer(quest, record, () => CheckAutoPlayAcceptFormNpcQuest(quest));
        if (follow)
            Me.QuestContainer.SetPriorityQuest(quest.GetSimpleInfo(), saveData: true);
    }

    private static bool IsInHand(QuestBase quest) => quest.GetState() is QuestState.Progress or QuestState.Achieve;

    /// <summary>Makes a quest ready, after the chapter's title if it opens one.</summary>
    private static void Offer(QuestBase quest, HeroQuestData record, Action? offered = null)
    {
        if (quest.GetQuestType() == QuestType.Main)
            _CheckShowChapterUI(quest, MakeReady);
        else
            MakeReady(false);

        void MakeReady(bool afterChapter)
        {
            quest.Ready(record);
            // The refresh that closes Received_QuestList ran while the title was still to come and
            // the quest not yet ready, so the views are refreshed again before the offered
            // callback.
            if (afterChapter)
                _RefreshUI();
            offered?.Invoke();
        }
    }

    /// <summary>When the followed quest is done and its successor arrives, that is followed next.</summary>
    private static bool _FindSuccessiveQuest(List<HeroQuestData> questDataList)
    {
        // Besides searching, this moves the priority. If followed quest 10 is completed and names
        // 11 as its next, a ready record for 11 makes 11 the followed quest and the result true. A
        // followed quest in another state matches nothing.
        var successor = questDataList.Find(record =>
            record.State == Shared.QuestState.Ready
            && Me.QuestContainer.Find(Me.QuestContainer.GetPriorityQuest(TypeOf(record))) is { } followed
            && followed.GetState() == QuestState.Completed
            && followed.GetNextQuestZParamID() == record.QuestZParamID
        );
        if (successor is not null)
            Me.QuestContainer.SetPriorityQuest(new(TypeOf(successor), successor.QuestZParamID), saveData: true);
        return successor is not null;
    }

    /// <summary>
    /// Each way out calls the callback once: false when no title is played, true when the title has
    /// closed. MakeReady hangs on that call, so a path without it would leave the quest never made
    /// ready.
    /// </summary>
    private static void _CheckShowChapterUI(QuestBase quest, Action<bool> callback)
    {
        var id = quest.GetQuestZParamID();
        var chapter = Design
            .GetAllData_QuestChapter()
            .Values.FirstOrDefault(row => Realms.Own(row.QuestID_Aegis, row.QuestID_Bident) == id);
        // A quest above the hero's level gets no title for now. RetryRegisteredMainQuest offers it
        // again and comes back to this test.
        if (chapter is null || MyHeroData.Level < quest.GetOpenLevel())
        {
            callback(false);
            return;
        }
        if (WorldScreen.Widget<WigQuestChapter>() is not { } title)
        {
            // Only the screen of a field has a place for the title, and a level may be won in a dungeon.
            if (InField)
                Logger.error("UI.WigQuestChapter 위젯을 찾을수 없다, questZParamId:{0}", id);
            callback(false);
            return;
        }

        var ui = Manager.Instance;
        ui.ShowFadingCover(
            false,
            ChapterFadeInSeconds,
            () =>
            {
                ui.HideFadingCover(ChapterFadeOutSeconds);
                ClearStage(true);
                var cameraArea = WorldScreen.Popup<CameraControlArea>(CameraControlArea.PrefabName);
                // The cover is spared along with the title and camera area because its fade-out
                // has only just begun; hiding it here would cut the fade short.
                ui.HideUI_ExceptPinnedObj(title.SceneObject, cameraArea?.SceneObject, ui.GetFadingCover().SceneObject);
                title.Show(
                    chapter,
                    () =>
                    {
                        // The stage and the interface are restored before the callback, so the
                        // quest becomes ready with its views back on screen.
                        ClearStage(false);
                        ui.ShowUI();
                        callback(true);
                        _RefreshUI();
                    }
                );
            }
        );
    }

    /// <summary>
    /// Calls come in pairs: true locks the escape key and pauses the talk boxes, and they stay so
    /// until false is passed.
    /// </summary>
    private static void ClearStage(bool clear)
    {
        var ui = Manager.Instance;
        ChatManager.Instance?.BubbleManager?.SetVisibleAllBubble(!clear);
        ui.DamageFlotter?.EnabledFlot = !clear;
        if (clear)
        {
            World.Instance.LockEscapeKey(LockEscapeKeyType.QuestChapter);
            ui.UnitLabelManager?.HideAll();
            ui.QuestMarkManager?.HideAll();
            TalkBoxManager.Instance?.Pause();
        }
        else
        {
            World.Instance.UnLockEscapeKey(LockEscapeKeyType.QuestChapter);
            ui.UnitLabelManager?.ShowAll();
            ui.QuestMarkManager?.ShowAll();
            TalkBoxManager.Instance?.Resume();
        }
    }

    /// <summary>
    /// Sets no progress count, which keeps its default. The cast to byte is undone by TypeOf, so a
    /// quest type must fit in 0 to 255.
    /// </summary>
    private static HeroQuestData _CreateReadyTypeQuestData(QuestType questType, int questZParamId) =>
        new()
        {
            QuestCategory = (byte)questType,
            QuestZParamID = questZParamId,
            State = Shared.QuestState.Ready,
        };
}
