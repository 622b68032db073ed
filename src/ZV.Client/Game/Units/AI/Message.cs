namespace ZV.AI;

/// <summary>Tells an AI what has happened. A kind that does not know a message ignores it.</summary>
public abstract class Message(Message.Type type)
{
    public enum Type
    {
        None,
        Hit,
        StateChanged,
        PatrolPointChanged,
        TargetChanged,
        EscapePoint,
        EngagePosition,
        EngageSkillStart,
        SkillSyncData,
        ReserveSkill,
        ClearReserveSkill,
        Phase,
    }

    public Type ThisType { get; } = type;
}

/// <summary>The unit was struck.</summary>
public sealed class Message_Hit() : Message(Type.Hit)
{
    public UnitRef Attacker { get; set; } = UnitRef.Null;
    public float Damage { get; set; }
}

/// <summary>Another high state is to hold at once.</summary>
public sealed class Message_StateChanged() : Message(Type.StateChanged)
{
    public HighState.Type StateType { get; set; }
    public float ElapsedTime { get; set; }
}

/// <summary>The server walks the monster to a point of its patrol.</summary>
public sealed class Message_PatrolPointChanged() : Message(Type.PatrolPointChanged)
{
    public Vector3 PatrolPoint { get; set; }
    public int TimeMS { get; set; }
}

/// <summary>The monster has another target, or none.</summary>
public sealed class Message_TargetChanged() : Message(Type.TargetChanged)
{
    public UnitRef TargetUnit { get; set; } = UnitRef.Null;
}

/// <summary>The server sends the monster home.</summary>
public sealed class Message_EscapePoint() : Message(Type.EscapePoint)
{
    public Vector3 EscapePoint { get; set; }
    public int TimeMS { get; set; }
}

/// <summary>The server moves the monster in a fight.</summary>
public sealed class Message_EngagePosition() : Message(Type.EngagePosition)
{
    public Vector3 EngagePosition { get; set; }
    public int TimeMS { get; set; }
}

/// <summary>The server starts one of the monster's skills.</summary>
public sealed class Message_EngageAttackStart() : Message(Type.EngageSkillStart)
{
    public _ID_Skill SkillID { get; set; }
    public Vector3 Position { get; set; }
    public Vector3 Direction { get; set; }
}

/// <summary>A boss is to cast this skill next.</summary>
public sealed class Message_ReserveSkill() : Message(Type.ReserveSkill)
{
    public _ID_Skill SkillID { get; set; }

    /// <summary>It interrupts the running attack.</summary>
    public bool ForceExecute { get; set; }
}

/// <summary>A boss is to forget the skill reserved for it.</summary>
public sealed class Message_ClearReserveSkill() : Message(Type.ClearReserveSkill);

/// <summary>The server has moved a boss to another phase.</summary>
public sealed class Message_Phase() : Message(Type.Phase)
{
    public int Phase { get; set; }
}
