/*
 * Collects the anchors that register themselves on creation, so that scripts can look them up by
 * object name. DestroyAll ends their effects and empties the list.
 */
namespace ZV;

/// <summary>The effect anchors of the current map, by name.</summary>
public sealed class EventFXManager : Singleton<EventFXManager>
{
    private readonly List<EventFX> _fxList = [];

    public void RegisteFX(EventFX eventFX)
    {
        if (_fxList.Contains(eventFX))
            Logger.error("이미 등록된 EventFX를 또 등록 하려했다. - GameObject : {0}", eventFX.Name);
        else
            _fxList.Add(eventFX);
    }

    /// <summary>
    /// Skips destroyed anchors; of several with the same name the earliest registered is returned.
    /// </summary>
    public EventFX? GetEvnetFX(string fxObjectName) =>
        _fxList.Find(anchor => anchor != null && anchor.EventFXObjectName == fxObjectName);

    public void DestroyAll()
    {
        _fxList.ForEach(anchor => anchor.DestroyAll());
        _fxList.Clear();
    }
}
