/*
 * Turns a page's table row into a Price: the payment kind picks four columns, level and pins scale
 * them, and the same kind then picks the currency or item of the result. The mileage rule stands
 * apart and needs no page.
 */
using Shared;

namespace ZV;

/// <summary>What spell patterns cost.</summary>
internal static class SpellPatternPrices
{
    /// <summary>
    /// The division drops the remainder, so 39 diamonds earn 1 and 19 earn none.
    /// </summary>
    private const int DiamondsPerMileage = 20;

    /// <summary>For drawing the stones of a page anew, the pinned ones apart.</summary>
    public static Price ForSeal(Data_SpellPatternPage page, SpellPatternCost payment, int level, int pins)
    {
        var (start, perLevel, perPin, extra) = payment switch
        {
            SpellPatternCost.Dia => (page.Dia, page.Dia_Level, page.Dia_Fixed, page.Dia_Fixed_Add),
            SpellPatternCost.Gold => (page.Gold, page.Gold_Level, page.Gold_Fixed, page.Gold_Fixed_Add),
            SpellPatternCost.Ruby => (page.Ruby, page.Ruby_Level, page.Ruby_Fixed, page.Ruby_Fixed_Add),
            _ => (page.ItemAmount, page.Item_Level, page.Item_Fixed, page.Item_Fixed_Add),
        };
        var manyPins = pins >= Constant(_ID_ShareConstant.SPELLPATTERN_ADD_COST_FIXED_PIN_COUNT);
        // Level 1 adds nothing, and the extra is added once, however far the pins pass the
        // threshold. Below it, start 100, 10 per level, 5 per pin, level 3 and 2 pins give 100 +
        // 20 + 10 = 130.
        var amount = start + perLevel * (level - 1) + perPin * pins + (manyPins ? extra : 0);
        return payment switch
        {
            SpellPatternCost.Dia => new(CurrencyType.Dia, amount),
            SpellPatternCost.Gold => new(amount),
            SpellPatternCost.Ruby => new(CurrencyType.Ruby, amount),
            _ => new(0, (page.ItemID, amount)),
        };
    }

    /// <summary>The mileage that a price paid in diamonds earns.</summary>
    public static int MileageFor(CurrencyType currency, int price) =>
        currency == CurrencyType.Dia ? price / DiamondsPerMileage : 0;
}
