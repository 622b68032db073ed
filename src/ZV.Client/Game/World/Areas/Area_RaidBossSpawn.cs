/*
 * Supplies raidBossID as the MonsterID checked on registering, and carries a radius and a standby
 * time as plain data.
 */
namespace ZV;

/// <summary>The place of a raid's boss.</summary>
public sealed class Area_RaidBossSpawn : Area_BossSpawn
{
    public float radius = 0.5f;
    public _ID_Monster raidBossID;
    public float StandbyTime;

    public float Radius
    {
        get => radius;
        set => radius = value;
    }
    public override _ID_Monster MonsterID
    {
        get => raidBossID;
        set => raidBossID = value;
    }
}
