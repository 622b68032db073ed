namespace ZV.Auto;

/// <summary>The hero stands still.</summary>
public sealed class HighState_Nothing() : HighState(Type.Nothing, new LowState_Idle())
{
    public override void enter(Type prevType)
    {
        changeLowState(LowState.Type.Idle, force: prevType == Type.Interaction);
        _property.SetTargetPos(Vector3.Zero, Vector3.Zero);

        // An attack that the player is holding down is the player's to end.
        if (Controller.GetBattleController() != HeroController.Controller.Manual)
            Controller.finishNormalAttack(false);
    }
}

/// <summary>The hero is dead.</summary>
public sealed class HighState_Coprse() : HighState(Type.Corpse)
{
    public override void enter(Type prevType)
    {
        _property.SetTargetUnit(null);
        _property.SetTargetPos(Vector3.Zero, Vector3.Zero);
    }
}
