namespace ZV.Auto;

/// <summary>
/// Travels to a place on any map. The joystick ends the journey; a fight by hand only pauses it. It sets out once the
/// hero may move: after a teleport scroll that is on the next map.
/// </summary>
public sealed class NavigationMove(Property property)
    : Object(property, HighState.Type.Nothing, new HighState_Navigation())
{
    protected override void OnDisabled() => _property.NavPointInfo = null;

    protected override void Decide(float elapsed_time)
    {
        if (_property.Owner.InWorld() is not { } owner)
        {
            AutoPlay?.DisableNavMove(false);
            return;
        }

        if (TryGiveWay())
            return;

        if (_IsManualInputDelay())
            Rest();
        else if (NoteJoypadTaken(IsPlayerSteering))
            AutoPlay?.DisableNavMove(false);
        else if (owner.isCorpse())
            changeState(HighState.Type.Corpse);
        else if (
            IsEnabled()
            && Controller.isEnabled()
            && owner.getStateType() != UnitState.Type.Skill
            && !IsOwnerResearching
            && !Controller.PrepareResearching
        )
            changeState(HighState.Type.Navigation);
        else
            Rest();
    }

    protected override void _ChangeController(bool isManual)
    {
        if (isManual)
            GiveWay();
        if (NoteJoypadTaken(isManual))
            AutoPlay?.DisableNavMove(false);
    }
}
