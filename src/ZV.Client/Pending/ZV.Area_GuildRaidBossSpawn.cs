namespace ZV;

public sealed class Area_GuildRaidBossSpawn : Behaviour
{
    public _ID_Monster raidBossID => NotBuilt.Value<_ID_Monster>();

    public int stageStep => NotBuilt.Value<int>();
}
