/*
 * Picks a hunting target among the normal monsters of open field maps that IsLinkedMap accepts.
 * BossSites.Survey supplies the areas of each map, from which CommonMonstersOf takes the monsters.
 */
using ZV.UI;
using MapKind = ZParam3.ZParamData_Ziv.MapType;
using MonsterType = ZParam3.ZParamData_Ziv.MonsterType;

namespace ZV.Logic;

public static partial class Map
{
    // What is stronger takes longer than it pays for.
    private const int HuntedAbove = 3;

    /// <summary>The monsters within a walk that teach the hero most, and the map where they live.</summary>
    internal static (Data_Monster Prey, Data_Map Map)? FindPrey()
    {
        // At level 30, monsters up to level 33 qualify. The highest level wins, and on a tie the
        // current map is preferred. The cast to a nullable pair makes an empty search return null
        // instead of a pair of nulls.
        var level = MyHeroData.Level;
        return Design
            .GetAllData_Map()
            .Values.Where(map =>
                map.Type == (int)MapKind.MT_Field && map.OpenLevel <= level && IsLinkedMap((_ID_Map)map.ID)
            )
            .SelectMany(map => CommonMonstersOf(map).Select(monster => (monster, map)))
            .Where(found => found.monster.ShowLevel <= level + HuntedAbove)
            .OrderByDescending(found => found.monster.ShowLevel)
            .ThenByDescending(found => found.map.ID == CurrentMapID)
            .Select(found => ((Data_Monster, Data_Map)?)found)
            .FirstOrDefault();
    }

    /// <summary>
    /// The query ends in ToList so that it runs inside the callback. A survey without a result
    /// counts as no monsters.
    /// </summary>
    private static IEnumerable<Data_Monster> CommonMonstersOf(Data_Map map) =>
        BossSites.Survey(
            map.ID,
            (gimmicks, _) =>
                gimmicks
                    .GetComponentsInChildren<Area_RepresentationMonster>()
                    .Select(area => Design.GetData_Monster(area.MonsterID))
                    .OfType<Data_Monster>()
                    .Where(monster => monster.Type == (int)MonsterType.MONSTER_NORMAL)
                    .ToList()
        ) ?? [];
}
