/*
 * Reads guild quests from whichever of two realm tables belongs to the player's alliance: IDs
 * lists the quests, and Of builds the row for one of them.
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
    /// A MapID of 0 means no map, so the title stands alone.
    /// </summary>
    public string TitleWithMap => MapID == 0 ? Title : $"{Title} [{Names.Map(MapID)}]";

    /// <summary>
    /// Outside the two alliances the list is empty.
    /// </summary>
    public static IEnumerable<int> IDs =>
        Me.CurrentAlliance switch
        {
            AllianceType.Verere => Design.GetAllData_GuildQuest_Verere().Keys.Select(id => (int)id),
            AllianceType.Zivaradi => Design.GetAllData_GuildQuest_Zedezure().Keys.Select(id => (int)id),
            _ => [],
        };

    /// <summary>
    /// Null when Realms.GuildQuest has no row for the id, so callers must check.
    /// </summary>
    public static GuildQuestRow? Of(int id) =>
        Realms.GuildQuest(id) is { } row
            ? new(
                Realms.Own(TextInfo.GuildQuest_Verere.Title, TextInfo.GuildQuest_Zedezure.Title).Of(id),
                Realms.Own(TextInfo.GuildQuest_Verere.TargetDesc, TextInfo.GuildQuest_Zedezure.TargetDesc).Of(id),
                row.QuestGrade,
                row.TargetMapID,
                row.TargetValue,
                row.RewardID,
                row.GuildActivePointReward
            )
            : null;
}
