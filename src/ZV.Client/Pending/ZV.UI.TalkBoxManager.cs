namespace ZV.UI;

public sealed class TalkBoxManager : SingletonMB<TalkBoxManager>
{
    public TalkBox? Show(_ID_Talk id, int unitIdx, SimpleQuestInfo? questInfo, _ID_Talk prevTalkId, bool isMute) =>
        NotBuilt.Value<TalkBox?>();

    public void CloseImmediatelyAll(bool clearClosedCallback) => NotBuilt.Call();

    public void CloseImmediately(eTalkBoxType type, bool clearClosedCallback) => NotBuilt.Call();
}
