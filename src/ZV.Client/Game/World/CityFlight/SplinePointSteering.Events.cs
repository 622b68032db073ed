/*
 * Turns waypoint events into changes of the flight. ListenToWaypoints adds the notifier and
 * registers the handlers, StepFlight feeds it the current waypoint, and After holds each handler
 * back for the event's delay. A handler thus sees the flight as it is after the delay; an effect,
 * for example, starts where the mount has got to by then.
 */
using System.Globalization;
using static ZV.SplinePointEventData.SplinePointEventDataType;
using EventKind = ZV.SplinePointEventData.SplinePointEventDataType;

namespace ZV;

// What the points of a flight's route set off: animations, speeds and effects.
public sealed partial class SplinePointSteering
{
    private const float FallbackSpeed = 10;

    private SplinePointEventNotify? _event_notify;

    private static string AnimationOf(SplinePointEventData data) => data.Param.Replace(" ", "");

    /// <summary>
    /// The invariant culture reads "12.5" as 12.5 whatever the device's language; text that is no
    /// number gives 10.
    /// </summary>
    private static float SpeedOf(SplinePointEventData data) =>
        float.TryParse(data.Param, CultureInfo.InvariantCulture, out var speed) ? speed : FallbackSpeed;

    private void ListenToWaypoints(SplinePath route)
    {
        _event_notify = SceneObject.AddComponent<SplinePointEventNotify>();
        _event_notify.Init(route);

        // The only way into the landing state: without this event on its route, a flight does not
        // leave FLYING.
        On([LANDING], _ => StartLanding());
        On([EQUALIBRIUM], _ => _is_equlibrium = true);
        // Sets only the target; EaseSpeed brings the actual speed towards it over the following
        // updates.
        On([SPEED], data => _target_flying_speed = SpeedOf(data));
        On([EventKind.FX], data => FXHelper.startFX(data.Param, GetPosition(), eFxLodLevel.High, false));
        On(
            [PLANE_ANI_CHANGE, PLANE_ANI_TAKEOFF, PLANE_ANI_FLYING, PLANE_ANI_DOWNHILL, PLANE_ANI_LANDING],
            data => _rideobject?.SetAnimation(AnimationOf(data), true)
        );
        On(
            [
                PASSENGER_ANI_CHANGE,
                PASSENGER_ANI_TAKEOFF,
                PASSENGER_ANI_FLYING,
                PASSENGER_ANI_DOWNHILL,
                PASSENGER_ANI_LANDING,
            ],
            data => heroRef.InWorld()?.playAni(AnimationOf(data), data.Ani_Loop)
        );
    }

    private void On(EventKind[] kinds, Action<SplinePointEventData> handler)
    {
        foreach (var kind in kinds)
            _event_notify!.Listen(kind, (_, data) => After(data.Delay, () => handler(data)));
    }

    // The timer outlives a flight that is broken off.
    private void After(float seconds, Action action) =>
        CoroutineDelegate.Instance.startTimer(
            seconds,
            () =>
            {
                if (!IsDestroyed)
                    action();
            }
        );
}
