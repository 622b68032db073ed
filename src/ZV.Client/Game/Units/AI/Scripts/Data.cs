namespace ZV.AI.Event;

/// <summary>A fixed setting of a boss script, read from an entry that starts with its kind.</summary>
public abstract class Data(Data.Type type)
{
    public enum Type
    {
        AttackDelay,
        Skill,
        EncircleType,
        Phase,
        Spawn,
        Leave,
    }

    public Type ThisType { get; } = type;
}

/// <summary>The pause between the boss's attacks, in seconds.</summary>
public sealed class Data_AttackDelay(List<string> entry) : Data(Type.AttackDelay)
{
    public float Time { get; set; } = ScriptText.ToReal(entry[1]);
}

/// <summary>A skill that the boss has in one phase.</summary>
public sealed class Data_Skill(List<string> entry) : Data(Type.Skill)
{
    public int Phase { get; set; } = ScriptText.ToInteger(entry[1]);
    public _ID_Skill ID { get; set; } = ScriptText.ToEnum<_ID_Skill>(entry.ElementAtOrDefault(2));
    public float Cooltime { get; set; } = ScriptText.ToReal(entry.ElementAtOrDefault(3));
    public int Probability { get; set; } = ScriptText.ToInteger(entry.ElementAtOrDefault(4));
}

/// <summary>The ring that the boss stands on.</summary>
public sealed class Data_EncircleType(List<string> entry) : Data(Type.EncircleType)
{
    public Property.EncircleType EncircleType { get; set; } = ScriptText.ToEnum<Property.EncircleType>(entry[1]);
}

/// <summary>The effect played between phases.</summary>
public sealed class Data_Phase : Data
{
    public Data_Phase(List<string> entry)
        : base(Type.Phase)
    {
        var custom = ScriptText.ToEnum<Keyword>(entry[1].Replace("_", ""), ignoreCase: true) == Keyword.Custom;
        PhaseType = custom ? PhaseEffect.Type.Custom : ScriptText.ToEnum<PhaseEffect.Type>(entry[1], ignoreCase: true);
        ClassName = custom ? $"PhaseEffect_{entry.ElementAtOrDefault(2)}" : nameof(PhaseEffect_Common);
        PhaseParameter = [.. entry.Skip(custom ? 3 : 2)];
    }

    public PhaseEffect.Type PhaseType { get; set; }
    public string ClassName { get; set; }
    public List<string> PhaseParameter { get; set; }
}

/// <summary>Where the boss's summoning skills bring which monsters.</summary>
public sealed class Data_Spawn(List<string> entry) : Data(Type.Spawn)
{
    public string SpawnAreaName { get; set; } = entry[1];
    public string MonsterTag { get; set; } = entry.ElementAtOrDefault(2) ?? "";
}

/// <summary>The skill with which the boss leaves.</summary>
public sealed class Data_Leave(List<string> entry) : Data(Type.Leave)
{
    public _ID_Skill ID { get; set; } = ScriptText.ToEnum<_ID_Skill>(entry[1]);
}
