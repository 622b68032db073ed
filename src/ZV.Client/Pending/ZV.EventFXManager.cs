namespace ZV;

public class EventFXManager : Singleton<EventFXManager>
{
    public void DestroyAll() => NotBuilt.Call();
}
