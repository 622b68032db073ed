/*
 * Combines a fairy's design grades with the player's record, DBData, to give its present grade and
 * level, stats, skills, prices and badges. Grade and level start at 1 in the record and become
 * list positions through GradeIndex and LevelIndex. Without a record both fall back to 0, so
 * stats, skills and prices can still be previewed from the first row. Upgrade prices treat the
 * levels of successive grades as one continuous run.
 */
using System.Diagnostics.CodeAnalysis;
using Shared;
using ZV.UI;

namespace ZV;

/// <summary>One guardian fairy: its grades, stats and skills, and what obtaining and raising it costs.</summary>
/// <remarks>
/// A level's row holds the price of reaching it, so a grade's first row prices obtaining or evolving.
/// </remarks>
public sealed class FairyInfo(Data_Fairy zparamData, List<FairyGradeInfo> gradeInfos)
{
    // Cool times are tied to these two objects, so they are refilled and never replaced.
    private FairySkillInfo? _firstSkill;
    private FairySkillInfo? _secondSkill;

    /// <summary>A copy for previews, with a record of its own.</summary>
    public FairyInfo(FairyInfo fairyInfo)
        : this(fairyInfo.ZParamData, fairyInfo.GradeInfos) => DBData = fairyInfo.DBData?.Copy();

    public FairyData? DBData { get; set; }
    public Data_Fairy ZParamData { get; } = zparamData;
    public List<FairyGradeInfo> GradeInfos { get; } = gradeInfos;
    /// <summary>
    /// The first occurrence is kept, so each stat carries the lowest grade that gives it and its
    /// value there.
    /// </summary>
    public List<FairyStatOpenInfo> StatOpenInfo { get; } =
    [.. gradeInfos.SelectMany(OpeningStatsOf).DistinctBy(stat => stat.statType)];

    /// <summary>
    /// Once this is true, the compiler lets the three named members be used without null checks.
    /// </summary>
    [MemberNotNullWhen(true, nameof(DBData), nameof(CurrentGradeInfo), nameof(CurrentLevelInfo))]
    public bool IsObtained => DBData is not null;

    public FairyGradeInfo? CurrentGradeInfo => IsObtained ? GradeInfos[GradeIndex] : null;
    public Data_FairyLevelInfo? CurrentLevelInfo => CurrentGradeInfo?.ZParamLevelDatas[LevelIndex];
    /// <summary>
    /// The top level of the present grade, not of the whole fairy; 0 if not owned.
    /// </summary>
    public int MaxLevel => CurrentGradeInfo?.ZParamLevelDatas.Count ?? 0;
    /// <summary>
    /// False when not owned, as a missing record equals no number. The same holds for IsMaxLevel.
    /// </summary>
    public bool IsMaxGrade => DBData?.grade == GradeInfos.Count;
    public bool IsMaxLevel => DBData?.EnchantLevel == MaxLevel;
    public string ModelPrefabName => IsMaxGrade ? ZParamData.FinalPrefabName : ZParamData.PrefabName;
    public string IconName => IsMaxGrade ? ZParamData.FinalIconName : ZParamData.IconName;

    /// <summary>
    /// Each read refills the same object from the present grade and energy. The ForLocal versions
    /// return it as last filled, and fill it only if it doesn't exist yet.
    /// </summary>
    public FairySkillInfo SkillInfo_00 => UpdateSkill(_firstSkill ??= new(), second: false);
    public FairySkillInfo SkillInfo_01 => UpdateSkill(_secondSkill ??= new(), second: true);
    public FairySkillInfo SkillInfo_00_ForLocal => _firstSkill ?? SkillInfo_00;
    public FairySkillInfo SkillInfo_01_ForLocal => _secondSkill ?? SkillInfo_01;

    public Price ObtainingPrice => CompanionPrices.ForFairy(GradeInfos[0].ZParamLevelDatas[0]);
    public int NeedObtainGoldCost => ObtainingPrice.Money;
    public int NeedFairyPartID => PartPrice.ItemID;
    public int NeedFairyPartCnt => PartPrice.Count;
    public bool IsObtainable => !IsObtained && ObtainingPrice.IsAffordable;
    /// <summary>
    /// At the top level of a grade the next row is the first of the following grade, so
    /// PriceOfNext(1) is the price of evolving.
    /// </summary>
    public bool IsEvolutionable => IsMaxLevel && !IsMaxGrade && PriceOfNext(1).IsAffordable;

