using System.Globalization;
using Shared;
using static ZParam3.ZParamData_Ziv.SkillDamageType;
using SkillDamageType = ZParam3.ZParamData_Ziv.SkillDamageType;

namespace ZV.Logic;

public static partial class Items
{
    private const int SkillTextArguments = 6;

    public static string GetItemSubGradeName(int subgrade) => GetItemSubGradeName((EquipmentSubGrade)subgrade);

    public static string GetItemSubGradeName(EquipmentSubGrade subgrade) =>
        ItemHelper.IsUnique((int)subgrade) ? T_COMMON_UNIQUE.Text()
        : subgrade is ESG_Plus or ESG_Celestial_Plus ? T_COMMON_PLUS.Text()
        : "";

    /// <summary>The skill's tooltip, filled with the chance, the cooldown and the rolled effect values.</summary>
    public static string GetSkillItemDesc(OptionSkillData optionSkillData, int grade)
    {
        if (Design.GetData_Skill(optionSkillData.ZParamID) is not { } skill)
        {
            Logger.error(
                "스킬옵션 설명 구성 에러 - Skill ZParamID : {0}는 스킬테이블에 없는 스킬이다.",
                optionSkillData.ZParamID
            );
            return "";
        }

        var parameters = new[] { skill.Effect_1_1, skill.Effect_1_2 }
            .Select(Design.GetData_SkillEffect)
            .OfType<Data_SkillEffect>()
            .SelectMany(effect => new[] { effect.EffectParam_1, effect.EffectParam_4 })
            .Where(parameter => parameter > 0)
            .ToList();
        if (parameters.Count != optionSkillData.EffectValues.Count)
        {
            Logger.error(
                "스킬옵션 설명 구성 에러 - OptionSkillData데이터를의 EffectValues를 UI표시용으로 변환 하려고 했는데 개수가 다르다. EffectValues : {0}개, effectTypeList : {1}개",
                optionSkillData.EffectValues.Count,
                parameters.Count
            );
            return "";
        }

        var arguments = new object?[SkillTextArguments];
        arguments[0] = ChanceText(optionSkillData);
        arguments[1] = (int)
            MathF.Round(
                (optionSkillData.elememtal != 0 ? optionSkillData.CoolTime : skill.Cooltime) * Constants.DIVIDE_VALUE
            );
        for (var i = 0; i < parameters.Count; i++)
            arguments[i + 2] = OneDecimal(_calcEffectValueForUI(parameters[i], optionSkillData.EffectValues[i], grade));
        return string.Format(TextInfo.Skill.DamageTooltipFormat.Of(skill.ID), arguments);
    }

    public static void GetImmortalDBAccDesc(
        OptionSkillData optionSkillData,
        int grade,
        out string prop,
        out string elemName,
        out string value
    )
    {
        ReadOnlySpan<_ID_TextTable> elements =
        [
            T_P_STAT_WATERATTACK,
            T_P_STAT_WINDATTACK,
            T_P_STAT_EARTHATTACK,
            T_P_STAT_FIREATTACK,
            T_P_STAT_POISONATTACK,
        ];
        elemName = "";
        if (optionSkillData.elememtal >= 1 && optionSkillData.elememtal <= elements.Length)
            elemName = elements[optionSkillData.elememtal - 1].Text();
        else
            Logger.error("불멸 용혈이 적용된 불멸 악세사리에 속성 값이 None!!");
        prop = ChanceText(optionSkillData);
        value = OneDecimal(
            _calcEffectValueForUI((int)SDT_AttackRatio, optionSkillData.EffectValues.FirstOrDefault(), grade)
        );
    }

    /// <summary>
    /// Immortal dragon blood shows the level of its option where other items show their enchant level.
    /// </summary>
    public static int GetImmortalDBEnchantLv(Item item) =>
        item.MiddleCategory switch
        {
            IC_Middle_Unique_Immortal_Wea => Design.GetData_ImmortalDragonBloodWeaOption(item.ZParamID)?.Lv ?? 0,
            IC_Middle_Unique_Immortal_Arm => Design.GetData_ImmortalDragonBloodArmOption(item.ZParamID)?.Lv ?? 0,
            IC_Middle_Unique_Immortal_Acc => Design.GetData_ImmortalDragonBloodAccOption(item.ZParamID)?.Lv ?? 0,
            _ => item.EnchantLV,
        };

    /// <summary>The parameter is a damage type, a buff or a stat; that decides the value's scale.</summary>
    internal static float _calcEffectValueForUI(int EffectParam, int effectValue, int grade)
    {
        if (Enum.IsDefined((SkillDamageType)EffectParam))
            return (SkillDamageType)EffectParam is SDT_AttackRatio or SDT_DestValueRatio or SDT_MaxHPRatio
                ? effectValue * Constants.DIVIDE_VALUE
                : effectValue;
        if (Design.GetData_Buff(EffectParam) is not null)
            return effectValue * Constants.DIVIDE_VALUE;
        if (Design.GetData_StatInfo(EffectParam)?.ViewType != (int)ZParamData_Ziv.StatViewType.SVT_Percent)
            return effectValue;

        var isElemental =
            (_ID_StatInfo)EffectParam
            is STAT_FireAttackRatio
                or STAT_WaterAttackRatio
                or STAT_EarthAttackRatio
                or STAT_WindAttackRatio
                or STAT_PoisonAttackRatio;
        return effectValue
            * (isElemental && grade > ItemHelper.MythicGrade ? Constants.DIVIDE_VALUE : Constants.DIVIDE_VALUE_HUNDRED);
    }

    private static string ChanceText(OptionSkillData option) =>
        OneDecimal(option.Prop * Constants.DIVIDE_VALUE_HUNDRED);

    private static string OneDecimal(float value) => value.ToString("F1", CultureInfo.InvariantCulture);
}
