/*
 * Numbers material effects, with None as the default 0.
 */
namespace ZV;

public enum eMaterialEffectType
{
    None,
    Hit,
    Dissolve,
}
