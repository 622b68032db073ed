/*
 * Sends the sounds and plain effects of a mount's clip to the mount's model, and managed effects
 * and footsteps to the unit that rides it, so without a rider in the world just the sound remains.
 */
namespace ZV;

/// <summary>A mount's timeline. Its lasting effects are the rider's.</summary>
public sealed class TimelineEventHandler_Ride(RideObject ride) : TimelineEventHandler
{
    public override void callback(Timeline.Event evt)
    {
        if (ride.GetRideGameObject().OrNull() is not { } model)
            return;

        PlayIfSound(evt, model);
        var owner = ride.GetOwner();
        if (owner.InWorld() is not { } rider)
            return;

        switch (evt)
        {
            case FX fx when rider.IsShow():
                ShowOnModel(fx, model, owner, fx.Force);
                break;
            // This case and the removal below both use the rider's controller; if the rider has
            // none, neither event does anything.
            case ManagedFX fx
                when rider.GetManagedFXController() is { } controller
                    && StartManaged(fx, owner, controller) is { } effect:
                PlaceOnUnit(effect, fx, rider);
                break;
            case RemoveManagedFX removal:
                rider.GetManagedFXController()?.Check(removal.RemoveKey);
                break;
            case FootstepSound step when rider.IsShow():
                SoundHelper.StartFootstepSound(step, owner);
                break;
        }
    }
}
