/*
 * Shows received mail, with text and cost list set separately.
 */
namespace ZV.UI;

public class MailReceiveResult : Widget
{
    public void SetText(string title, string desc) => NotBuilt.Call();

    public void SetList(List<Shared.CostSet> list) => NotBuilt.Call();
}
