using Shared;

namespace ZV.Network;

/// <summary>Where a portal has taken the hero.</summary>
public delegate void MoveHeroPortalCallback(
    Error_MoveZone error_result,
    PortalType portal_type,
    Vector3 warpPosition,
    byte warpDirection,
    int zone_zparam_id
);
