/*
 * Guild quest list whose track button reports the quest to a static handler.
 */
namespace ZV.UI;

public class WigGuildQuest : Widget
{
    public static Action<SimpleQuestInfo>? TrackButtonCallback { get; set; }

    public void Refresh(List<SimpleQuestInfo> quests) => NotBuilt.Call();
}
