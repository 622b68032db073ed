using ZV.UI;
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>
/// Opens a dialogue, once. Parameters: talk, the quest of each realm, the callback name for its end or "none".
/// </summary>
public sealed class Action_OpenTalkBoxPortrait : TalkAction
{
    private string _callbackName = "";

    public override void PostCreated() => _SetExecuteOnce();

    protected override void _SetupParameter()
    {
        Read(_1, ref _talkID);
        ReadQuest(_2, ref _mainQuestZParamId);
        Read(_4, ref _callbackName);
    }

    protected override void _Execute(Message? message)
    {
        if (!IsQuestUnderWay)
            return;

        var box = Show(TalkInfo.NoUnit, eTalkBoxType.Portrait, eTalkBoxType.MiniPortrait);
        if (box is TalkBox_Portrait portrait && _callbackName.Length > 0 && !Helper.IsNone(_callbackName))
            portrait.FinalTalkCloseCallback = _ =>
                MessageCenter.Instance.Post(null, new Message_CheckCallback { CallbackName = _callbackName });
    }
}
