/*
 * Splits skill effects into two stages: calculate returns a list of results, and apply takes one
 * result at a time. A caller therefore runs calculate first and loops over its list. The skill id
 * is needed only by apply.
 */
namespace ZV;

public static class SkillEffectProcessor
{
    public static List<SkillEffectResult> calculate(
        int level,
        UnitRef caster,
        List<UnitRef> apply_target_list,
        Skill.EffectZParamData effect_data,
        List<float> effect_params,
        int event_input_value,
        float probability,
        float damage_deviation,
        int is_normal_attack,
        int is_skill_attack,
        bool is_buff_effect,
        bool is_close,
        bool is_evade_impossible,
        int stack,
        DamageCalcData skillCalcData
    ) => NotBuilt.Value<List<SkillEffectResult>>();

    public static void apply(UnitRef caster, _ID_Skill skill_id, SkillEffectResult result) => NotBuilt.Call();
}
