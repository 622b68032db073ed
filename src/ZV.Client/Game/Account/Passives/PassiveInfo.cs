namespace ZV;

/// <summary>
/// A choice on the passive board; <see cref="Value"/> is a passive's id, or for a skill its bonus group.
/// </summary>
public sealed class PassiveInfo(PassiveType type, int value, int level, int addLevel)
{
    public PassiveType Type = type;
    public int Value = value;
    public int Level = level;
    public int AddLevel = addLevel;
}
