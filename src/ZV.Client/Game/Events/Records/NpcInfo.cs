namespace ZV.Event;

/// <summary>Where a map's script puts an NPC, and whether this player would see it.</summary>
public sealed class NpcInfo
{
    public string AreaName = "";
    public _ID_Npc NpcID;
    public Vector3 NpcPosition;
    public AllianceType AllianceType;
    public bool Hide;
}
