/*
 * Adds a realm, a faction and four named corners to the polygon trigger. The inherited inside test
 * uses the positions of the children, not these four transforms, which are read here only by
 * GetZonePosition.
 */
namespace ZV;

/// <summary>The four-cornered zone in which a realm's heroes cannot be targeted.</summary>
public sealed class Area_TriggerSafetyZone : Area_TriggerPolygon
{
    public AllianceType _allianceType;
    public FactionGroupType _factionType;
    public Transform _p1_bottomLeft = null!;
    public Transform _p2_topLeft = null!;
    public Transform _p3_topRight = null!;
    public Transform _p4_bottomRight = null!;

    public enum PositionType
    {
        BottomLeft,
        TopLeft,
        TopRight,
        BottomRight,
    }

    public FactionGroupType FactionType => _factionType;

    public AllianceType GetAllianceType() => _allianceType;

    /// <summary>
    /// Gives the corner's present position, so its transform must be assigned; a value outside the
    /// enum gives the zero vector.
    /// </summary>
    public Vector3 GetZonePosition(PositionType type) =>
        type switch
        {
            PositionType.BottomLeft => _p1_bottomLeft.Position,
            PositionType.TopLeft => _p2_topLeft.Position,
            PositionType.TopRight => _p3_topRight.Position,
            PositionType.BottomRight => _p4_bottomRight.Position,
            _ => Vector3.Zero,
        };
}
