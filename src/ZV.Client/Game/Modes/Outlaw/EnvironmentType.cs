namespace ZV.GameMode;

/// <summary>The time of day in the outlaw field.</summary>
public enum EnvironmentType
{
    None,
    Afternoon,
    Night,
}
