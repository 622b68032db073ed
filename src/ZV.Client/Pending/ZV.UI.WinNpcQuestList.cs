/*
 * Opens on a quest list and an NPC name by way of NotBuilt.
 */
namespace ZV.UI;

public class WinNpcQuestList : WindowBase
{
    public void Open(List<QuestBase> quests, string npcName) => NotBuilt.Call();
}
