using ZV.UI;
using static ZV.Logic.Jewellery;
using static ZV.UI.WigJewelleryEnchant.STAGE;

namespace ZV;

/// <summary>What a jewel enchant costs as it stands, which jewels it can take next, and why not the others.</summary>
/// <param name="Confirmed">The sure enchant, with fixed amounts and a fixed outcome.</param>
internal sealed record JewelEnchantRules(Item? Target, bool Confirmed, int Materials, int Corrections)
{
    private const int LastSafeLevel = 4;

    public WigJewelleryEnchant.STAGE Stage =>
        Target is null ? EMPTY
        : Materials == 0 ? TARGET_SET
        : Corrections == 0 ? ENCHANT_MATERIAL_SET
        : CORRECTION_MATERIAL_SET;

    public int Level => Target?.EnchantLV ?? 0;
    public Data_JewelleryConfirmedEnchant? Recipe => RecipeFor(Level);
    public int MaterialLimit => Confirmed ? Recipe?.JewelleryValue ?? 0 : GetMaxEnchantMaterialCount();
    public int CorrectionLimit => Confirmed ? Recipe?.AbradantValue ?? 0 : Materials;
    public bool IsFull => Materials >= MaterialLimit;
    public bool MayBreak => HasBigFailProb(Level);
    public bool IsPastCorrection => Level >= GetEnchantUncorrLv();

    public int LevelAfter =>
        Confirmed ? Recipe?.EnchantLv ?? Level
        : MayBreak ? Level + 1
        : Math.Min(Level + Math.Max(1, Materials), GetStartEnchantLvWithBigFailProb());

    public bool HasAllJewels =>
        Stage >= ENCHANT_MATERIAL_SET && (!Confirmed || (IsFull && !TakesCorrection && Recipe is not null));

    public bool IsReady => HasAllJewels && (!Confirmed || JewelPrices.ForSureEnchant(Recipe!).IsAffordable);

    private bool TakesCorrection => Corrections < CorrectionLimit;
    private bool TakesBroken => Recipe?.BreakJewelleryUse == 1;

    private int TargetCap =>
        Confirmed ? Constant(_ID_ShareConstant.JEWELLERY_CONFIRMED_ENCHANT_POSSIBLE_MAX_LEVEL) : GetMaxJewelEnchantLv();

    public static Data_JewelleryConfirmedEnchant? RecipeFor(int level) =>
        Design
            .GetAllData_JewelleryConfirmedEnchant()
            .Values.FirstOrDefault(row => row.TargetEnchantLvMin <= level && level <= row.TargetEnchantLvMax);

    /// <summary>Each safe attempt pays for a level of its own; the risky ones all pay for the same step.</summary>
    public int GoldFor(int attempts)
    {
        var (gold, level) = (0, Level);
        for (; attempts > 0 && !HasBigFailProb(level); attempts--)
            gold += JewelPrices.ForEnchantTo(++level).Money;
        var keepsSafePrice = Level == LastSafeLevel && level == LastSafeLevel + 1;
        return gold + attempts * JewelPrices.ForEnchantTo(keepsSafePrice ? level : level + 1).Money;
    }

    public bool Accepts(Item jewel)
    {
        if (Target is null)
            return IsRegular(jewel) && jewel.EnchantLV < TargetCap;
        if (IsRegular(jewel))
            return !jewel.IsLock
                && !IsFull
                && (jewel.SubCategory == Target.SubCategory || IsEnchantMaterial(Target, jewel));
        if (Stage == TARGET_SET)
            return false;

        var strongWreck = IsBroken(jewel) && jewel.EnchantLV >= Level;
        if (Confirmed)
            return IsFull && TakesCorrection && !jewel.IsLock && (Protects(jewel) || (strongWreck && TakesBroken));

        var correctable = MayBreak && !IsPastCorrection && TakesCorrection;
        return correctable && (Protects(jewel) || (strongWreck && !jewel.IsLock));
    }

