/*
 * Forwards the current title text and per-index acquired and total counts to NotBuilt.
 */
namespace ZV.UI;

public class WigTitleState : Widget
{
    public void SetCurrentTitle(string text) => NotBuilt.Call();

    public void SetTitleCurrentState(int index, int acquired, int total) => NotBuilt.Call();
}
