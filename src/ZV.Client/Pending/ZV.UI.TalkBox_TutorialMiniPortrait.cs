/*
 * Talk box that adds a settable auto-close flag for tutorial use.
 */
namespace ZV.UI;

public class TalkBox_TutorialMiniPortrait : TalkBox
{
    public bool _bAutoClose { get; set; }
}
