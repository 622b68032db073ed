/*
 * Common ground of the talk actions: subclasses read the talk and quest ids, test IsQuestUnderWay
 * and then call Show.
 */
using ZV.UI;

namespace ZV.Event;

/// <summary>Opens a talk, if the main quest that it names is under way.</summary>
public abstract class TalkAction : Action
{
    protected _ID_Talk _talkID;
    protected int _mainQuestZParamId;

    /// <summary>
    /// A quest id of 0 means no condition; a quest that is not found counts as not under way.
    /// </summary>
    protected bool IsQuestUnderWay =>
        _mainQuestZParamId == 0
        || Me.QuestContainer.Find(QuestType.Main, _mainQuestZParamId)?.GetState()
            is QuestState.Progress
                or QuestState.Achieve;

    protected TalkBox? Show(int unitIdx, params eTalkBoxType[] expected)
    {
        var box = TalkBoxManager.Instance?.Show(_talkID, unitIdx, null, 0, false);
        // A box of an unexpected type is logged but still returned, so callers check the type
        // themselves.
        if (box is not null && !expected.Contains(box.GetBoxType()))
            Logger.error("대화창 액션이 잘못된 타입의 박스를 열었다. talkID{0}", _talkID);
        return box;
    }
}
