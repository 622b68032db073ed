namespace ZV;

/// <summary>The place of a monster group that the map's script spawns.</summary>
public sealed class Area_MonsterSpawn : Area
{
    public float radius = 0.5f;
    public int groupID = -1;

    public float getRadius() => radius;

    public int GetGroupID() => groupID;

    public override void Register()
    {
        base.Register();
        if (groupID == -1)
            Logger.error("그룹ID가 설정되지 않았다. - GameObject : {0}", Name);
    }
}
