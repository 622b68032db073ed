/*
 * Talk box opened on a TalkInfo. ClosedCallback passes both box and info, so a shared handler can
 * tell which talk ended.
 */
namespace ZV.UI;

public class TalkBox : Behaviour
{
    public eTalkBoxType GetBoxType() => NotBuilt.Value<eTalkBoxType>();

    public Action<TalkBox, TalkInfo>? ClosedCallback { get; set; }

    public void Open(TalkInfo info) => NotBuilt.Call();

    public void CloseImmediately() => NotBuilt.Call();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();
}
