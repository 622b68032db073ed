namespace ZV;

/// <summary>The kind of area that a hero stands in.</summary>
public enum AreaType
{
    Battle,
    Town,
    Safety,
    Raid,
}
