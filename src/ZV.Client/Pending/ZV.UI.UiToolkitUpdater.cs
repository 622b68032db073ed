/*
 * Singleton with one entry point for each update phase; the caller supplies the elapsed time.
 */
namespace ZV.UI;

public class UiToolkitUpdater : Singleton<UiToolkitUpdater>
{
    public void update(float elapsed_time) => NotBuilt.Call();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();

    public void fixedUpdate(float elapsed_time) => NotBuilt.Call();
}
