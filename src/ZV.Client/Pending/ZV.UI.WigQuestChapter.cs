/*
 * Forwards a quest chapter display to NotBuilt, with an optional finish callback.
 */
namespace ZV.UI;

public class WigQuestChapter : Widget
{
    public void Show(Data_QuestChapter data, Action? finishCallback) => NotBuilt.Call();
}
