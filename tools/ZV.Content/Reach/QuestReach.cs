/*
 * Reports quests that send a player to kill a monster on a map where it is not met. The monsters
 * of every map are gathered first, and then each named row of the tables that start with "Quest"
 * is held against the map that it targets. Quests that move into a dungeon are left out, as are
 * those whose target map has no row.
 */
using ZParam3;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Content.Reach;

/// <summary>
/// Every monster that a quest hunts in the open is met on the map to which the quest leads, in each realm.
/// </summary>
internal sealed class QuestReach : ReachRule
{
    protected override IEnumerable<(string, ContentFault)> Unmet(ContentSurvey survey)
    {
        var met = survey
            .Data.GetAllData_Map()
            .ToDictionary(map => map.Key, map => new Encounters(survey, map.Value).Monsters);
        foreach (var table in DesignSchema.Tables.Where(table => table.Name.StartsWith("Quest")))
        {
            foreach (var (name, id, place) in survey.Named(table.Name))
            {
                var monster = Cell("TargetZParamID");
                if (
                    (QuestTargetType)Cell("TargetType")
                        is QuestTargetType.QTT_MonsterKill
                            or QuestTargetType.QTT_MonsterKillCollect
                    && (QuestMoveType)Cell("TargetMoveType") != QuestMoveType.QMT_Dungeon
                    && met.TryGetValue(Cell("TargetMapID"), out var there)
                    && monster != 0
                    && !there.Contains(monster)
                )
                    yield return (
                        name,
                        new(
                            place,
                            $"{name} hunts {NameOf("Monster", monster)}, which is not on {NameOf("Map", Cell("TargetMapID"))}"
                        )
                    );

                // Gives 0 if the table lacks the column, so quest tables of different shapes can
                // share the test above; a target monster of 0 is then passed over.
                int Cell(string column) =>
                    table.Columns.ToList().FindIndex(one => one.Name == column) is >= 0 and var at
                        ? survey.Data.GetRecord(table.Id, id)![at]
                        : 0;
            }
        }

        // Falls back to the number when no named row has this id.
        string NameOf(string table, int id) => survey.Named(table).FirstOrDefault(row => row.Id == id).Name ?? $"{id}";
    }
}
