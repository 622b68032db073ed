/*
 * Holds the settings of one spawn place, which the properties and the get methods hand out
 * unchanged. Register only logs faults in the two monster lists, after the base registration has
 * run.
 */
namespace ZV;

/// <summary>
/// Where the server spawns monsters; the client reads it for its model pool, auto-play and offline play.
/// </summary>
public sealed class Area_ServerMonsterSpawn : Area
{
    public float radius = 0.5f;
    public bool filter = true;
    public List<_ID_Monster> monsterList = [];

    public List<string> monsterEnumStringList = [];
    public int maxCount = 1;
    public int respawnIntervalSec = 10;
    public bool randomSpawn = true;
    public int tagID;
    public Shared.SpawnType spawnType;

    public float Radius => radius;
    public bool Filter => filter;
    /// <summary>
    /// Hands out the list itself, so a caller that changes it changes the area.
    /// </summary>
    public List<_ID_Monster> MonsterEnumList => monsterList;
    public List<string> MonsterEnumStringList => monsterEnumStringList;
    public int MaxCount => maxCount;
    public int RespawnInterval => respawnIntervalSec;
    public bool RandomSpawn => randomSpawn;
    public int TagID => tagID;
    public Shared.SpawnType SpawnType => spawnType;

    public float getRadius() => radius;

    public List<_ID_Monster> getMonsterList() => monsterList;

    public int getMaxCount() => maxCount;

    public int getRespawnInterval() => respawnIntervalSec;

    public bool getRandomSpawn() => randomSpawn;

    public override void Register()
    {
        base.Register();
        if (monsterList.Count == 0)
            Logger.error("몬스터IDLsit가 0개인 Area_MonsterSpawn이 있다!! {0}", Name);
        // One blank name among several is enough for the error, while an empty list passes; the
        // check is independent of the one above, so both errors can appear for one area.
        if (monsterEnumStringList.Exists(string.IsNullOrEmpty))
            Logger.error("몬스터ID 가 설정되지 않은 Area_MonsterSpawn이 있다!! {0}", Name);
    }
}
