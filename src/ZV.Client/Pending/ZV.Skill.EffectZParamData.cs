/*
 * Read-only view of a skill effect's id, parameter lists and probability, each fetched anew on
 * every read.
 */
namespace ZV.Skill;

public class EffectZParamData
{
    public _ID_SkillEffect ID => NotBuilt.Value<_ID_SkillEffect>();

    public List<float> EffectParams => NotBuilt.Value<List<float>>();

    public List<float> EffectAddParams => NotBuilt.Value<List<float>>();

    public float Probability => NotBuilt.Value<float>();
}
