/*
 * Leaves the storage of the boss's id to each subclass and, once the base registration has run,
 * logs an error if that id is 0.
 */
namespace ZV;

/// <summary>The place of one boss.</summary>
public abstract class Area_BossSpawn : Area
{
    public int index;

    public int Index
    {
        get => index;
        set => index = value;
    }
    public abstract _ID_Monster MonsterID { get; set; }

    protected virtual string KindInErrors => nameof(Area_RaidBossSpawn);

    public override void Register()
    {
        base.Register();
        if (MonsterID == 0)
            Logger.error("몬스터ID 가 설정되지 않은 {1}이 있다!! {0}", Name, KindInErrors);
    }
}
