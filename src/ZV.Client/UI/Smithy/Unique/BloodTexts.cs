using Shared;

namespace ZV.UI;

/// <summary>Words for what dragon blood has given an item.</summary>
internal static class BloodTexts
{
    /// <summary>The skill's name, or that of the skill which the hero's second class has in its place.</summary>
    public static string SkillName(int skillID) => ReplacedName(skillID) ?? Names.Skill(skillID);

    /// <summary>The name of the skill that the hero's second class puts in this one's place.</summary>
    public static string? ReplacedName(int skillID) =>
        Logic.ChangeClass.ConvertToSecondSkillID(MyHeroData.SecondClassID, (_ID_Skill)skillID) is not 0 and var swap
            ? Names.Skill((int)swap)
            : null;

    /// <summary>The name of a skill that the hero knows better while it wears the item.</summary>
    public static string RaisedSkill(string name, int levels) =>
        $"{$"{name} {T_COMMON_LEVEL.Text()}".Tinted(Formats.Special)} {$"+{levels}".Tinted(Formats.Added)}";

    public static string OfArmor(Item item)
    {
        var stats = item.GetUniqueStatInfoList();
        (string Name, string Value) At(int index) => stats.ElementAtOrDefault(index)?.Texts() ?? ("", "");
        return T_COMMON_IMMORTAL_ARM_UNIQUE_RND_OPTION.Text(
            At(0).Name,
            At(0).Value,
            At(1).Name,
            At(1).Value,
            At(2).Value
        );
    }

    public static string OfAccessory(Item item, OptionSkillData option)
    {
        Logic.Items.GetImmortalDBAccDesc(option, item.Data.Grade, out var property, out var element, out var value);
        var skill = Design.GetData_Skill(option.ZParamID) is null ? "" : SkillName(option.ZParamID);
        return T_COMMON_IMMORTAL_ACC_UNIQUE_RND_SKILL_OPTION.Text(skill, property, element, value);
    }
}
