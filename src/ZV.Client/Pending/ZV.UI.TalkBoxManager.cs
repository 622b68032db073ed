/*
 * Singleton that shows talk boxes and addresses them by box type for closing and open checks.
 * Pausing and hiding bubbles have paired calls.
 */
namespace ZV.UI;

public sealed class TalkBoxManager : SingletonMB<TalkBoxManager>
{
    /// <summary>
    /// The result may be null, so check it before using the box.
    /// </summary>
    public TalkBox? Show(_ID_Talk id, int unitIdx, SimpleQuestInfo? questInfo, _ID_Talk prevTalkId, bool isMute) =>
        NotBuilt.Value<TalkBox?>();

    /// <summary>
    /// clearClosedCallback lets the caller choose whether the closed callbacks are dropped.
    /// </summary>
    public void CloseImmediatelyAll(bool clearClosedCallback) => NotBuilt.Call();

    public void CloseImmediately(eTalkBoxType type, bool clearClosedCallback) => NotBuilt.Call();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();

    public void Close(eTalkBoxType type) => NotBuilt.Call();

    public void Pause() => NotBuilt.Call();

    public void Resume() => NotBuilt.Call();

    public void HideBubble() => NotBuilt.Call();

    public void ShowBubble() => NotBuilt.Call();

    public Action? ReserveNextTalkCallback { get; set; }

    public bool IsBoxOpen(eTalkBoxType type) => NotBuilt.Value<bool>();
}
