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
    public string TitleWithMap => MapID == 0 ? Title : $"{Title} [{Names.Map(MapID)}]";

    public static IEnumerable<int> IDs =>
        Me.CurrentAlliance switch
        {
            AllianceType.Verere => Design.GetAllData_GuildQuest_Verere().Keys.Select(id => (int)id),
            AllianceType.Zivaradi => Design.GetAllData_GuildQuest_Zedezure().Keys.Select(id => (int)id),
            _ => [],
        };

    public static GuildQuestRow? Of(int id) =>
        Me.CurrentAlliance switch
        {
            AllianceType.Verere when Design.GetData_GuildQuest_Verere(id) is { } row => new(
                StringTable.GetString(TextInfo.GuildQuest_Verere.Type, TextInfo.GuildQuest_Verere.Field.Title, id),
                StringTable.GetString(TextInfo.GuildQuest_Verere.Type, TextInfo.GuildQuest_Verere.Field.TargetDesc, id),
                row.QuestGrade,
                row.TargetMapID,
                row.TargetValue,
                row.RewardID,
                row.GuildActivePointReward
            ),
            AllianceType.Zivaradi when Design.GetData_GuildQuest_Zedezure(id) is { } row => new(
                StringTable.GetString(TextInfo.GuildQuest_Zedezure.Type, TextInfo.GuildQuest_Zedezure.Field.Title, id),
                StringTable.GetString(
                    TextInfo.GuildQuest_Zedezure.Type,
                    TextInfo.GuildQuest_Zedezure.Field.TargetDesc,
                    id
                ),
                row.QuestGrade,
                row.TargetMapID,
                row.TargetValue,
                row.RewardID,
                row.GuildActivePointReward
            ),
            _ => null,
        };
}
