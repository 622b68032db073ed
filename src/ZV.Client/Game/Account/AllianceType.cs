namespace ZV;

/// <summary>
/// The realm that a hero, a map or a reward belongs to. docs/architecture.md has the realms' other names.
/// </summary>
public enum AllianceType
{
    None,
    Verere,
    Zivaradi,
    All,
}
