/*
 * Turns a growth attribute row into display text and judges whether one level is better than
 * another. EffectOf looks up the option behind the row and reduces its different kinds to one
 * Effect, which Description formats and Improves compares. Group, Progress and ColorOf read the
 * row alone.
 */
using static ZParam3.ZParamData_Ziv.EffectCategory;
using static ZParam3.ZParamData_Ziv.GrowthAttributeCategory;
using static ZParam3.ZParamData_Ziv.TendencyCategory;

namespace ZV.UI;

/// <summary>Words for a level of a growth attribute.</summary>
internal static class GrowthTexts
{
    /// <summary>The colour of an effect that is better low.</summary>
    private const string Drawback = "FA355F";

    private readonly record struct Effect(
        int Value,
        bool IsPercent,
        string Name = "",
        int Seconds = 0,
        int Cooldown = 0
    );

    public static string Group(Data_GrowthAttributeInfo row) =>
        TextInfo.GrowthAttributeInfo.GroupText.Of(row.Index).Tinted(Formats.Attribute);

    public static string Progress(Data_GrowthAttributeInfo row, string level, float percent) =>
        $"{TextInfo.GrowthAttributeInfo.Name.Of(row.Index)} Lv.{level} ({Formats.Percent(percent)})";

    public static string ColorOf(Data_GrowthAttributeInfo row) =>
        row.AttributeTendency == (int)TC_Negative ? Drawback : Formats.Gain;

    /// <summary>
    /// Positive rows improve when the value grows and negative ones when it shrinks: a negative
    /// effect going from 10 to 8 improves. Equal values and other tendencies give false.
    /// </summary>
    public static bool Improves(Data_GrowthAttributeInfo from, Data_GrowthAttributeInfo to) =>
        from.AttributeTendency switch
        {
            (int)TC_Positive => EffectOf(to).Value > EffectOf(from).Value,
            (int)TC_Negative => EffectOf(to).Value < EffectOf(from).Value,
            _ => false,
        };

    /// <summary>Null for a category that has no wording.</summary>
    public static string? Description(Data_GrowthAttributeInfo row, string? valueColor = null)
    {
        var effect = EffectOf(row);
        var value = effect.IsPercent
            ? $"{(float)effect.Value / Constants.DIVIDE_VALUE_HUNDRED_INT}%"
            : Formats.Grouped(effect.Value);
        if (valueColor is not null)
            value = value.Tinted(valueColor);
        // The order must match the placeholders of the localized text: for a conditional effect
        // {0} is the seconds, {1} the name, {2} the value and {3} the cooldown. With null, callers
        // keep the text their label already has.
        object[]? arguments = row.Category switch
        {
            (int)GAC_Conditional => [effect.Seconds, effect.Name, value, effect.Cooldown],
            (int)GAC_ATK_Stat or (int)GAC_Def_Stat => [effect.Name, value],
            (int)GAC_HeroSkill => [value],
            _ => null,
        };
        return arguments is null ? null : string.Format(TextInfo.GrowthAttributeInfo.Desc.Of(row.Index), arguments);
    }

    /// <summary>
    /// A missing option, or a failed lookup in a when clause, falls to the last case and gives
    /// value 0 with no name.
    /// </summary>
    private static Effect EffectOf(Data_GrowthAttributeInfo row)
    {
        var option = Design.GetData_GrowthAttributeOption(row.GrowthAttributeID);
        return option?.Effect_Growth_01 switch
        {
            (int)EC_HeroSkillIncrease => new(option.Effect_Growth_05, option.Effect_Growth_04 == 1),
            >= (int)EC_Conditional_HPPotion
            and <= (int)EC_Conditional_HP_UP_80Per
                when Design.GetData_Skill(option.Effect_Growth_03) is { } skill
                    && Design.GetData_SkillEffect(skill.Effect_1_1) is { } effect => new(
                effect.EffectParam_5 + (option.GrowthAttributeOption_Level - 1) * effect.EffectAddParam_5,
                Design.GetData_StatInfo(effect.EffectParam_4)?.ViewType == (int)ZParamData_Ziv.StatViewType.SVT_Percent,
                Names.Skill(skill.ID),
                effect.EffectParam_2 / (int)Constants.DIVIDE_VALUE_INT,
                skill.Cooltime / (int)Constants.DIVIDE_VALUE_INT
            ),
            (int)EC_StatChange when Design.GetData_ItemOption(option.Effect_Growth_03) is { } bonus => new(
                bonus.ValueMax,
                bonus.OptionType == (int)ZParamData_Ziv.OptionType.OT_Ratio,
                Names.Stat(bonus.AdaptStat)
            ),
            _ => new(0, false),
        };
    }
}
