/*
 * Manages quest marks on NPCs. Create takes an NpcRef, later selection goes by integer NPC id, and
 * lateUpdate takes the elapsed time.
 */
namespace ZV.UI;

public class QuestMarkManger : Behaviour
{
    public void Create(NpcRef npc) => NotBuilt.Call();

    public void SelectAndSetQuestMark(int npcId) => NotBuilt.Call();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();

    public void ShowAll() => NotBuilt.Call();

    public void HideAll() => NotBuilt.Call();

    public void Clear() => NotBuilt.Call();

    public void Refresh() => NotBuilt.Call();
}
