namespace ZV;

/// <summary>What each kind of work on equipment costs.</summary>
public static class SmithyPrices
{
    public static Price ForEnchant(Item item, int levels)
    {
        var steps = Enumerable
            .Range(item.EnchantLV, levels)
            .Select(level => EnchantSteps.CostOf(level, item.Data.Grade))
            .ToList();
        return new(
            steps.Sum(step => step.Gold),
            (ItemHelper.GetMatchEnchantStoneID(item), steps.Sum(step => step.Stones))
        );
    }

    public static Price ForLimitBreak(Item item, Data_ItemBreakInfo way)
    {
        var kind = (ItemMiddleCategory)way.CostItemMiddleCategory;
        var sub = ItemHelper.GetStoneSubByBreakLimit(item, kind);
        var stone = ItemHelper.FindMaterial(kind, sub);
        if (stone is null)
            Logger.error("강화석 데이터를 못참음 : {0}, {1}, {2}", kind, sub, item.Data.Grade);
        return new(way.CostGold, (stone?.ID ?? 0, way.CostItemAmount));
    }

    /// <summary>How many limit breakers one break takes.</summary>
    public static int BreakersFor(Data_ItemBreakInfo way) => way.BreakerAmount;

    /// <summary>Null for a grade that cannot be promoted.</summary>
    public static Price? ForPromotion(Item item)
    {
        var row = Design
            .GetAllData_ItemEnchantBase()
            .Values.FirstOrDefault(row =>
                row.Grade == item.Data.Grade && row.PromotionType == item.Data.ItemPromotionType
            );
        if (row is not ({ ProCostGradeStone: > 0 } or { ProCostGold: > 0 }))
            return null;

        var kind = (ItemMiddleCategory)row.GradeStone;
        var stone = ItemHelper.FindMaterial(kind, ItemHelper.GetStoneSubByPromotion(kind, item));
        if (stone is null)
            Logger.error("승급석 데이터를 찾을 수 없음");
        return new(row.ProCostGold, (stone?.ID ?? 0, row.ProCostGradeStone));
    }

    public static Price ForPlus(Item item, Data_PlusEnchantInfo step) =>
        new(
            step.Cost_Gold,
            (
                ItemHelper.GetMatchEnchantPlusScrollItemID((ItemMiddleCategory)step.Scroll_ItemMiddleCategory, item),
                step.Cost_NeedScroll
            ),
            (ItemHelper.GetMatchEnchantStone(item, (ItemMiddleCategory)step.ItemMiddleCategory), step.Cost_EnchantStone)
        );

    public static Price ForUniqueCraft(Data_UniqueEnchantBase row) =>
        new(row.UniqueCostGold, [.. row.UniqueCostItems.Zip(row.UniqueCostItemValues)]);

    /// <summary>Null for an item whose attributes cannot be fed.</summary>
    public static Price? ForFeeding(Item target)
    {
        var rows = Design.GetAllData_GrowthAttributeCost().Values;
        var levels = Math.Min(
            target.GrowthAttributeDataList.Sum(attribute => attribute.GrowthLevel),
            rows.Max(row => (int?)row.GrowthAttributeLV) ?? 0
        );
        var row = rows.FirstOrDefault(row =>
            row.ItemSubCategory == target.Data.SubCategory
            && row.GrowthAttributeLV == levels
            && row.Grade == target.Data.Grade
        );
        return row is null ? null : new(row.Cost_Gold, (row.MaterialItem01, row.MaterialItem01_Value));
    }

    /// <summary>How many of a growth material one feeding takes.</summary>
    public static int PortionFor(Item target) =>
        Design
            .GetAllData_EnchantMaterialInfo()
            .Values.FirstOrDefault(row => row.GrowthEquip == target.Data.SubCategory)
            ?.MaterialCategory02_Value
        ?? 1;

    public static Price ForReroll(Data_ItemRandOptionChange rule) =>
        Price.Of(rule.Cost_Gold, rule.MaterialItems.Zip(rule.MaterialItem_Values));

    /// <summary>
    /// The gold, the stones for the whole level, and those that keep the stats; 0 of what the plan leaves out.
    /// </summary>
    public static Price ForSuccession(SuccessionPlan plan) =>
        new(
            plan.Gold,
            (SuccessionPlan.StoneID, plan.UsesStone ? plan.Stones : 0),
            (plan.StatStoneID, plan.KeepsStats ? plan.StatStones : 0)
        );

    /// <summary>The price of exchanging the item for another of its kind; null when it cannot be exchanged.</summary>
    public static Price? ForExchange(Item item) =>
        ExchangeOf(item) is { } row ? new(row.Cost_Gold, [.. row.MaterialItems.Zip(row.MaterialItem_Values)]) : null;

    public static Data_ItemEquipmentExchange? ExchangeOf(Item item) =>
        Design
            .GetAllData_ItemEquipmentExchange()
            .Values.FirstOrDefault(row =>
                (row.ItemGrade, row.EquipmentSubGrade, row.ItemMiddleCategory, row.ItemSubCategory)
                == (item.Data.Grade, item.SubGrade, item.Data.MiddleCategory, item.Data.SubCategory)
            );

    public static Price ForSynthesis(Data_ImmortalDragonBloodSynthesis row) =>
        new(row.Cost_Amount, (row.Material_ZparamID, row.Material_Amount));

    /// <summary>What the dragon blood adds to the average.</summary>
    public static int SynthesisLevelOf(Item blood) =>
        blood.Data.Grade == ItemHelper.MythicGrade ? 1 : Logic.Items.GetImmortalDBEnchantLv(blood);

    /// <summary>How dragon bloods of that average level are melted into one.</summary>
    public static Data_ImmortalDragonBloodSynthesis? SynthesisAt(int averageLevel) =>
        Design.GetAllData_ImmortalDragonBloodSynthesis().Values.FirstOrDefault(row => row.AverageLv == averageLevel);
}
