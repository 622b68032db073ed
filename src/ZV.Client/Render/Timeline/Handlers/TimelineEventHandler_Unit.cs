/*
 * Turns an event of a unit's clip into action in four passes over the same event: the running
 * skill, then visible effects, then sounds, then the camera and the time scale. A pass picks out
 * the event types that it knows and lets the others go by. The unit is looked up anew for each
 * event, and nothing happens once it is out of the world. Managed effects are started with the
 * controller given at construction, and the removal events search that same controller by key.
 */
namespace ZV;

/// <summary>A unit's timeline: it drives the running skill, and plays effects, sounds and camera work.</summary>
public sealed class TimelineEventHandler_Unit(UnitRef owner, ManagedFXController controller) : TimelineEventHandler
{
    /// <summary>
    /// Read from the options at each use, so a changed voice setting counts from the next sound on.
    /// </summary>
    private static string VoiceSuffix => Options.GetSoundCode(Options.SoundCodeType.Timeline);

    public override void callback(Timeline.Event evt)
    {
        if (owner.InWorld() is not { } unit)
            return;

        if (unit.getCurrentSkill() is { } skill)
            Drive(skill, evt, unit);
        Show(evt, unit);
        Voice(evt, unit);
        WorkCamera(evt, unit);
    }

    private static void Drive(Skill.Object skill, Timeline.Event evt, Unit unit)
    {
        switch (evt)
        {
            case SkillCustomPoint point:
                skill.customPoint(point);
                break;
            case SkillEffectPoint hit:
                // The interval is authored for an attack speed of 1, and a faster attack shortens
                // it: 0.3 at a speed of 1.5 becomes 0.2. A speed of 0 or less leaves it as
                // authored, which also avoids a division by zero.
                var interval = unit.getAttackSpeed() is > 0 and var speed
                    ? hit.DisplayInterval / speed
                    : hit.DisplayInterval;
                skill.startEffect(hit.EffectIndex, hit.Delay, hit.SplitCount, interval);
                break;
            case LaunchProjectileForSkill launch:
                skill.launchProjectile(launch);
                break;
            case NextSkillPoint:
                skill.enableNextSkill();
                break;
            case NextSkillComboPoint:
                skill.enableNextSkillCombo();
                break;
            case EnableMovePoint:
                skill.enableMove();
                break;
            case SkillDashStop:
                skill.stopDash();
                break;
            case DodgeStartPoint:
                skill.enableDodge();
                break;
            case DodgeEndPoint:
                skill.disableDodge();
                break;
        }
    }

    private static void Voice(Timeline.Event evt, Unit unit)
    {
        var root = unit.getRootObject();
        // The localised forms add the option's code to the end of the asset name. A random voice
        // with an empty list of names does not match its case and falls through to the last one,
        // so Random is not asked to draw from nothing.
        var sound = evt switch
        {
            LocalizedSound voice => Play(voice, voice.PrefabName + VoiceSuffix, root),
            LocalizedRandomSound { PrefabName.Length: > 0 } voice => Play(
                voice,
                voice.PrefabName.Random() + VoiceSuffix,
                root
            ),
            _ => PlayIfSound(evt, root),
        };
        // In the emotion state the result of the switch above is handed on to that state. The
        // footstep branch is tried when this does not apply.
        if (evt is Sound && unit.getStateType() == UnitState.Type.Emotion)
            unit.getCurrentState().message(UnitState.Message.PlaySound, sound);
        else if (evt is FootstepSound step)
            SoundHelper.StartFootstepSound(step, new UnitRef(unit));
    }

    private static void WorkCamera(Timeline.Event evt, Unit unit)
    {
        // Without a hero of the player there is no camera work, and no change of the time scale
        // either.
        if (MyHero is not { } hero)
            return;

        var (camera, isMine) = (Rig, hero == unit);
        switch (evt)
        {
            case Shake s when isMine:
                camera?.shake(
                    s.Priority,
                    s.MinPower,
                    s.MaxPower,
                    s.Speed,
                    s.MinRotatePower,
                    s.MaxRotatePower,
                    s.RotateSpeed,
                    s.Time,
                    s.StopTime
                );
                break;
            // Another unit's shake needs Force, but the distance limit holds even then. For the
            // player's own unit the distance is 0, so that a limit of 0 or more lets it through.
            case ShakeByPrefab shake
                when (isMine || shake.Force)
                    && Vector3.Distance(hero.getPosition(), unit.getPosition()) <= shake.ApplyDist:
                camera?.shake(shake.PrefabName);
                break;
            case FOVZoomByPrefab zoom when isMine:
                camera?.StartFOVZoom(zoom.PrefabName);
                break;
            // An unknown name leaves the time scale alone. The call just hands over the curve,
            // replacing one that is still playing; the manager's own update then plays it.
            case ChangeTimeScaleByPrefab change
                when isMine && TimeScaleDataContainer.Instance?.getData(change.PrefabName) is { } curve:
                TimeScaleManager.Instance?.SetTimeScale(curve);
                break;
        }
    }

