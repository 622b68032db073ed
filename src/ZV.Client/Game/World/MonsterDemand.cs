/*
 * Lists monsters with counts, from the spawn areas under a map's gimmicks and from its script's
 * entries. Both sequences are lazy and do not add up repeats, so a monster may come more than
 * once, and OfScript settles random entries only as far as it is enumerated.
 */
using ZV.Event;

namespace ZV;

/// <summary>Which monster models a map needs in its pool, and how many of each.</summary>
internal static class MonsterDemand
{
    public static IEnumerable<(_ID_Monster Monster, int Count)> OfAreas(SceneObject gimmicks)
    {
        foreach (var spawn in gimmicks.GetComponentsInChildren<Area_ServerMonsterSpawn>())
        {
            // A lone monster is requested maxCount times, while a mixed list asks for one of each.
            foreach (var monster in spawn.monsterList)
                yield return (monster, spawn.monsterList.Count == 1 ? spawn.maxCount : 1);
        }

        foreach (var boss in gimmicks.GetComponentsInChildren<Area_BossSpawn>())
            yield return (boss.MonsterID, 1);
    }

    /// <summary>Also settles which monster each random entry stands for on this visit.</summary>
    public static IEnumerable<(_ID_Monster Monster, int Count)> OfScript(
        List<MonsterRegisterInfo> entries,
        List<MonsterRegisterInfo_Random> candidates
    )
    {
        foreach (var entry in entries)
        {
            // MonsterID 0 marks an undecided entry. The pick is stored in the entry, so a second
            // pass keeps it.
            if (entry is MonsterRegisterInfo_Random { MonsterID: 0, GroupNumber: var group })
            {
                if (candidates.FindAll(candidate => candidate.GroupNumber == group).Random() is not { } chosen)
                {
                    Logger.error("등록된 랜덤몬스터 그룹에서 {0} 그룹을 찾지 못함.", group);
                    continue;
                }
                entry.MonsterID = chosen.MonsterID;
            }
            yield return (entry.MonsterID, entry.SpawnCount);
        }
    }
}
