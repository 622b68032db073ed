using System.Collections;
using ZV.UI;

namespace ZV;

/// <summary>Plays the ticked daily quests one after another, until they are done or one of them stops short.</summary>
public sealed class AutoProgressDailyQuestPerformer : Behaviour
{
    private Routine? _autoProgressCoroutine;
    private SimpleQuestInfo? _processingQuestInfo;
    private SceneObject? _winAutoProgressDailyQuestObject;
    private bool autoProgressQuestStart;

    /// <param name="caller">The window that starts the run.</param>
    public void _Init(SceneObject? caller, List<SimpleQuestInfo> autoProgressQuestSimpleInfo)
    {
        SceneObject.SurvivesSceneChange = true;
        AutoPlay?._autoProgressDailyPerformer = SceneObject;
        _GetCaller(caller);
        autoProgressQuestStart = true;
        _autoProgressCoroutine = StartRoutine(_AutoProgressQuestStart([.. autoProgressQuestSimpleInfo]));
    }

    public SimpleQuestInfo? _GetProcessingQuestInfo() => _processingQuestInfo;

    public void _GetCaller(SceneObject? caller) => _winAutoProgressDailyQuestObject = caller;

    public void _StopQuestPlayCoroutine(bool windowClose)
    {
        autoProgressQuestStart = false;
        AutoPlay?._autoProgressDailyPerformer = null;
        AutoPlay?._autoProcessingQuestCellInfo = null;
        StopRoutine(_autoProgressCoroutine);
        _autoProgressCoroutine = null;
        _WindowClose(windowClose);
        SceneObject.Destroy();
    }

    public void _WindowClose(bool close)
    {
        if (!close)
            return;

        WorldScreen.CloseWindow(WinID.QuestMenu);
        if (_winAutoProgressDailyQuestObject.OrNull() is { ActiveSelf: true } window)
            window.GetComponent<WinAutoProgressDailyQuest>()?._WindowClose();
    }

    protected override void OnUpdate()
    {
        if (
            autoProgressQuestStart && (AutoPlay?._autoProgressDailyPerformer == null || ModeType != GameMode.Type.Field)
        )
            _StopQuestPlayCoroutine(true);
    }

    /// <summary>A quest that has left the list has been handed in.</summary>
    private static bool IsDone(SimpleQuestInfo info) =>
        Me.QuestContainer.Find(info) is not { } quest
        || Logic.Quest.CheckQuestStateForUI(quest.GetTargetType(), quest.GetState())
            is QuestState.Achieve
                or QuestState.Completed;

    private IEnumerator _AutoProgressQuestStart(List<SimpleQuestInfo> quests)
    {
        foreach (var quest in quests)
        {
            _processingQuestInfo = quest;
            WinAutoProgressDailyQuest.AutoProgressQuestStartCallback?.Invoke(quest);
            Me.QuestContainer.SetPriorityQuest(quest, true);
            // Between two maps and after a lost connection the list of quests is empty for a while.
            while (!NowPlaying || (!IsDone(quest) && AutoPlay?.IsEnabledQuest() == true))
                yield return null;

            // The brain may stop a frame before the server's word that the quest is achieved.
            yield return null;
            if (!IsDone(quest))
            {
                _StopQuestPlayCoroutine(true);
                yield break;
            }

            _WindowClose(true);
        }

        AutoPlay?.DisableQuest(true);
        _StopQuestPlayCoroutine(true);
    }
}
