using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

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

    public bool IsObtainable => !IsOwned && currPieceCount >= requirePieceCount;

    public bool IsEnchantable
    {
        get
        {
            if (costumeData is null || !isActive || isEnchantMax)
                return false;

            var steps = Me.CostumeContainer.DicEnchantInfo.GetValueOrDefault(zparamData.EnchantGroupID);
            if (steps?.ElementAtOrDefault(costumeData.EnchantLevel) is not { } step)
                return false;

            (int ItemID, int Count)[] needs =
            [
                (step.NeedItemID_1, step.NeedItemAmount_1),
                (step.NeedItemID_2, step.NeedItemAmount_2),
                (step.NeedItemID_3, step.NeedItemAmount_3),
            ];
            return Holdings.Gold >= step.NeedGold && Holdings.Covers(needs.TakeWhile(need => need.ItemID != 0));
        }
    }

    public bool IsNewBadge => IsOwned && BadgeManager.Contain(BadgeType.Costume, zparamData.ID);

    public bool IsAlwayBadge => IsObtainable || (Me.CurrentHeroTotalLevel >= Config.CostumeBadgeLevel && IsEnchantable);

    private bool IsOwned => costumeData is not null && isActive;
}
