namespace ZV;

/// <summary>A way to another map, as the map's script declares it.</summary>
public sealed class PortalInfo
{
    public string AreaName = "";
    public Vector3 PortalPosition;
    public _ID_Map LinkedMapID;
    public int CheckLevel;
    public int CheckMainQuestZParamID;
    public int PortalID = -1;
    public int InfoLocation;
    public AllianceType DedicatedPortal;
}
