/*
 * Singleton for the newbie guide, with Init as its own entry point.
 */
namespace ZV.UI;

public class NewbieGuideManager : SingletonMB<NewbieGuideManager>
{
    public void Init() => NotBuilt.Call();
}
