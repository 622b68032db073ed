/*
 * Looks an NPC up by tag and undoes what Action_HideNpc did to its model, name and minimap mark.
 */
using System.Globalization;
using ZV.UI;

namespace ZV.Event;

/// <summary>Shows an NPC that the script has hidden.</summary>
public sealed class Action_ShowNpc : NamedAction
{
    protected override void _Execute(Message? message)
    {
        if (NpcTagged(_name) is not { } npc)
        {
            Logger.error("show할 npc가 null 이다, {0}", _name);
            return;
        }

        // These must be the keys that Action_HideNpc hid the NPC with.
        npc.show(UnitVisibleKey.Event_Action);
        npc.showUnitTag(UnitTagVisibleKey.Event_Action);
        if (npc.IsImportantNpc())
            WorldScreen.Minimap?.ShowNpcObject(npc.UnitIdx.ToString(CultureInfo.InvariantCulture));
    }
}
