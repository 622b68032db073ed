/*
 * Gives waypoints their own type, which can serve as T in GimmickManager.GetGimmickList.
 */
namespace ZV;

public sealed class Gimmick_Waypoint : Gimmick;