    public bool IsActiveBadge => IsObtainable || IsEnchantable(1, checkLevel: true) || IsEvolutionable;
    public bool IsNewBadge => IsObtained && BadgeManager.Contain(BadgeType.Fairy, DBData.ZParamID);

    private int GradeIndex => DBData?.grade - 1 ?? 0;
    private int LevelIndex => DBData?.EnchantLevel - 1 ?? 0;
    /// <summary>
    /// An owned fairy at grade 2 has GradeIndex 1, so this reads position 2, the first row of grade
    /// 3. Fairies not owned or at the top grade use the first grade's row. With no materials, both
    /// values are 0.
    /// </summary>
    private (int ItemID, int Count) PartPrice =>
        CompanionPrices
            .ForFairy(GradeInfos[IsObtained && !IsMaxGrade ? GradeIndex + 1 : 0].ZParamLevelDatas[0])
            .Materials.FirstOrDefault();

    /// <summary>
    /// At the top level of a grade this is false, because the next step is evolving. From below it,
    /// a larger count may still run into later grades.
    /// </summary>
    public bool IsEnchantable(int count, bool checkLevel) =>
        IsObtained
        && !IsMaxLevel
        && (!checkLevel || Me.CurrentHeroTotalLevel >= Config.FairyBadgeLevel)
        && PriceOfNext(count).IsAffordable;

    /// <summary>
    /// At level 9 of a 10-level grade, a count of 3 covers level 10 and the next grade's first two
    /// rows. Near the very end fewer rows remain, and just those are summed.
    /// </summary>
    public Price PriceOfNext(int count) =>
        Price.Sum([.. NextUpgradeLevelInfos(count).Select(CompanionPrices.ForFairy)]);

    /// <summary>The next levels, running on into the following grades.</summary>
    public List<Data_FairyLevelInfo> NextUpgradeLevelInfos(int count) =>
        IsObtained
            ?
            [
                .. GradeInfos
                    .Skip(GradeIndex)
                    .SelectMany(grade => grade.ZParamLevelDatas)
                    .Skip(LevelIndex + 1)
                    .Take(count),
            ]
            : [];

    public Dictionary<_ID_StatInfo, int> CalcFairyStat() =>
        StatSums.Of(StatsOf(GradeInfos[GradeIndex].ZParamLevelDatas[LevelIndex]));

    private static IEnumerable<(int Stat, int Value)> StatsOf(Data_FairyLevelInfo row) =>
        row.BonusStatIDs.Zip(row.BonusStatValues);

    /// <summary>
    /// Reads the first level of the grade, and skips slots with stat 0 as empty.
    /// </summary>
    private static IEnumerable<FairyStatOpenInfo> OpeningStatsOf(FairyGradeInfo grade) =>
        StatsOf(grade.ZParamLevelDatas[0])
            .Where(slot => slot.Stat != 0)
            .Select(slot => new FairyStatOpenInfo((_ID_StatInfo)slot.Stat, slot.Value, grade.ZParamData.FairyGrade));

    private FairySkillInfo UpdateSkill(FairySkillInfo skill, bool second)
    {
        // Searches upwards from the present grade, so a skill not yet gained is shown as the first
        // later grade gives it. If no such grade exists, the object is returned unchanged.
        var row = GradeInfos
            .Skip(GradeIndex)
            .Select(grade => grade.ZParamData)
            .FirstOrDefault(row => (second ? row.SkillID_02 : row.SkillID_01) != 0);
        if (row is null)
            return skill;

        var bands = Design.GetAllData_FairyEnergyInfo().Values;
        // Takes the first band whose maximum reaches the energy, so the table must run from low to
        // high: with maxima 30, 60 and 100, energy 45 falls in the second. Energy above them all
        // uses the last band, and an empty table adds no bonus.
        var band =
            bands.FirstOrDefault(band => band.EnergyValueMax >= (DBData?.energy ?? 0))
            ?? bands.LastOrDefault()
            ?? new();
        skill.Grade = row.FairyGrade;
        (skill.SkillID, skill.Level, skill.UseEnergy, skill.SkillUseRate) = second
            ? (row.SkillID_02, row.SkillID_02_Lv, row.UseEnergy_02, row.SkillUseRate_02 + band.AddSkillUseRate_02)
            : (row.SkillID_01, row.SkillID_01_Lv, row.UseEnergy_01, row.SkillUseRate_01 + band.AddSkillUseRate_01);
        return skill;
    }
}
