namespace ZV;

/// <summary>An AI has entered its active state.</summary>
public sealed class Message_AIActivated : Message
{
    public UnitRef Unit = UnitRef.Null;
}

/// <summary>A boss has been set up.</summary>
public sealed class Message_AISpawned : Message
{
    public UnitRef Unit = UnitRef.Null;
}

/// <summary>A named signal for boss scripts.</summary>
public sealed class Message_Callback : Message
{
    public string CallbackIdentifier = "";
}

/// <summary>A variable of a boss script was set.</summary>
public sealed class Message_ChangedVariable : Message
{
    public string Name = "";
    public string Value = "";
}

/// <summary>A buff has ended.</summary>
public sealed class Message_DeactivatedBuff : Message
{
    public UnitRef Unit = UnitRef.Null;
    public _ID_Buff BuffID;
}

/// <summary>An AI has finished a skill.</summary>
public sealed class Message_FinishedSkill : Message
{
    public _ID_Skill SkillID;
}

/// <summary>A skill has applied its effect.</summary>
public sealed class Message_HeroSkill_Hit : Message
{
    public _ID_Skill SkillID;
    public UnitRef Caster = UnitRef.Null;
}

/// <summary>A hero or a boss was hit.</summary>
public sealed class Message_Hit : Message
{
    public UnitRef Attacker = UnitRef.Null;
    public UnitRef Defender = UnitRef.Null;
    public int Damage;
}

/// <summary>A tagged monster has died.</summary>
public sealed class Message_MonsterKill : Message
{
    public string MonsterTag = "";
    public int TeamIndex;
}

/// <summary>A group of tagged monsters has been wiped out.</summary>
public sealed class Message_GroupMonsterClear : Message
{
    public string MonsterTag = "";
    public int GroupID;
}
