/*
 * Answers questions about dungeons straight from the design tables, keeping no state, so each call
 * scans or looks up anew. Most lists of ids come from IDsWhere, which filters all dungeon rows by
 * a given test. The gate lookup chooses that test by dungeon type: a daily gate matches the
 * weekday, counted from Sunday as 1 to Saturday as 7, while other types mostly go by scene.
 */
namespace ZV;

/// <summary>Questions to the dungeon design tables.</summary>
public static class DungeonHelper
{
    /// <summary>
    /// Evaluated lazily, so the table is scanned again each time the result is enumerated.
    /// </summary>
    public static IEnumerable<Data_DungeonInfo> RowsOf(DungeonType type) =>
        Design.GetAllData_DungeonInfo().Values.Where(row => row.Type == (int)type);

    /// <summary>
    /// The given dungeon's own id is part of the result.
    /// </summary>
    public static List<_ID_DungeonInfo> GetSameDungeonIDList(Data_DungeonInfo dungeon) =>
        IDsWhere(row => row.SceneName == dungeon.SceneName && row.Type == dungeon.Type);

    /// <summary>The dungeons behind one gate on the map.</summary>
    public static List<_ID_DungeonInfo> GetDungeonIDList(Data_DungeonRepresent represent) =>
        (DungeonType)represent.Type switch
        {
            // A gate goes by the player's own clock, unlike the dungeons' window. That is meant.
            DungeonType.Daily => IDsWhere(row =>
                row.Type == represent.Type && row.ContentsOpenParam == (int)Time.LocalNow.DayOfWeek + 1
            ),
            DungeonType.Story when represent.StoryListIndex != 0 => Design.GetData_StoryDungeonList(
                represent.StoryListIndex
            )
                is { } story
                ? [(_ID_DungeonInfo)story.Normal, (_ID_DungeonInfo)story.Nightmare, (_ID_DungeonInfo)story.Hell]
                : [],
            DungeonType.Story => [.. IDsWhere(row => row.SceneName == represent.SceneName).Take(1)],
            _ => IDsWhere(row => row.SceneName == represent.SceneName && row.Type == represent.Type),
        };

    /// <summary>The bag slots that a clear is sure to need.</summary>
    public static int GetAcquirableItemRewardMinCount(_ID_DungeonInfo dungeonID) =>
        Design.GetData_DungeonClearInfo((int)dungeonID) is { } row
            ? ItemRewardCount(row.FirstClear_RewardGroup) + ItemRewardCount(row.Rank_C_RewardGroup)
            : 0;

    /// <summary>
    /// Any rank not listed, failure included, falls back to the F icon.
    /// </summary>
    public static string GetRankSpriteName(ClearRankType rank) =>
        rank switch
        {
            ClearRankType.Rank_C => "icon_rank_C",
            ClearRankType.Rank_B => "icon_rank_B",
            ClearRankType.Rank_A => "icon_rank_A",
            ClearRankType.Rank_S => "icon_rank_S",
            _ => "icon_rank_F",
        };

    public static bool IsSingleDungeon(DungeonType type) =>
        type
            is DungeonType.Story
                or DungeonType.ChallengeTower
                or DungeonType.GoldMine
                or DungeonType.OrdealCave
                or DungeonType.Daily
                or DungeonType.InfinityTower;

    /// <summary>
    /// Goes by the three difficulty columns of the story list, not by the Type of the dungeon's
    /// row.
    /// </summary>
    public static bool IsStoryDungeon(int dungeonID) =>
        Design
            .GetAllData_StoryDungeonList()
            .Values.Any(row => row.Normal == dungeonID || row.Nightmare == dungeonID || row.Hell == dungeonID);

    /// <summary>
    /// Counts rows, not amounts: a group with two item rows and one gold row gives 2.
    /// </summary>
    private static int ItemRewardCount(int group) =>
        RewardRows.Of(group).Count(row => row.RewardType == (int)CostType.CT_Item);

    /// <summary>
    /// Builds a new list on each call, empty when no row matches.
    /// </summary>
    private static List<_ID_DungeonInfo> IDsWhere(Func<Data_DungeonInfo, bool> matches) =>
        [.. Design.GetAllData_DungeonInfo().Values.Where(matches).Select(row => (_ID_DungeonInfo)row.ID)];
}