    /// <summary>Tells the player why a dimmed jewel is no use. False when there is nothing to tell.</summary>
    public bool Refuse(Item jewel)
    {
        if (!Confirmed && Stage == CORRECTION_MATERIAL_SET && IsFailPrevent(jewel) && !Protects(jewel))
        {
            Prompts.Announce("@@레벨에 맞지않는 강화대실패용!!");
            return true;
        }
        if (RefusalOf(jewel) is not { } text)
            return false;

        Prompts.Tell(text, IsRegular(jewel) ? MaterialLimit : CorrectionLimit);
        return true;
    }

    /// <summary>The group that the jewel is sorted into behind the useful ones, from 0; -1 for none.</summary>
    public int GroupOf(Item jewel)
    {
        var (broken, prevent, usable) = (IsBroken(jewel), IsFailPrevent(jewel), Protects(jewel));
        var material = Target is not null && IsEnchantMaterial(Target, jewel);
        var rest = IsRegular(jewel) && !material;
        var (higher, lower) = (broken && jewel.EnchantLV > Level, broken && jewel.EnchantLV < Level);
        bool[] groups = Stage switch
        {
            EMPTY => [jewel.EnchantLV >= TargetCap, broken, prevent],
            TARGET_SET => [broken, prevent, !material],
            _ when Confirmed && !IsFull => [higher, prevent, lower, rest],
            _ when Confirmed => TakesBroken ? [usable, broken, !broken] : [usable, !broken, broken],
            _ when !MayBreak => [broken, prevent, rest],
            _ when IsFull => [lower, prevent && !usable, IsRegular(jewel)],
            ENCHANT_MATERIAL_SET => [higher, prevent && !usable, lower, rest],
            _ => [lower, higher, prevent && !usable, usable && !TakesCorrection, rest],
        };
        return Array.IndexOf(groups, true);
    }

    internal _ID_TextTable? RefusalOf(Item jewel)
    {
        if (Target is null)
            return TargetRefusal(jewel);
        if (IsRegular(jewel))
            return !IsEnchantMaterial(Target, jewel) ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_02
                : jewel.IsLock ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_06
                : IsFull ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_10
                : null;
        return Stage == TARGET_SET ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_08
            : Confirmed ? ConfirmedCorrectionRefusal(jewel)
            : CorrectionRefusal(jewel);
    }

    private static bool IsRegular(Item jewel) => !IsBroken(jewel) && !IsFailPrevent(jewel);

    private bool Protects(Item jewel) =>
        Confirmed ? IsConfirmedEnchantFailPreventUsable(jewel, Level) : IsFailPreventUsable(jewel, Level);

    private _ID_TextTable? TargetRefusal(Item jewel) =>
        !Confirmed && jewel.EnchantLV >= TargetCap ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_MAXLEVEL
        : IsBroken(jewel) ? T_MB_MESSAGE_JEWELLERY_RESULT_WARNING_DESC
        : jewel.EnchantLV >= TargetCap ? T_MB_MESSAGE_JEWELLERY_RESULT_WARNING_DESC_02
        : IsFailPrevent(jewel) ? T_WINDOW_JEWELLERY_ENCHANT_CANT_01
        : null;

    private _ID_TextTable? CorrectionRefusal(Item jewel) =>
        !MayBreak ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_03
        : IsPastCorrection ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_09
        : (IsBroken(jewel) ? jewel.EnchantLV < Level : !Protects(jewel)) ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_05
        : IsBroken(jewel) && jewel.IsLock ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_06
        : null;

    private _ID_TextTable ConfirmedCorrectionRefusal(Item jewel) =>
        IsBroken(jewel) && !TakesBroken ? T_MB_MESSAGE_BREAK_JEWELLERY_WARNING_DESC_01
        : IsFailPrevent(jewel) && !Protects(jewel) ? T_SYSTEM_MESSAGE_JEWELLERY_CONFIRMED_ENCHANT_ERROR
        : Stage == CORRECTION_MATERIAL_SET && !TakesCorrection ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_10
        : IsFailPrevent(jewel) || IsPastCorrection ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_08
        : T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_05;
}
