namespace ZV.UI;

/// <summary>Finds bosses and portals on any map, and sends the hero there.</summary>
internal static class BossSites
{
    private const int HighestComparedLevel = 100;
    private const float CloseRadius = 2;

    public static Data_Monster Monster(this BossEventInfo boss) =>
        Design.GetData_Monster(boss.MonsterZParamID) ?? new();

    /// <summary>The hero is near enough to the boss's level to be given its items.</summary>
    public static bool DropsForMe(this BossEventInfo boss) =>
        Math.Abs(Math.Min(MyHero?.getLevel() ?? 0, HighestComparedLevel) - boss.Monster().Level)
        <= SharedConstants.FIELDBOSS_ITEM_LEVEL_LIMIT;

    /// <summary>Tells a hero who is not let into the map yet.</summary>
    public static bool RefusesEntry(int mapID)
    {
        var openLevel = Design.GetData_Map(mapID)?.OpenLevel ?? 0;
        if (MyHeroData.Level >= openLevel)
            return false;

        Prompts.Tell(T_SYSTEM_MESSAGE_CAN_ENTER_LEVEL_OVER, openLevel);
        return true;
    }

    /// <returns>False, having told the player, when the map has no place for that boss.</returns>
    public static bool WalkTo<T>(int mapID, int monsterID, float radius)
        where T : Area_BossSpawn
    {
        var place =
            mapID == CurrentMapID
                ? Among(AreaManager.Instance.getAreas<T>())
                : Logic.Map.ReadLayoutOf(
                    mapID,
                    (gimmicks, _) => Among(gimmicks.GetComponentsInChildren<T>(includeInactive: true))
                );
        if (place is null || Design.GetData_Monster(monsterID) is not { } monster)
        {
            Prompts.Tell(T_COMMON_NOT_FOUND_NAV_PATH);
            return false;
        }

        // From within the radius, a second request leads right up to the boss.
        if (mapID == CurrentMapID && MyHero?.IsWithin(radius, place.Value) == true)
            radius = CloseRadius;
        var name = $"[{T_TEXT_LEVEL_TEXT_DEFAULT.Text(monster.Level)}] {Names.Monster(monsterID)}";
        AutoPlay?.CreateNavMove((_ID_Map)mapID, place.Value, name, radius, false);
        return true;

        Vector3? Among(IEnumerable<T> areas) =>
            areas.FirstOrDefault(area => (int)area.MonsterID == monsterID)?.getPosition();
    }

    public static List<PortalInfo> PortalsOf(int mapID) =>
        (mapID == CurrentMapID ? Here?.GetPortalList() : Logic.Map.ReadLayoutOf(mapID, ReadPortals)) ?? [];

    private static List<PortalInfo> ReadPortals(SceneObject gimmicks, Data_Map map)
    {
        var script = ResourceManager.Instance.LoadJson<Dictionary<string, object>>(
            Constants.EVENT_FILE_PATH,
            map.EventSystem
        );
        Event.Helper.GimmcikParse(gimmicks, script, out _, out var portals, out _, out _);
        return portals;
    }
}
