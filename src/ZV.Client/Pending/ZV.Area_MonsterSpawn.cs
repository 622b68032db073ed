namespace ZV;

public class Area_MonsterSpawn : Area
{
    public float radius => NotBuilt.Value<float>();
    public int groupID => NotBuilt.Value<int>();
}
