/*
 * Shows a quest mark if the NPC has one that counts, or else whether it has a job; IconUpdate
 * decides both icon and depth.
 */
namespace ZV.UI;

/// <summary>A townsperson's marker, which tells of a quest or a job.</summary>
public sealed class MiniMap_Npc() : MiniMap_Object(Type.Npc)
{
    private const string PlainIcon = "minimap_npc_1";

    /// <summary>
    /// Gives 0 for an NPC without jobs, which the icon methods read as "no job".
    /// </summary>
    public static int FirstJobOf(Npc npc) => (int?)npc.GetJobInfoList().FirstOrDefault()?.JobID ?? 0;

    public void IconUpdate(QuestMarkType questMarkType, int jobID)
    {
        // Grey marks count as none, so an NPC with a grey question mark and a job shows the job's
        // icon.
        var hasMark =
            questMarkType is not (QuestMarkType.Hide or QuestMarkType.GrayExclamation or QuestMarkType.GrayQuestion);
        _setDepth(
            hasMark || jobID != 0 ? Constants.MINIMAPOBJECT_DEPTH_NPC_SPECIAL : Constants.MINIMAPOBJECT_DEPTH_NPC
        );
        _setIcon(hasMark ? _getQuestMarkIconName(questMarkType) : _getJobIconName(jobID));
        // Places the marker at once instead of at its next interval.
        DataUpdate(0);
    }

    public static string _getJobIconName(int jobID) => jobID != 0 ? "minimap_npc_2" : PlainIcon;

    public static string _getQuestMarkIconName(QuestMarkType markType) =>
        markType switch
        {
            QuestMarkType.YellowExclamation => "minimap_quest_1",
            QuestMarkType.YellowQuestion => "minimap_quest_2",
            QuestMarkType.BlueExclamation => "minimap_quest_3",
            QuestMarkType.BlueQuestion => "minimap_quest_4",
            _ => PlainIcon,
        };
}
