using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>Which skills each class can learn, from which level and at what cost.</summary>
public static class SkillLearnData
{
    /// <summary>Null until the first <see cref="setup"/>.</summary>
    public static Dictionary<_ID_Hero, AllSkill> AllData { get; private set; } = null!;
    public static AllSkill? CurrentData { get; private set; }

    /// <param name="secondClassID">
    /// Above 0, the skills that this second class replaces are listed by their replacements.
    /// </param>
    public static void setup(int secondClassID, bool resetForce)
    {
        if (AllData is not null && !resetForce)
            return;

        AllData = [];
        foreach (var row in Design.GetAllData_SkillLearnData().Values)
        {
            if (Design.GetData_Skill(row.SkillID) is not { } skill)
                continue;

            var data = _newData(row);
            if (Logic.ChangeClass.ConvertToSecondSkillID(secondClassID, data.ID) is not 0 and var replacement)
                (data.ID, data.IsSecondClassSkill) = (replacement, true);

            var owner = (_ID_Hero)skill.OwnerHero;
            AllData.TryAdd(owner, new AllSkill());
            AllData[owner].AllSkills.Add(data);
        }
    }

    public static void selectCurrent(_ID_Hero hero_id) => CurrentData = AllData?.GetValueOrDefault(hero_id);

    private static SkillData _newData(Data_SkillLearnData row) =>
        new()
        {
            ID = (_ID_Skill)row.SkillID,
            LearnType = (SkillLearnType)row.Type,
            LearnLevel = row.LearnLevel,
            MaxLevelup = row.MaxLevelup,
            RequireChargeCount = row.RequireChargeCount,
            LevelupCostID = row.SkillCostID,
            BattlePowerCoefficient = row.BattlePowerCoefficient,
        };

    /// <summary>One learnable skill.</summary>
    public sealed class SkillData
    {
        public _ID_Skill ID { get; set; }
        public SkillLearnType LearnType { get; set; }
        public int LearnLevel { get; set; }
        public int MaxLevelup { get; set; }

        /// <summary>What a slotted secondary skill adds to the length of the gauge.</summary>
        public int RequireChargeCount { get; set; }
        public int LevelupCostID { get; set; }

        /// <summary>In ten-thousandths.</summary>
        public int BattlePowerCoefficient { get; set; }
        public bool IsSecondClassSkill { get; set; }
    }

    /// <summary>The learnable skills of one class. Every value is 0 for a skill that it lacks.</summary>
    public sealed class AllSkill
    {
        public List<SkillData> AllSkills { get; } = [];

        public SkillData? getData(_ID_Skill skill_id) => AllSkills.Find(data => data.ID == skill_id);

        public int getLearnSkillLevel(_ID_Skill skill_id) => getData(skill_id)?.LearnLevel ?? 0;

        public int getMaxLevelup(_ID_Skill skill_id) => getData(skill_id)?.MaxLevelup ?? 0;

        public int getMaxChargeCount(_ID_Skill skill_id) => getData(skill_id)?.RequireChargeCount ?? 0;

        public SkillLearnType getSkillType(_ID_Skill skill_id) => getData(skill_id)?.LearnType ?? 0;

        public int getBattlePowerCoefficient(_ID_Skill skill_id) => getData(skill_id)?.BattlePowerCoefficient ?? 0;
    }
}
