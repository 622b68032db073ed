/*
 * Keeps the boss's id in a public field and hands it out as the MonsterID that the base class
 * checks.
 */
namespace ZV;

/// <summary>The place of a field's boss.</summary>
public sealed class Area_FieldBossSpawn : Area_BossSpawn
{
    public float radius = 0.5f;
    public _ID_Monster fieldBossID;

    public float Radius
    {
        get => radius;
        set => radius = value;
    }
    public override _ID_Monster MonsterID
    {
        get => fieldBossID;
        set => fieldBossID = value;
    }
}
