/*
 * Looks an NPC up by tag and hides its model, its name and, if it is important, its minimap mark.
 */
using System.Globalization;
using ZV.UI;

namespace ZV.Event;

/// <summary>Hides an NPC with its name and its minimap mark.</summary>
public sealed class Action_HideNpc : NamedAction
{
    protected override void _Execute(Message? message)
    {
        if (NpcTagged(_name) is not { } npc)
        {
            Logger.error("hide할 npc가 null 이다, {0}", _name);
            return;
        }

        // Action_ShowNpc passes the same Event_Action keys, so change them in both.
        npc.hide(UnitVisibleKey.Event_Action);
        npc.hideUnitTag(UnitTagVisibleKey.Event_Action);
        if (npc.IsImportantNpc())
            WorldScreen.Minimap?.HideNpcObject(npc.UnitIdx.ToString(CultureInfo.InvariantCulture));
    }
}
