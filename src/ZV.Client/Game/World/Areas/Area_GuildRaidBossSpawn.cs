namespace ZV;

/// <summary>The place of the boss of one stage of a guild's territory.</summary>
public sealed class Area_GuildRaidBossSpawn : Area_BossSpawn
{
    public _ID_Monster raidBossID;

    [Authored]
    public int StageStep { get; set; }
    public override _ID_Monster MonsterID
    {
        get => raidBossID;
        set => raidBossID = value;
    }

    protected override string KindInErrors => nameof(Area_GuildRaidBossSpawn);
}
