/*
 * Shows a countdown that can be cancelled; the finish callback is optional.
 */
namespace ZV.UI;

public class CountDownDeathmatch : Widget
{
    public void ShowCount(Action? finishCallback) => NotBuilt.Call();

    public void Cancel() => NotBuilt.Call();
}
