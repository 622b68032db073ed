/*
 * NPC focus and preparation hooks; npc is not forwarded.
 */
namespace ZV.Logic;

public static class NPC
{
    public static void NpcFocusOnHero(NpcRef npc) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
