/*
 * Places the tagged NPC at the position of a named area and turns it at once to the area's
 * direction.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Moves an NPC. Parameters: tag, area.</summary>
public sealed class Action_WarpNpc : NamedAction
{
    private string _linkedAreaName = "";

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        ReadArea(_2, ref _linkedAreaName);
    }

    protected override void _Execute(Message? message)
    {
        // The area is looked up first, so when both are missing only the area is logged. The NPC
        // moves only if both exist.
        if (AreaNamed(_linkedAreaName) is not { } area)
        {
            Logger.error("npc가 워프하려는 Area를 찾을수없다, {0}", _linkedAreaName);
        }
        else if (NpcTagged(_name) is not { } npc)
        {
            Logger.error("EventSystem : 워프 이동하려는 npc가 null 이다, {0}", _name);
        }
        else
        {
            npc.setPosition(area.getPosition());
            npc.setDirection(area.getDirection(), immediate: true);
        }
    }
}
