/*
 * Singleton exposing the focused Npc as an NpcRef, fetched on each read.
 */
namespace ZV;

public class NpcManager : Singleton<NpcManager>
{
    public NpcRef FocusedNpc => NotBuilt.Value<NpcRef>();
}
