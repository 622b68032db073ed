using System.Collections;

namespace ZV;

/// <summary>Looks at the device's orientation twice a second and tells its callees when it has changed.</summary>
public sealed class TimeIntervalEventCheck : HideSingletonMB<TimeIntervalEventCheck>
{
    public const float INTERVAL_TIME = 0.5f;

    private readonly Dictionary<int, ITimeIntervalCallee> _dic_cheker_data = [];
    private DeviceOrientation _device_orientation = DeviceOrientation.LandscapeLeft;

    /// <summary>The landscape side on which the device was last held.</summary>
    public DeviceOrientation LandscapeOrientation { get; private set; } = DeviceOrientation.LandscapeLeft;

    public void Add(TimeIntervalType t, ITimeIntervalCallee icallee) => _dic_cheker_data.Add(icallee.GetID(), icallee);

    public void Remove(ITimeIntervalCallee icallee) => _dic_cheker_data.Remove(icallee.GetID());

    /// <summary>Notifies every callee, changed or not.</summary>
    public void MapLoadComplete()
    {
        _device_orientation = Device.Orientation;
        if (_device_orientation is DeviceOrientation.LandscapeLeft or DeviceOrientation.LandscapeRight)
            LandscapeOrientation = _device_orientation;

        foreach (var callee in _dic_cheker_data.Values.ToArray())
            callee.OnTimeIntervalChanged();
    }

    protected override void OnStart() => StartRoutine(Watch());

    private IEnumerator Watch()
    {
        while (true)
        {
            yield return YieldHelper.WaitForSeconds(INTERVAL_TIME);
            if (Device.Orientation != _device_orientation)
                MapLoadComplete();
        }
    }
}
