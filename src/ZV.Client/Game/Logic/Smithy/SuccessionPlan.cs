/*
 * Works out the result and the price of handing levels from one item to another. Everything is
 * derived from the two items and the two choices on each read, so the figures follow later changes
 * to the items. The enchant level passes on at a rate, while the higher extra level is kept whole.
 */
namespace ZV;

/// <summary>What a succession would give the heir and cost, with the stones that the player chose.</summary>
public sealed record SuccessionPlan(Item Giver, Item Heir, bool UsesStone, bool KeepsStats)
{
    private const int FullRate = 100;

    public static int StoneID =>
        Design.GetData_ContentsCostInfo((int)_ID_ContentsCostInfo.CostSuccessionStone)?.CostParam ?? 0;

    public int Rate => UsesStone ? FullRate : BaseRate;

    /// <summary>The level that the giver hands over.</summary>
    public int PassedLevel => Share(Rate, Giver.EnchantLV);

    /// <summary>
    /// Without the stone the heir's own level is overwritten, even by a lower one: a giver at 10
    /// and a rate of 70 leave an heir of 8 at 7. With the stone the higher level stays.
    /// </summary>
    public int AfterLevel => UsesStone ? Math.Max(PassedLevel, Heir.EnchantLV) : PassedLevel;

    public int PlusLevel => Math.Max(Giver.ExtraLevel, Heir.ExtraLevel);

    /// <summary>Such a succession always takes stones.</summary>
    public bool PassesPlus => Giver.ExtraLevel > Heir.ExtraLevel;

    public bool IsPointless => Heir.EnchantLV >= AfterLevel && !PassesPlus;

    public int Gold =>
        (PricedLevel > 0 ? EnchantSteps.CostOf(PricedLevel, Heir.Data.Grade).SuccessionGold : 0)
        + (PlusStep?.Succession_Gold_Plus ?? 0)
        + (KeepsStats && MayKeepStats ? StatRule?.Cost_Gold ?? 0 : 0);

    public int Stones =>
        (PricedLevel > 0 ? EnchantSteps.CostOf(Giver.EnchantLV, Heir.Data.Grade).SuccessionStones : 0)
        + (PlusStep?.Succession_Stone_Plus ?? 0);

    public int StatStoneID => StatRule?.MaterialItem01 ?? 0;

    public int StatStones => MayKeepStats ? StatRule?.MaterialItem01_Value ?? 0 : 0;

    /// <summary>
    /// Equal grades give the basic rate; each grade that the heir stands above the giver adds the
    /// penalty constant once.
    /// </summary>
    private int BaseRate =>
        SharedConstants.SUCCESSION_BASIC_RATE
        + (Heir.Data.Grade - Giver.Data.Grade) * SharedConstants.SUCCESSION_GRADE_PENALTY_RATE;

    /// <summary>
    /// Uses the base rate even when a stone is chosen. It is 0 when only the extra level gains, so
    /// the enchant part costs nothing then.
    /// </summary>
    private int PricedLevel => PassesPlus && Heir.EnchantLV >= AfterLevel ? 0 : Share(BaseRate, Giver.EnchantLV);

    private bool MayKeepStats => Heir.Data.Grade == Giver.Data.Grade && Heir.Rank is ESG_Plus or ESG_Celestial_Plus;

    private Data_PlusEnchantInfo? PlusStep => PassesPlus ? EnchantSteps.PlusStepTo(Heir, Giver.ExtraLevel) : null;

    private Data_ItemRandOptionSuccession? StatRule =>
        Design
            .GetAllData_ItemRandOptionSuccession()
            .Values.FirstOrDefault(row =>
                row.ItemMiddleCategory == Giver.Data.MiddleCategory
                && (Giver.Data.Grade < ItemHelper.ImmortalGrade || row.ItemGrade == Giver.Data.Grade)
            );

    /// <summary>
    /// Halves round away from zero: 65 percent of level 10 is 6.5 and gives 7, where the default
    /// rounding would give 6.
    /// </summary>
    private static int Share(int rate, int level) =>
        (int)MathF.Round(rate * level * Constants.DIVIDE_VALUE_HUNDRED, MidpointRounding.AwayFromZero);
}
