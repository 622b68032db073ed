namespace ZV;

/// <summary>Opens and closes a named part of the map, and the obstacles that keep units out of it.</summary>
public class Door : Behaviour
{
    /// <summary>The name of the map's object that this door controls.</summary>
    public string _targetDoor = "";
    public bool _offObstacleWhenOpen = true;

    /// <summary>Seconds from opening until the way is free; also the time that a fading door takes.</summary>
    public float _offObstacleDelay;

    private SceneObject? _linkedModelRoot;
    private NavigationObstacle[] _navObstacleList = [];
    private ObstaclePulse? _pulse;
    private DoorLook? _look;
    private bool _isOpenDoor;

    /// <summary>Binds the door to its part of the map. A door that is bound stays as it is.</summary>
    public void Init(SceneObject map_root)
    {
        if (_linkedModelRoot != null)
            return;

        _linkedModelRoot = Find(map_root, _targetDoor);
        if (_linkedModelRoot == null)
        {
            Logger.error("Door {0} controls {1}, which the map does not have", Name, _targetDoor);
            return;
        }

        _navObstacleList = _linkedModelRoot.GetComponentsInChildren<NavigationObstacle>();
        _pulse = new(_navObstacleList);
        _look = CreateLook(_linkedModelRoot);
    }

    public void Open()
    {
        _isOpenDoor = true;
        if (_offObstacleWhenOpen)
            CallLater(_offObstacleDelay, FreeTheWay);
        _look?.Show(open: true);
    }

    public void Close()
    {
        _isOpenDoor = false;
        if (_offObstacleWhenOpen)
        {
            CancelCalls();
            SwitchObstacles(true);
        }
        _look?.Show(open: false);
    }

    public void update(float elapsed_time)
    {
        if (_isOpenDoor && !_offObstacleWhenOpen)
            _pulse?.Update(elapsed_time);
        _look?.Update(elapsed_time);
    }

    public bool IsOpenDoor() => _isOpenDoor;

    public string GetDoorName() => Name;

    public float GetOffDealyTime() => _offObstacleDelay;

    public SceneObject? GetLinkedModelRoot() => _linkedModelRoot;

    private protected static SceneObject? Find(SceneObject root, string name) =>
        root.Transform.FindInTree(name)?.SceneObject;

    private protected virtual DoorLook? CreateLook(SceneObject model) => null;

    protected override void OnCreate() => DoorManager.Instance?.AddDoor(this);

    private void FreeTheWay() => SwitchObstacles(false);

    private void SwitchObstacles(bool on)
    {
        foreach (var obstacle in _navObstacleList)
            obstacle.Enabled = on;
    }
}
