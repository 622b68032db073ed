namespace ZV.AI;

/// <summary>One step of a high state's plan: stand, walk, cast or play an animation.</summary>
public abstract class LowState(LowState.Type type) : State<LowState.Type>(type)
{
    public enum Type
    {
        None,
        Idle,
        Move,
        Attack,
        HMove,
        HDash,
        HAttack,
        HSpecialMove,
        Animation,
        Deactive,
    }
}
