namespace ZV;

/// <summary>What a unit's materials are playing.</summary>
public enum eMaterialEffectType
{
    None,
    Hit,
    Dissolve,
    Statue,
}
