/*
 * Gives the handlers of timeline events their shared tools for sounds and effects. The base
 * callback does nothing; a subclass overrides it, picks the tool that suits the event and supplies
 * the unit or model. Effects are first taken from UnitEffects and then placed, and both placing
 * methods end in Place, which either attaches the effect to an anchor or sets it once in the
 * world.
 */
namespace ZV;

/// <summary>Carries out the events of a timeline on the model's owner.</summary>
public class TimelineEventHandler
{
    public virtual void callback(Timeline.Event evt) { }

    protected static SoundHelper? Play(SoundEvent how, string? name, SceneObject source) =>
        SoundHelper.startSound(
            name,
            source,
            allow_short_cycle_play: how.AllowShortCyclePlay,
            duckingRatio: how.AudioDuckingRatio,
            ignoreInCutScene: !how.PlayInCutScene,
            ignoreCalmDown: false
        );

    /// <summary>Plays the event if it is a plain or a random sound.</summary>
    protected static SoundHelper? PlayIfSound(Timeline.Event evt, SceneObject source) =>
        evt switch
        {
            Sound sound => Play(sound, sound.PrefabName, source),
            RandomSound { PrefabNames.Length: > 0 } sound => Play(sound, sound.PrefabNames.Random(), source),
            _ => null,
        };

    /// <summary>Starts a lasting effect on a unit, unless the event has one running.</summary>
    protected static FXHelper? StartManaged(ManagedFX evt, UnitRef unit, ManagedFXController controller)
    {
        // Contain is asked first, so no second effect is taken while the event has one running.
        // The effect returned is registered but not yet placed, which is left to the caller.
        if (controller.Contain(evt) || UnitEffects.Take(evt.PrefabName, unit, evt.Force) is not { } effect)
            return null;

        controller.AddManagedFX(evt, effect);
        return effect;
    }

    /// <summary>False when the bone is missing, which ends the effect.</summary>
    protected static bool PlaceOnUnit(FXHelper effect, EffectEvent evt, Unit unit)
    {
        var scale = unit.getActuallyScale();
        // For the root the unit's own position is passed along, and it replaces the root object's
        // position when the effect is not attached. A bone uses its own position.
        return evt.BoneName == ""
            ? Place(effect, evt, unit.getRootObject(), scale, unit.getPosition())
            : Place(effect, evt, unit.getBone(evt), scale);
    }

    protected static bool PlaceOnModel(FXHelper effect, EffectEvent evt, SceneObject model) =>
        Place(
            effect,
            evt,
            evt.BoneName == "" ? model : Utility.findChild(model, evt.BoneName, includeInactive: true),
            model.Transform.LocalScale.X
        );

    /// <summary>An effect on a fairy or a mount, which shows as its owner does.</summary>
    protected static void ShowOnModel(FX evt, SceneObject model, UnitRef owner, bool force)
    {
        // The order matters: an effect is taken, then placed, and is turned only if placing
        // succeeded, since a failed placing has already destroyed it.
        if (
            UnitEffects.Take(evt.PrefabName, owner, force) is { } effect
            && PlaceOnModel(effect, evt, model)
            && evt.CharacterDirection
        )
            effect.setCharDirection(model.Transform);
    }

    private static bool Place(
        FXHelper effect,
        EffectEvent evt,
        SceneObject? anchor,
        float scale,
        Vector3? origin = null
    )
    {
        if (anchor == null)
        {
            // The effect was taken before its anchor was looked up, so it has to be ended here.
            effect.destroy(immediately: true);
            return false;
        }

        // The offset grows with the model: (0, 2, 0) at scale 1.5 becomes (0, 3, 0).
        var (offset, turn) = (evt.Offset * scale, Quaternion.Euler(evt.Rotation));
        if (evt.Attached)
        {
            effect.setParent(anchor);
            effect.setOffset(offset);
            effect.setRotation(turn);
        }
        else
        {
            var facing = anchor.Transform.Rotation;
            // The anchor's rotation turns the offset, so "ahead" means ahead of the anchor. In the
            // product below, the event's turn applies first and the anchor's second.
            effect.setPosition((origin ?? anchor.Transform.Position) + facing * offset);
            effect.setWorldRotation(facing * turn);
        }
        if (evt.KeepRotation)
            effect.keepRotation();
        return true;
    }
}
