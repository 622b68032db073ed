using Shared;
using ZV.UI;

namespace ZV;

/// <summary>One card of the costume window: a costume, owned or not, and the pieces gathered for it.</summary>
public sealed class CostumeCardItemData
{
    public required Data_CostumeInfo zparamData;
    public CostumeData? costumeData;
    public int currPieceCount;
    public int requirePieceCount;
    public bool isActive;
    public bool isEnchantMax;

    public CostumeType Type => (CostumeType)zparamData.Type;

    public bool IsObtainable => !IsOwned && zparamData.Hide != 1 && currPieceCount >= requirePieceCount;

    public bool IsEnchantable =>
        costumeData is not null
        && isActive
        && !isEnchantMax
        && costumeData.EnchantLevel < CompanionPrices.CostumeSteps(zparamData.EnchantGroupID).Count
        && PriceOfNext(1).IsAffordable;

    public bool IsNewBadge => IsOwned && BadgeManager.Contain(BadgeType.Costume, zparamData.ID);

    public bool IsAlwayBadge => IsObtainable || (Me.CurrentHeroTotalLevel >= Config.CostumeBadgeLevel && IsEnchantable);

    private bool IsOwned => costumeData is not null && isActive;

    /// <summary>The next levels'; for a costume that is not owned, the first is the making of it.</summary>
    public Price PriceOfNext(int levels) =>
        CompanionPrices.ForCostume(zparamData.EnchantGroupID, costumeData?.EnchantLevel ?? 0, levels);
}
