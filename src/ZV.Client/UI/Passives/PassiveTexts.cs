using Shared;

namespace ZV.UI;

/// <summary>What the passive board says about passives and their bonus lines.</summary>
internal static class PassiveTexts
{
    public static Data_PassiveBonusGroup? BonusOf(List<PassiveData> passives) =>
        Logic.PassiveSkill.GetBonusEffect(passives.ConvertAll(passive => passive.ID));

    public static Data_PassiveBonusGroup? Group(int group) =>
        Design.GetAllData_PassiveBonusGroup().Values.FirstOrDefault(row => row.Group == group);

    public static string Skill(int skillID) => $"{Names.Skill(skillID)}\n{Names.SkillDescription(skillID)}";

    /// <summary>A passive that has no level yet shows its first.</summary>
    public static (string Name, string Value) Effect(Data_Passive row, int level, int addLevel)
    {
        long levels = Math.Max(Math.Min(level, row.MaxLevelup), 1) + addLevel;
        return ((_ID_StatInfo)row.StatType).Texts(levels * row.StatValue);
    }
}
