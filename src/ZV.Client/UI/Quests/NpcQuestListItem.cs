/*
 * Fills one row with a quest's kind, title and state, and reports a tap through ClickItemCallback.
 * UpdateItem keeps the quest's SimpleQuestInfo, which the tap handler hands to the callback. A tap
 * marks the row at once, and the callback follows after ChoiceDelay.
 */
namespace ZV.UI;

/// <summary>A quest in an NPC's list, with its kind and its state.</summary>
public sealed class NpcQuestListItem : Behaviour
{
    private const float ChoiceDelay = 0.1f;

    private static readonly Dictionary<QuestType, _ID_TextTable> _kinds = new()
    {
        [QuestType.Main] = T_COMMON_MAIN,
        [QuestType.Sub] = T_COMMON_SUB,
        [QuestType.Daily] = T_COMMON_DAILY,
        [QuestType.Repeat] = T_COMMON_REPEAT,
        [QuestType.Event] = T_COMMON_EVENT,
    };

    private Label _labelTitle = null!;
    private Label _labelState = null!;
    private SceneObject _slotSelected = null!;
    private SimpleQuestInfo? _simpleInfo;

    public Action<SimpleQuestInfo>? ClickItemCallback { get; set; }

    public void UpdateItem(QuestBase quest)
    {
        // A row that is filled again must not keep the mark of an earlier tap.
        _slotSelected.SetActive(false);
        _simpleInfo = quest.GetSimpleInfo();
        var kind = quest.GetQuestType();
        // A type missing from _kinds is logged and the title keeps its former text; the state
        // below is still set.
        if (_kinds.TryGetValue(kind, out var name))
            (_labelTitle.Text, _labelTitle.Color) = ($"[{name.Text()}] {quest.GetTitle()}", QuestLook.ColorOf(kind));
        else
            Logger.error("알수 없는 퀘스트 타입 questType:{0}", kind);

        if (quest.ShownState == QuestState.Progress)
            (_labelState.Text, _labelState.Tint) = (T_WINDOW_NPCQUEST_STATE_PROGRESS.Text(), Formats.Notice);
        else if (quest.ShownState is QuestState.Ready or QuestState.MainRegister)
            (_labelState.Text, _labelState.Tint) = (T_WINDOW_NPCQUEST_STATE_REGISTER.Text(), Formats.Opening);
        else
            Logger.error(
                "알수 없는 퀘스트 상태 zparamId:{0}/questState:{1}",
                quest.GetQuestZParamID(),
                quest.ShownState
            );
    }

    protected override void OnCreate() =>
        SceneObject.OnTap(
            () =>
            {
                _slotSelected.SetActive(true);
                // The quest is captured at the tap, so a refill during the delay does not change
                // what is reported, whereas the callback is read when the delay ends.
                if (_simpleInfo is { } quest)
                    CallLater(ChoiceDelay, () => ClickItemCallback?.Invoke(quest));
            },
            offset: false
        );
}
