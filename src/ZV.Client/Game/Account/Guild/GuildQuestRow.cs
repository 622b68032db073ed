/*
 * Gives one view of guild quests over the two realms' separate tables. IDs lists the quests of the
 * player's current alliance, and Of builds the row for one id from the realm's data and string
 * tables.
 */
namespace ZV;

/// <summary>What the design data says of a guild quest of the player's realm.</summary>
public sealed record GuildQuestRow(
    string Title,
    string TargetDesc,
    int Grade,
    int MapID,
    int TargetValue,
    int RewardID,
    int GuildPoints
)
{
    /// <summary>
    /// Map id 0 means the quest is tied to no map, so the title stands alone.
    /// </summary>
    public string TitleWithMap => MapID == 0 ? Title : $"{Title} [{Names.Map(MapID)}]";

    /// <summary>
    /// Any other alliance has no guild quests and gets an empty sequence.
    /// </summary>
    public static IEnumerable<int> IDs =>
        Me.CurrentAlliance switch
        {
            AllianceType.Verere => Design.GetAllData_GuildQuest_Verere().Keys.Select(id => (int)id),
            AllianceType.Zivaradi => Design.GetAllData_GuildQuest_Zedezure().Keys.Select(id => (int)id),
            _ => [],
        };

    /// <summary>
    /// Null when the realm has no quest with this id.
    /// </summary>
    public static GuildQuestRow? Of(int id)
    {
        return Realms.GuildQuest(id) is { } row
            ? new(
                Text(TextInfo.GuildQuest_Verere.Field.Title),
                Text(TextInfo.GuildQuest_Verere.Field.TargetDesc),
                row.QuestGrade,
                row.TargetMapID,
                row.TargetValue,
                row.RewardID,
                row.GuildActivePointReward
            )
            : null;

        // The column numbers come from the Verere table for both realms, so the two string tables
        // must keep the same column layout.
        string Text(int column) =>
            StringTable.GetString(
                Realms.Own(TextInfo.GuildQuest_Verere.Type, TextInfo.GuildQuest_Zedezure.Type),
                column,
                id
            );
    }
}
