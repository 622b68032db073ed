/*
 * Formats stat names and amounts for display, and the texts of battle-power and rank bonuses.
 * Ordinary stats go through StatValue, which picks between a percentage and the plain digits its
 * caller prepared. Bonuses take another path: BonusAbilities reads two abilities from a design
 * row, and each ability's own view type decides its format. Percentages are stored in hundredths
 * on both paths and converted by Percent.
 */
using ZV.UI;
using StatViewType = ZParam3.ZParamData_Ziv.StatViewType;

namespace ZV;

public static partial class Utility
{
    // The kinds of bonus reward.
    private const int BattlePowerBonus = 0;
    private const int RankBonus = 1;

    public static void GetStatNameAndValueToString(
        _ID_StatInfo statType,
        long statValue,
        out string strName,
        out string strValue
    ) => (strName, strValue) = (Names.Stat(statType), StatValue(statType, statValue, Formats.Grouped(statValue)));

    /// <summary>A stat's name, and an amount of it as the player reads it.</summary>
    public static (string Name, string Value) Texts(this _ID_StatInfo stat, long amount)
    {
        GetStatNameAndValueToString(stat, amount, out var name, out var value);
        return (name, value);
    }

    /// <summary>As <see cref="GetStatNameAndValueToString"/>, but digits are not grouped.</summary>
    public static void GetStatNameAndValueToStringFormat(
        _ID_StatInfo statType,
        int statValue,
        out string strName,
        out string strValue
    ) => (strName, strValue) = (Names.Stat(statType), StatValue(statType, statValue, $"{statValue}"));

    public static string GetStatValueToString(_ID_StatInfo statType, int statValue) =>
        StatValue(statType, statValue, Formats.Grouped(statValue));

    /// <summary>
    /// Gives the battle power at which the reward is reached. Rank bonuses, the id 0 and ids
    /// without a row leave the name empty.
    /// </summary>
    public static void GetBonusStatAchivementNameAndValueToString(int statType, int zParamIdx, out string strName) =>
        strName =
            statType == BattlePowerBonus
            && zParamIdx != 0
            && Design.GetData_BattlePowerBonusReward(zParamIdx) is { } row
                ? T_BATTLEPOWER_REWARD_ACHIEVEMENT.Text(Formats.Grouped(row.MinValue))
                : "";

    /// <param name="statType">0 for a battle-power bonus, 1 for a rank bonus.</param>
    /// <param name="abilityIdx">1 or 2.</param>
    public static void GetBonusStatNameAndValueToString(
        int statType,
        int zParamIdx,
        int abilityIdx,
        out string strName,
        out string strValue
    )
    {
        // Both outputs are set first, so that the early return below leaves them empty.
        strName = strValue = "";
        // abilityIdx counts from 1 and the array from 0. An index of 0 or 3 falls outside it and
        // gives null, as does an empty array, so bad input ends here without an exception.
        if (zParamIdx == 0 || BonusAbilities(statType, zParamIdx).ElementAtOrDefault(abilityIdx - 1) is not { } ability)
            return;

        strName = ZParam.GetBonusStatName(ability.Type);
        // One decimal here, where StatValue shows two: a stored 1250 reads "12.5%".
        strValue = (StatViewType)ability.View switch
        {
            StatViewType.SVT_Percent => $"{Percent(ability.Value):F1}%",
            StatViewType.SVT_Normal => Formats.Grouped(ability.Value),
            _ => "",
        };
    }

    /// <summary>
    /// Brings the two tables into one shape so that the caller need not know which it reads. The
    /// order matters, since abilityIdx picks by position. An unknown kind or a missing row gives an
    /// empty array.
    /// </summary>
    private static BonusAbility[] BonusAbilities(int kind, int id) =>
        kind switch
        {
            BattlePowerBonus when Design.GetData_BattlePowerBonusReward(id) is { } row =>
            [
                new(row.BattlePowerAbility1, row.BattlePowerAbility1_Param, row.ViewType1),
                new(row.BattlePowerAbility2, row.BattlePowerAbility2_Param, row.ViewType2),
            ],
            RankBonus when Design.GetData_RankBonusReward(id) is { } row =>
            [
                new(row.BattlePowerAbility1, row.BattlePowerAbility1_Param, row.ViewType1),
                new(row.BattlePowerAbility2, row.BattlePowerAbility2_Param, row.ViewType2),
            ],
            _ => [],
        };

    /// <summary>
    /// The caller formats the plain text beforehand, which is how grouped and ungrouped digits
    /// share this method; a percent stat ignores it. A stored 1234 becomes "12.34%".
    /// </summary>
    private static string StatValue(_ID_StatInfo stat, long value, string plain)
    {
        if (stat is 0 or STAT_None)
            return "";

        return ZParam.IsPercentDisplayStat(stat) ? $"{Percent(value):F2}%" : plain;
    }

    /// <summary>
    /// Decimal division keeps the hundredths exact.
    /// </summary>
    private static decimal Percent(long hundredths) => hundredths / 100m;

    /// <summary>
    /// Being a class, it defaults to null, on which the out-of-range test in
    /// GetBonusStatNameAndValueToString relies.
    /// </summary>
    private sealed record BonusAbility(int Type, int Value, int View);
}
