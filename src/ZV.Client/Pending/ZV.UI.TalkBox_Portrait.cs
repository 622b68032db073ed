/*
 * Talk box with an extra close callback that receives a talk ID.
 */
namespace ZV.UI;

public class TalkBox_Portrait : TalkBox
{
    public Action<_ID_Talk>? FinalTalkCloseCallback { get; set; }
}
