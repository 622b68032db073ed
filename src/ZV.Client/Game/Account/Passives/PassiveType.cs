namespace ZV;

/// <summary>What a slot of the passive board grants.</summary>
public enum PassiveType
{
    Stat,
    Skill,
}
