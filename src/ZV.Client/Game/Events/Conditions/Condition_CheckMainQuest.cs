/*
 * Tests a main quest's state when the map has loaded and again at each quest change, and runs the
 * actions the first time that it holds. Both routes go through _OnTrigger, which asks Logic.Quest
 * for the current state and does not read the message.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>A main quest is in a state, at load or later. Parameters: the state, the quest of each realm.</summary>
public sealed class Condition_CheckMainQuest : Condition
{
    private CheckState _checkState;
    private int _mainQuestZParamId;

    public enum CheckState
    {
        Progress,
        NotProgress,
        Completed,
        NotCompleted,
    }

    /// <summary>
    /// Progress takes the default arm.
    /// </summary>
    private bool Holds =>
        _checkState switch
        {
            CheckState.NotProgress => !Logic.Quest.IsProgressMainQuest(_mainQuestZParamId, false),
            CheckState.Completed => Logic.Quest.IsCompletedMainQuest(_mainQuestZParamId),
            CheckState.NotCompleted => !Logic.Quest.IsCompletedMainQuest(_mainQuestZParamId),
            _ => Logic.Quest.IsProgressMainQuest(_mainQuestZParamId, false),
        };

    public override void PostCreated() => MessageCenter.Instance.Add<Message_LoadCompleted>(OnLoaded, once: true);

    protected override void _SetupParameter()
    {
        Read(_1, ref _checkState);
        ReadQuest(_2, ref _mainQuestZParamId);
    }

    private void OnLoaded(object? sender, Message_LoadCompleted message)
    {
        // A made-up change message tests the state as it is at load, so a quest already completed
        // fires Completed without a further change.
        _OnTrigger(sender, new() { SimpleQuestInfo = new(QuestType.Main, _mainQuestZParamId) });
        MessageCenter.Instance.Add<Message_MainQuestChanged>(_OnTrigger);
    }

    private void _OnTrigger(object? sender, Message_MainQuestChanged message)
    {
        // A change that arrives while stopped is dropped; the state is read afresh at the next
        // one.
        if (!_stop && Holds)
            _ExecuteAction(message, once: true);
    }
}
