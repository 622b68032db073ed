/*
 * Keeps the hero engaged with the target set at creation or by a touch, and ends itself through
 * AutoPlay once that target is no longer living or the player takes the joystick.
 */
namespace ZV.Auto;

/// <summary>Fights whoever has hit the hero, and nobody else.</summary>
public sealed class CounterAttack(Property property) : Object(property, HighState.Type.Engage, new HighState_Engage())
{
    protected override void Decide(float elapsed_time)
    {
        if (TryGiveWay())
            return;

        // The manual input delay is tested first, so the joystick and target checks wait until it
        // has run out.
        if (_IsManualInputDelay() || !Ref.check(_property.Owner))
            Rest();
        else if (NoteJoypadTaken(IsPlayerSteering) || _property.TargetUnit.Living() is null)
            AutoPlay?.DisableCounterAttack();
        else
            changeState(HighState.Type.Engage);
    }

    protected override void _TouchTarget(Message_TouchTarget msg)
    {
        _property.SetTargetUnit(msg.Target, msg.ForceTarget);
        if (!Ref.check(msg.Target))
            changeState(HighState.Type.Nothing, force: true);
    }

    protected override void _ChangeController(bool isManual)
    {
        if (isManual)
            GiveWay();
        if (NoteJoypadTaken(IsPlayerSteering))
            AutoPlay?.DisableCounterAttack();
    }
}
