/*
 * Describes one talk for a talk box: its type, unit, quest and position in the talk sequence.
 */
namespace ZV.UI;

public class TalkInfo
{
    public eTalkBoxType BoxType { get; set; }

    public SimpleQuestInfo? SimpleInfo { get; set; }

    public bool IsStartTalk { get; set; }

    public bool IsLastTalk { get; set; }

    public bool NextBoxTypeIsNotSame { get; set; }

    public bool IsCutSceneGroup { get; set; }

    public bool IsOpening { get; set; }

    public bool IsFinishedQuestTalk { get; set; }

    public _ID_Talk TalkID { get; set; }

    public int UnitIDX { get; set; }

    public bool IsForceClosed { get; set; }

    /// <summary>
    /// Has no parameter for TalkID, SimpleInfo or the flags, so those are set through their
    /// properties.
    /// </summary>
    public TalkInfo(string desc, eTalkBoxType type, int unitIdx) => NotBuilt.Call();
}
