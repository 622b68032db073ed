namespace ZV.Event;

/// <summary>A monster that a map's script declares under a tag.</summary>
public class MonsterRegisterInfo
{
    public string Tag { get; set; } = "";
    public _ID_Monster MonsterID { get; set; }
    public int SpawnCount { get; set; }
}
