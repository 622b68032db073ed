/*
 * Spawns a declared NPC on an Area_Point after checking both names. StandOf works out the
 * position, and Spawn then gives the new NPC the name of its spawn point and, if the point has
 * one, its interaction position.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Spawns an NPC. Parameters: point, tag.</summary>
public sealed class Action_SpawnNpc : OneTimeAction
{
    private const float GroundReach = 5;

    private string _areaName = "";
    private string _npc_tag = "";

    protected override void _SetupParameter()
    {
        ReadArea(_1, ref _areaName);
        Read(_2, ref _npc_tag);
    }

    protected override void _Execute(Message? message)
    {
        // After an automatic reconnect into the zone the NPC may still be there, so it is spawned
        // only if none is found for this area and tag. Otherwise no such search is made.
        if (AreaNamed(_areaName) is not Area_Point point)
            Logger.error("Action_SpawnNpc - NPC 생성기믹을 Area_Point로 만들지 않았다. 기믹이름 : {0} ", _areaName);
        else if (DeclaredNpc(_npc_tag) is not { } declared)
            Logger.error("SpawnNpc names the tag \"{0}\", which is not declared.", _npc_tag);
        else if (Here?.AutoReconnEnterZone != true || !Ref.check(NpcManager.Instance.FindNpc(_areaName, _npc_tag)))
            Spawn(point, declared.NpcID);
    }

    private void Spawn(Area_Point point, _ID_Npc id)
    {
        var spawned = NpcManager.Instance.SpawnNpc(
            _npc_tag,
            id,
            StandOf(point),
            point.getDirection(),
            point.allianceType
        );
        if (spawned.InWorld() is not { } npc)
            return;

        npc.getDescription().SpawnPointName = _areaName;
        if (point.HasInteractionPos())
            npc.setInteractionPos(point.GetInteractionPos());
    }

    private Vector3 StandOf(Area_Point point)
    {
        var position = point.getPosition();
        // Only the height comes from the navigation mesh: a point at (10, 3, 20) above ground at
        // 2.5 gives (10, 2.5, 20).
        if (Utility.closestPointOnNavi(position, GroundReach, out var ground))
            return position with { Y = ground.Y };

        // An NPC may stand off the mesh, say behind a counter, as long as its interaction position
        // is near it. The error is only logged; the NPC still spawns at the point.
        if (!point.HasInteractionPos() || !Utility.closestPointOnNavi(point.GetInteractionPos(), GroundReach, out _))
            Logger.error("NPC와 가까운 네비를 찾을 수 없다, _npc_tag : {0}", _npc_tag);
        return position;
    }
}
