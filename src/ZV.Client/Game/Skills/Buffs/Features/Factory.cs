/*
 * Turns a feature type into a new object of the matching class, handing it the buff's data bundled
 * in an Origin.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.Buff.Feature;

/// <summary>Makes features. The kinds that only the server acts on give null.</summary>
public static class Factory
{
    public static Base? create(
        BuffFeature type,
        _ID_Buff owner_buff_id,
        float duration,
        UnitRef owner,
        UnitRef caster,
        Skill.Object.EffectProcessType effect_process_type
    )
    {
        // The duration is copied at creation, so a later change to the buff's remaining time
        // doesn't reach the feature.
        var origin = new Origin(type, owner_buff_id, duration, owner, caster, effect_process_type);
        // A new feature class needs its own arm here. Without one its type gives null, and
        // Buff.Base.attachFeature drops it silently.
        return type switch
        {
            BuffFeature.BF_MezImmune => new MezImmune(origin),
            BuffFeature.BF_DamageImmune => new DamageImmune(origin),
            BuffFeature.BF_ExcludedSearching => new ExcludedSearching(origin),
            BuffFeature.BF_Knockdown => new Knockdown(origin),
            BuffFeature.BF_Knockback => new Knockback(origin),
            BuffFeature.BF_KnockbackDown => new KnockbackDown(origin),
            BuffFeature.BF_Pull => new Pull(origin),
            BuffFeature.BF_Stun => new Stun(origin),
            BuffFeature.BF_Slience => new Slience(origin),
            BuffFeature.BF_Hold => new Hold(origin),
            BuffFeature.BF_Taunt => new Taunt(origin),
            BuffFeature.BF_Fear => new Fear(origin),
            _ => null,
        };
    }
}