    /// <summary>
    /// Takes the name at the position given by the type's number: with three names, type 2 gets the
    /// last one, while type 3 is logged and gives null. The checks run from the list to the type to
    /// the index, so each kind of bad setup logs its own message.
    /// </summary>
    private static string? EffectOfEquipment(ChangeFXByItem evt, ItemFXType type)
    {
        if (evt.PrefabNames is not { Length: > 0 } names)
            Logger.error("TL ChangeFXByItem Event : PrefabNames의 크기가 {0} 개 이다.", 0);
        else if (!Enum.IsDefined(type))
            Logger.error("TL ChangeFXByItem Event : 현제 유닛의 ItemFXType이 : {0} 이다.", type);
        else if ((int)type >= names.Length)
            Logger.error("TL ChangeFXByItem Event : ItemFXType {0}, PrefabNames {1}", type, names.Length);
        else
            return names[(int)type];
        return null;
    }

    private static void Aim(FXHelper effect, EffectEvent evt, Unit unit, bool scaled, bool onTarget, bool turnsAlong)
    {
        if (scaled)
            effect.SetSpeed(unit.getAttackSpeed());

        // The effect has been taken already, so if its target is gone it must be destroyed here or
        // it would stay without a place. It is turned to face along with its host if it could be
        // placed.
        if ((onTarget ? unit.getMainTargetUnit().InWorld() : unit) is not { } host)
            effect.destroy(immediately: false);
        else if (PlaceOnUnit(effect, evt, host) && turnsAlong)
            effect.setCharDirection(host.getRootTransform());
    }

    /// <summary>A forced effect may belong to a model in the interface, whose camera sees one layer only.</summary>
    private static void ShareLayer(FXHelper effect, Unit unit, bool force)
    {
        if (force)
            effect.GetFXAsset()?.SetLayerOfTree(unit.getRootObject().Layer);
    }

    private void Show(Timeline.Event evt, Unit unit)
    {
        switch (evt)
        {
            // Force skips both tests of visibility. The layer is set before Aim, because Aim may
            // destroy the effect.
            case FX fx
                when (fx.Force || (unit.IsShow() && unit.IsShow_LodState()))
                    && UnitEffects.Take(fx.PrefabName, owner, fx.Force) is { } effect:
                ShareLayer(effect, unit, fx.Force);
                Aim(effect, fx, unit, fx.Scaled, fx.UseSkillTarget, fx.CharacterDirection);
                break;
            case ChangeFXByItem fx
                when unit.IsShow()
                    && UnitEffects.Take(EffectOfEquipment(fx, unit.GetItemFxType()), owner) is { } effect:
                Aim(effect, fx, unit, fx.Scaled, fx.UseSkillTarget, fx.CharacterDirection);
                break;
            // Visibility is tested first, as StartManaged has already done its work by the time
            // its result can be tested.
            case ManagedFX fx when unit.IsShow() && StartManaged(fx, owner, controller) is { } effect:
                ShareLayer(effect, unit, fx.Force);
                PlaceOnUnit(effect, fx, unit);
                break;
            case RemoveManagedFX removal:
                controller.Check(removal.RemoveKey);
                break;
            // The offset is turned with the unit before it is added, so the flash keeps its place
            // relative to the body whichever way the unit faces. Decals do the same.
            case LightEffectByPrefab flash
                when LightEffectDataContainer.Instance?.getData(flash.PrefabName) is { } look:
                Here?.getLightEffector()?.startLightEffect(look, unit.getPosition() + unit.rotateOffset(flash.Offset));
                break;
            case DecalByPrefab { PrefabName: not "" } decal:
                DecalManager
                    .Instance?.Create(decal.PrefabName)
                    ?.SetPosition(unit.getPosition() + unit.rotateOffset(decal.Offset));
                break;
            // The part stays as it was set after the event is over, so one that was hidden comes
            // back through a ShowSubMesh event with the same name.
            case ShowSubMesh { SubMeshName: not "" } part:
                unit.getRootTransform().FindInChild(part.SubMeshName)?.SceneObject.SetActive(true);
                break;
            case HideSubMesh { SubMeshName: not "" } part:
                unit.getRootTransform().FindInChild(part.SubMeshName)?.SceneObject.SetActive(false);
                break;
        }
    }
}
