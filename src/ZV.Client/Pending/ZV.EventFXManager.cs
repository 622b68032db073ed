/*
 * Looks up an EventFX by name, possibly null; callers must cast it to EventFX_Single or
 * EventFX_Multiple to play it.
 */
namespace ZV;

public class EventFXManager : Singleton<EventFXManager>
{
    public void DestroyAll() => NotBuilt.Call();

    public EventFX? GetEvnetFX(string name) => NotBuilt.Value<EventFX?>();
}
