/*
 * Switches a map between the EnvironmentEvents found under it, part by part, and keeps its fog in
 * place. Init must run first: it fills the prop table, collects the events and finds or captures
 * the default look. ChangeEnvironment then starts the tweens of EnvironmentPart, which run on by
 * themselves, while update only places the fog. Clear lets go of the map, after which the calls do
 * or find nothing until the next Init.
 */
namespace ZV;

/// <summary>
/// Changes the loaded map's look, moves its volume fog and hands out the props that its script switches.
/// </summary>
public sealed class EnvironmentManager
{
    private const float FogGroundReach = 10;

    private readonly Dictionary<string, SceneObject> _eventSystemMapProbTable = [];
    private MapRoot? _mapRoot;
    private EnvironmentEvent[] _eventList = [];
    private EnvironmentEvent? _originalEvent;
    private float _lastEventDuration;

    /// <summary>
    /// Parts that at least one event defines. The query is lazy, so it sees flags that
    /// CaptureDefault has cleared.
    /// </summary>
    private IEnumerable<EnvironmentPart> PartsInUse =>
        EnvironmentPart.All.Where(part => _eventList.Any(set => part.Defined(set)));

    public void Init(MapRoot mapRoot)
    {
        _mapRoot = mapRoot;
        foreach (var prop in mapRoot.eventSystemMapProb)
        {
            // Of props that share a name, the first is kept and the later ones are only logged.
            if (!_eventSystemMapProbTable.TryAdd(prop.Name, prop))
                Logger.error(
                    "MapRoot 동일한 프랍리스트를 추가했다, {0}, GameObejct를 고유한이름으로 수정바랍니다",
                    prop.Name
                );
        }
        // Without events there is no default look, so ChangeEnvironment returns early, but the
        // props and the fog still work.
        if (!mapRoot.HasEnvironmetEvent)
            return;

        _eventList = mapRoot.GetComponentsInChildren<EnvironmentEvent>(includeInactive: true);
        if (_eventList.Any(set => string.IsNullOrEmpty(set.EventName)))
            Logger.error("환경이벤트, EventName 이 없는 컴퍼넌트가 있다.");
        if (_eventList.Any(set => set is { Duration: 0, EventName: not EnvironmentEvent.DEFAULT_EVENT_NAME }))
            Logger.error("환경이벤트, Duration 값이 0 인 컴퍼넌트가 있다.");
        _originalEvent = Find(EnvironmentEvent.DEFAULT_EVENT_NAME) ?? CaptureDefault(mapRoot);
    }

    /// <summary>Turns to a named look. "Default" goes back, taking as long as the last change did.</summary>
    public void ChangeEnvironment(string eventName)
    {
        if (_mapRoot == null || _originalEvent is null)
            return;

        if ((eventName == EnvironmentEvent.DEFAULT_EVENT_NAME ? _originalEvent : Find(eventName)) is not { } look)
        {
            Logger.error("해당맵 환경이벤트에 리스트에 준비되지 않은 이벤트를 호출함, {0}", eventName);
            return;
        }

        // The default look's own Duration is not used here: after a night of 5 seconds, the way
        // back takes 5 too.
        if (look != _originalEvent)
            _lastEventDuration = look.Duration;
        // Goes over the parts of all events, not just this look's, so that what an earlier look
        // changed returns to the default. After one with fog, a look with only light also sends
        // the fog back.
        foreach (var part in PartsInUse)
            part.Change(_mapRoot, part.Defined(look) ? look : _originalEvent, _lastEventDuration);
    }

    public SceneObject? GetEventSystemMapProb(string name) => _eventSystemMapProbTable.GetValueOrDefault(name);

    public void update(float elapsed_time)
    {
        if (_mapRoot == null || _mapRoot.volumeFog is not { } fog)
            return;

        if (_mapRoot.volumeFogType != VolumeFogType.None && CutsceneCamera() is { } camera)
            PlaceForCutscene(fog, _mapRoot.cutsceneVolumeFog ?? fog, camera.Transform);
        else
            Follow(_mapRoot, fog);
    }

    public void Clear()
    {
        // The list itself stays: a reconnection binds the same map again.
        if (_mapRoot is not null && _originalEvent is { IsProp: true })
            EnvironmentPart.RestoreProps(_mapRoot);
        (_mapRoot, _originalEvent, _eventList) = (null, null, []);
        _eventSystemMapProbTable.Clear();
    }

    private static Camera? CutsceneCamera() =>
        InCutscene ? World.Instance.CutsceneManager!.CurrentCutscene?.GetComponentInChildren<Camera>() : null;

    private static void PlaceForCutscene(VolumeFog normal, VolumeFog chosen, Transform camera)
    {
        normal.SceneObject.SetActive(chosen == normal);
        chosen.SceneObject.SetActive(true);
        chosen.ThirdPerson = camera;
        Utility.closestPointOnNavi(camera.Position, FogGroundReach, out var ground);
        chosen.Transform.Position = ground;
    }

    private static void Follow(MapRoot map, VolumeFog fog)
    {
        // Found switched off after a cut scene that used the other fog, so the two swap back.
        if (!fog.SceneObject.ActiveSelf)
        {
            fog.SceneObject.SetActive(true);
            map.cutsceneVolumeFog?.SceneObject.SetActive(false);
        }
        if (fog.View != VolumeFog.ViewMode.ThirdPerson)
            return;

        // A cut scene's camera that has been switched off is not followed further.
        if (fog.ThirdPerson.OrNull() is not { SceneObject.ActiveInHierarchy: true, Position: var followed })
            fog.ThirdPerson = SubjectOf(map);
        else
            fog.Transform.Position = followed with
            {
                Y = map.ignoreFollowFogPosY ? fog.Transform.Position.Y : followed.Y + fog.FogHeightFromThirdPerson,
            };
    }

    /// <summary>
    /// Follow only stores the result and moves the fog from the next update on; if it is null,
    /// Follow asks again then.
    /// </summary>
    private static Transform? SubjectOf(MapRoot map)
    {
        var hero = MyHero;
        return map.volumeFogType switch
        {
            VolumeFogType.FollowCamera => Rig?.CurrentCamera?.Transform,
            VolumeFogType.FollowHero when map.ignoreJumpPosY => hero?.getMoveAgent()?.getRawAgent()?.Transform,
            VolumeFogType.FollowHero => hero?.getRootTransform(),
            _ => null,
        };
    }

    private EnvironmentEvent? Find(string name) => _eventList.FirstOrDefault(set => set.EventName == name);

    private EnvironmentEvent CaptureDefault(MapRoot map)
    {
        var look = map.SceneObject.AddComponent<EnvironmentEvent>();
        look.EventName = EnvironmentEvent.DEFAULT_EVENT_NAME;
        foreach (var part in PartsInUse)
        {
            part.Defined(look) = part.Capture(map, look);
            if (part.Defined(look))
                continue;

            // A part that the scene lacks is struck from every event, so PartsInUse leaves it out
            // from now on.
            Logger.error(part.MissingError);
            foreach (var set in _eventList)
                part.Defined(set) = false;
        }
        return look;
    }
}
