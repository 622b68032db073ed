namespace ZV.AI;

/// <summary>The unit stands and waits.</summary>
public sealed class HighState_Nothing() : HighState(Type.Nothing)
{
    public override void enter(Type prev_state) => changeState(LowState.Type.Idle);
}

/// <summary>The unit is dead.</summary>
public sealed class HighState_Corpse() : HighState(Type.Corpse);
