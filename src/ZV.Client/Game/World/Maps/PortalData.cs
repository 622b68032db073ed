namespace ZV;

/// <summary>A portal as route searches know it.</summary>
public sealed class PortalData
{
    public int Index = -1;

    /// <summary>The name of the map that holds the portal.</summary>
    public string PortalName = "";
    public int OpenLevel;
    public byte Section;
    public Vector3 Position;
    public _ID_Map LinkedMapID;
    public AllianceType DedicatedPortal;

    public bool Serves(AllianceType alliance) => DedicatedPortal == AllianceType.None || DedicatedPortal == alliance;
}
