/*
 * Forwards closing to NotBuilt and holds a static quest start callback, null until set.
 */
namespace ZV.UI;

public class WinAutoProgressDailyQuest : WindowBase
{
    public static Action<SimpleQuestInfo>? AutoProgressQuestStartCallback { get; set; }

    public void _WindowClose() => NotBuilt.Call();
}
