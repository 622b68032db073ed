using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

/// <summary>
/// What one hit or one tick does, to whom, and how it looks. One instance serves all who name the row.
/// </summary>
public sealed class EffectZParamData
{
    /// <summary>Metres and degrees.</summary>
    public List<float> ApplyScopeParams = [];

    /// <summary>The first is a damage type or an id; the others are amounts and times.</summary>
    public List<float> EffectParams = [];

    /// <summary>What each level after the first adds.</summary>
    public List<float> EffectAddParams = [];
    public List<int> EffectParams_INT = [];
    public List<int> EffectAddParams_INT = [];

    /// <summary>By the skin type of the unit hit.</summary>
    public Dictionary<int, string> HitSfxList = [];

    public _ID_SkillEffect ID { get; set; }
    public SkillEffectApplyType ApplyType { get; set; }
    public SkillEffectApplyScope ApplyScope { get; set; }
    public int ApplyMaxCount { get; set; }
    public SkillEffectType EffectType { get; set; }
    public string HitFX { get; set; } = "";
    public FXPosType HitFXPosType { get; set; }
    public FXAttachType HitFXHasParent { get; set; }
    public float HitFXRandomMinAngle { get; set; }
    public float HitFXRandomMaxAngle { get; set; }

    /// <summary>A target that carries this buff takes extra damage.</summary>
    public _ID_Buff AmplifierBuffID { get; set; }
    public SkillDamageType AmplifierDamageType { get; set; }
    public float AmplifierValue { get; set; }

    /// <summary>A target that carries this buff also gets <see cref="AdditionBuff_ApplyID"/>.</summary>
    public _ID_Buff AdditionBuff_ConditionID { get; set; }
    public _ID_Buff AdditionBuff_ApplyID { get; set; }
    public _ID_SkillEffect NextEffectID { get; set; }
    public float NextEffectDelayTime { get; set; }

    /// <summary>The chance to reach each target, in percent; 0 is certain too. It comes from the skill's row.</summary>
    public float Probability { get; set; }

    public List<float> ParamsAt(int level) =>
        [.. EffectParams.Select((value, i) => value + EffectAddParams.ElementAtOrDefault(i) * (level - 1))];

    /// <summary>
    /// A parameter as stored, grown to a level. Ids must be read this way: a float cannot hold them all.
    /// </summary>
    public int StoredParamAt(int index, int level) =>
        EffectParams_INT.ElementAtOrDefault(index) + EffectAddParams_INT.ElementAtOrDefault(index) * (level - 1);

    internal string? SoundOn(Unit target) =>
        target switch
        {
            Monster monster => HitSfxList.GetValueOrDefault(monster.getMonsterData().SkinType),
            Hero => HitSfxList.GetValueOrDefault((int)SkinType.HERO_SKIN),
            _ => null,
        };

    internal static EffectZParamData From(Data_SkillEffect row)
    {
        List<int> values = [.. row.EffectParams];
        List<int> growth = [.. row.EffectAddParams];
        return new EffectZParamData
        {
            ID = (_ID_SkillEffect)row.ID,
            ApplyType = (SkillEffectApplyType)row.ApplyType,
            ApplyScope = (SkillEffectApplyScope)row.ApplyScope,
            ApplyScopeParams = [.. row.ApplyScopeParams.Select(DesignUnits.Unscaled)],
            ApplyMaxCount = row.ApplyMaxCount < 1 ? int.MaxValue : row.ApplyMaxCount,
            EffectType = (SkillEffectType)row.EffectType,
            EffectParams = Convert(values),
            EffectAddParams = Convert(growth),
            EffectParams_INT = values,
            EffectAddParams_INT = growth,
            HitFX = row.HitFX,
            HitFXPosType = (FXPosType)row.HitFXPosType,
            HitFXHasParent = (FXAttachType)row.HitFXHasParent,
            HitFXRandomMinAngle = row.HitFXRandomMinAngle.Unscaled(),
            HitFXRandomMaxAngle = row.HitFXRandomMaxAngle.Unscaled(),
            AmplifierBuffID = (_ID_Buff)row.AmplifierBuffID,
            AmplifierDamageType = (SkillDamageType)row.AmplifierDamageType,
            AmplifierValue = row.AmplifierValue.Unscaled(),
            AdditionBuff_ConditionID = (_ID_Buff)row.AdditionBuff_ConditionID,
            AdditionBuff_ApplyID = (_ID_Buff)row.AdditionBuff_ApplyID,
            NextEffectID = (_ID_SkillEffect)row.NextEffectID,
            NextEffectDelayTime = row.NextEffectDelayTime.Unscaled(),
            HitSfxList =
            {
                [(int)SkinType.LEATHER_SKIN] = row.HitSFX_LeatherSkin,
                [(int)SkinType.METAL_SKIN] = row.HitSFX_MetalSkin,
                [(int)SkinType.ROCK_SKIN] = row.HitSFX_RockSkin,
                [(int)SkinType.GAS_SKIN] = row.HitSFX_GasSkin,
                [(int)SkinType.HERO_SKIN] = row.HitSFX_Hero,
            },
        };

        static List<float> Convert(List<int> stored) => [stored[0], .. stored.Skip(1).Select(DesignUnits.Unscaled)];
    }
}
