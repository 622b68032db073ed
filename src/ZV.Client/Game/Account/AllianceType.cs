namespace ZV;

/// <summary>The realm that a hero, a map or a reward belongs to.</summary>
public enum AllianceType
{
    None,
    Verere,
    Zivaradi,
    All,
}
