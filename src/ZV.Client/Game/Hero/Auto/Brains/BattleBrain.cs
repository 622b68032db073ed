/*
 * Holds the decision loop that the auto-battle brains share. In each update Decide first yields to
 * a dead owner or a fight by hand, then lets Reconsider switch the brain on or off, and last
 * reserves patrol or rest. Messages about touches, taunts and controller changes arrive outside
 * that loop and alter the target in the shared Property. Subclasses bend the rules through the
 * virtual members, and a taunt keeps the target locked from _StartTaunt to _FinishTaunt.
 */
using ZV.UI;

namespace ZV.Auto;

/// <summary>Auto battle: patrols and fights whenever the player's hands are off the controls.</summary>
public abstract class BattleBrain(Property property)
    : Object(property, HighState.Type.Patrol, new HighState_Patrol(), new HighState_Engage())
{
    private const float GroundSearchDistance = 5;

    protected bool _isTaunted;

    protected static bool IsButtonOn => AutoPlay?.IsActiveBattleButton == true;

    /// <summary>Something keeps the hero from fighting for now.</summary>
    protected virtual bool IsKeptBack => Controller.PrepareResearching;
    protected virtual bool MayFight => IsEnabled();

    protected override void Decide(float elapsed_time)
    {
        if (StopIfOwnerIsOut() || (Controller.isEnabled() && TryGiveWay()))
            return;

        var isFree = Controller.isEnabled() && !_IsManualInputDelay() && !IsOwnerResearching && !IsKeptBack;
        if (isFree)
            Reconsider(elapsed_time);

        // MayFight is read after Reconsider, so a switch made there already counts in this frame.
        if (isFree && MayFight)
            _CheckToPatrol();
        else
            Rest();
    }

    /// <summary>Switches the brain on or off as things stand.</summary>
    protected virtual void Reconsider(float elapsed_time) => FollowJoypad(IsPlayerSteering);

    /// <summary>The brain is off for as long as the joystick is held.</summary>
    protected virtual void FollowJoypad(bool isHeld)
    {
        if (!IsButtonOn)
            return;

        // A held joystick switches the brain off in every call, but letting go switches it on just
        // once, at the change. A brain that is disabled later by other means therefore stays off
        // while the joystick is untouched.
        var hasChanged = NoteJoypad(isHeld);
        if (hasChanged || isHeld)
            Switch(on: !isHeld);
    }

    protected void Switch(bool on)
    {
        if (on)
            Enable();
        else
            Disable();
    }

    /// <summary>Makes where the hero stands the centre of its patrol.</summary>
    protected void CampHere()
    {
        // Only the height comes from the ground found; X and Z stay the hero's own. With the owner
        // out of the world the old centre is kept.
        if (_property.Owner.InWorld()?.getPosition() is { } here)
            _property.StartPos = Utility.closestPointOnNavi(here, GroundSearchDistance, out var ground)
                ? here with
                {
                    Y = ground.Y,
                }
                : here;
    }

    protected virtual bool Accepts(Message_TouchTarget msg) => IsEnabled();

    protected virtual void OnEnemyTouched() { }

    protected override void _ChangeController(bool isManual)
    {
        if (isManual)
            GiveWay();
        FollowJoypad(isManual);
    }

    protected override void _TouchTarget(Message_TouchTarget msg)
    {
        if (msg.Target?.InWorld() is not { } target)
        {
            // The target is cleared even when the touch is not accepted; acceptance only decides
            // whether a patrol follows.
            DropTarget(patrols: Accepts(msg));
            return;
        }

        if (!Accepts(msg) || IsTarget(msg.Target))
            return;

        switch (target)
        {
            case Monster or Hero when !Target.AreEnemies(_property.Owner, msg.Target):
                Prompts.Tell(T_AUTOPLAY_NO_ENEMY);
                break;
            case Monster or Hero:
                OnEnemyTouched();
                SwitchTarget(msg);
                break;
            case Npc npc when npc.IsInteractionNpc():
                AutoPlay?.DisableBattle();
                AutoPlay?.EnableTouchNpc(msg.Target);
                break;
        }
    }

    protected override void _StartTaunt(Message_StartTaunt msg)
    {
        if (!IsEnabled() || !Ref.check(msg.Target))
            return;

        _property.SkillType = Property.SkillTypeFlag.SKILL_NORMAL;
        // SetTargetUnit does nothing while a lock is set, so a second taunt must unlock before it
        // can replace the first taunter. Locking again afterwards keeps touches and patrols from
        // changing the target.
        _property.UnlockTargetUnit(Property.TargetLockType.Taunt);
        _property.SetTargetUnit(msg.Target, force: true);
        _property.LockTargetUnit(Property.TargetLockType.Taunt);
        changeState(HighState.Type.Engage, force: true);
        _isTaunted = true;
        OnTaunted();
    }

    // Runs while the brain is switched off too, or it would still be locked on the taunter when it is switched on.
    protected override void _FinishTaunt()
    {
        if (!_isTaunted)
            return;

        _property.SkillType = Property.SkillTypeFlag.ALL;
        _property.UnlockTargetUnit(Property.TargetLockType.Taunt);
        _property.SetTargetUnit(null);
        _isTaunted = false;
        if (IsEnabled())
            OnTauntOver();
    }

    protected virtual void OnTaunted() { }

    protected virtual void OnTauntOver() { }
}
