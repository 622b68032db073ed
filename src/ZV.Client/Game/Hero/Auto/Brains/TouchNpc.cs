/*
 * Starts in the Interaction state, and Decide reserves no other; it only ends the brain when the
 * owner or NPC is no longer living, the player steers or fights, or the hero is busy. Enable it
 * before its first update, as Decide also ends a brain that is off.
 */
namespace ZV.Auto;

/// <summary>Walks up to the NPC that the player has touched, and talks to it or opens its job.</summary>
public sealed class TouchNpc(Property property)
    : Object(property, HighState.Type.Interaction, new HighState_Interaction())
{
    protected override void Decide(float elapsed_time)
    {
        // Called on its own, ahead of the other tests, so that the joystick's position is
        // remembered even when one of them already decides.
        var isSteered = NoteJoypadTaken(IsPlayerSteering);
        var bothLive = _property.Owner.Living() is not null && _property.TargetUnit.Living() is not null;
        var isBusy =
            Controller.GetBattleController() == HeroController.Controller.Manual
            || IsOwnerResearching
            || Controller.PrepareResearching;
        if (!bothLive || !IsEnabled() || isSteered || !Controller.isEnabled() || isBusy)
            AutoPlay?.DisableTouchNpc();
    }

    protected override void _TouchTarget(Message_TouchTarget msg)
    {
        if (!IsEnabled() || msg.Target?.InWorld() is not { } target || IsTarget(msg.Target))
            return;

        if (target is Monster or Hero)
            AutoPlay?.DisableTouchNpc();
        else if (target is Npc npc && npc.IsInteractionNpc())
            AutoPlay?.EnableTouchNpc(msg.Target);
    }

    protected override void _ChangeController(bool isManual)
    {
        if (NoteJoypadTaken(IsPlayerSteering))
            AutoPlay?.DisableTouchNpc();
    }
}
