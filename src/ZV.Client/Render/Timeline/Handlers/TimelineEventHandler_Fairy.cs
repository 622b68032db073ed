/*
 * Plays a fairy's timeline events on its model, borrowing the owner's visibility. Without a model
 * nothing happens; plain and random sounds come next, and everything else waits for the owner to
 * be shown.
 */
namespace ZV;

/// <summary>A fairy's timeline: sounds, and effects while its hero is shown.</summary>
public sealed class TimelineEventHandler_Fairy(FairyObject fairy) : TimelineEventHandler
{
    public override void callback(Timeline.Event evt)
    {
        if (fairy.GetModel().OrNull() is not { } model)
            return;

        PlayIfSound(evt, model);
        // An owner that is not in the world counts as hidden. Footsteps are below this check, so
        // they fall silent too.
        if (fairy.Owner.InWorld()?.IsShow() != true)
            return;

        switch (evt)
        {
            case FX fx:
                ShowOnModel(fx, model, fairy.Owner, force: false);
                break;
            // The guard itself starts the effect; null means there is nothing to place.
            case ManagedFX fx when StartManaged(fx, fairy.Owner, fairy.GetManagedFXController()) is { } effect:
                PlaceOnModel(effect, fx, model);
                break;
            case RemoveManagedFX removal:
                fairy.GetManagedFXController().Check(removal.RemoveKey);
                break;
            case FootstepSound step:
                SoundHelper.StartFootstepSound(step, fairy.Owner);
                break;
        }
    }
}
