using ZParam3;

namespace ZV.UI;

/// <summary>Words for a level of a growth attribute.</summary>
internal static class GrowthTexts
{
    /// <summary>The crimson of a celestial item, of a material that lacks, and of an effect that is better low.</summary>
    public const string Crimson = "FA355F";

    /// <summary>The yellow of an attribute's or option's name.</summary>
    public const string Heading = "FFDB60";

    private const int Conditional = 1;
    private const int FirstSkillEffect = 2;
    private const int LastSkillEffect = 10;
    private const int StatChange = 11;
    private const int PercentOption = 2;
    private const int LowerIsBetter = 2;
    private const int HigherIsBetter = 1;

    private enum Column
    {
        GroupText,
        Name,
        Desc,
    }

    private enum Wording
    {
        Timed = 1,
        Attack,
        Defence,
        ValueOnly,
    }

    private readonly record struct Effect(
        int Value,
        bool IsPercent,
        string Name = "",
        int Seconds = 0,
        int Cooldown = 0
    );

    public static string Group(Data_GrowthAttributeInfo row) => TextOf(row, Column.GroupText).Tinted(Heading);

    public static string Progress(Data_GrowthAttributeInfo row, string level, float percent) =>
        $"{TextOf(row, Column.Name)} Lv.{level} ({percent:N2}%)";

    public static string ColorOf(Data_GrowthAttributeInfo row) =>
        row.AttributeTendency == LowerIsBetter ? Crimson : Formats.Good;

    public static bool Improves(Data_GrowthAttributeInfo from, Data_GrowthAttributeInfo to) =>
        from.AttributeTendency switch
        {
            HigherIsBetter => EffectOf(to).Value > EffectOf(from).Value,
            LowerIsBetter => EffectOf(to).Value < EffectOf(from).Value,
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
        object[]? arguments = (Wording)row.Category switch
        {
            Wording.Timed => [effect.Seconds, effect.Name, value, effect.Cooldown],
            Wording.Attack or Wording.Defence => [effect.Name, value],
            Wording.ValueOnly => [value],
            _ => null,
        };
        return arguments is null ? null : string.Format(TextOf(row, Column.Desc), arguments);
    }

    private static string TextOf(Data_GrowthAttributeInfo row, Column column) =>
        StringTable.GetString(TextInfo.GrowthAttributeInfo.Type, (int)column, row.Index);

    private static Effect EffectOf(Data_GrowthAttributeInfo row)
    {
        var option = Design.GetData_GrowthAttributeOption(row.GrowthAttributeID);
        return option?.Effect_Growth_01 switch
        {
            Conditional => new(option.Effect_Growth_05, option.Effect_Growth_04 == 1),
            >= FirstSkillEffect
            and <= LastSkillEffect
                when Design.GetData_Skill(option.Effect_Growth_03) is { } skill
                    && Design.GetData_SkillEffect(skill.Effect_1_1) is { } effect => new(
                effect.EffectParam_5 + (option.GrowthAttributeOption_Level - 1) * effect.EffectAddParam_5,
                Design.GetData_StatInfo(effect.EffectParam_4)?.ViewType == 1,
                Names.Skill(skill.ID),
                effect.EffectParam_2 / (int)Constants.DIVIDE_VALUE_INT,
                skill.Cooltime / (int)Constants.DIVIDE_VALUE_INT
            ),
            StatChange when Design.GetData_ItemOption(option.Effect_Growth_03) is { } bonus => new(
                bonus.ValueMax,
                bonus.OptionType == PercentOption,
                ZParam.GetStatName((_ID_StatInfo)bonus.AdaptStat)
            ),
            _ => new(0, false),
        };
    }
}
