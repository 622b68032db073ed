namespace ZV;

/// <summary>A point where heroes start or revive, or where something spawns.</summary>
public sealed class Area_Point : Area
{
    public int pointID = -1;

    /// <summary>None serves every realm.</summary>
    public AllianceType allianceType;
    public FactionGroupType _factionType;
    public Shared.MapPoint pointType;

    /// <summary>Where one stands to talk to an NPC spawned here.</summary>
    public SceneObject? interactionPos;

    public int PointID
    {
        get => pointID;
        set => pointID = value;
    }
    public AllianceType AllianceType => allianceType;
    public FactionGroupType FactionType => _factionType;
    public Shared.MapPoint PointType => pointType;

    public bool HasInteractionPos() => interactionPos != null;

    public Vector3 GetInteractionPos() => interactionPos.OrNull()?.Transform.Position ?? getPosition();
}
