/*
 * Forwards showing and hiding of the quest auto-play text to NotBuilt.
 */
namespace ZV.UI;

public class WigQuestAutoPlayMessage : Widget
{
    public void Show(string text) => NotBuilt.Call();

    public void Hide() => NotBuilt.Call();
}
