/*
 * Drives the loading screen; subclasses can override Show and Hide, but not the progress methods.
 */
namespace ZV.UI;

public class LoadingScreenController : Behaviour
{
    public virtual void Show(LoadingScreenData? data) => NotBuilt.Call();

    public virtual void Hide() => NotBuilt.Call();

    public void Progress(float rateValue) => NotBuilt.Call();

    public void AddProgressText(float percent, string text) => NotBuilt.Call();
}
