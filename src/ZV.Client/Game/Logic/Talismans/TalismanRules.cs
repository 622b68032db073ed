using Shared;

namespace ZV;

/// <summary>What may be done with a talisman, and what the shop gives for it.</summary>
public static class TalismanRules
{
    extension(TalismanData talisman)
    {
        public bool IsOnBoard => Me.TalismanContainer.GetEquipList().Exists(other => other.ItemIdx == talisman.ItemIdx);

        /// <summary>Whether it may be used up, sold or dismantled.</summary>
        public bool IsSpare => !talisman.IsLock && !talisman.IsOnBoard;

        /// <summary>The player is asked twice before it is sold or dismantled.</summary>
        public bool IsPrecious => talisman.EnchantLevel > 0 || talisman.TalismanLvGroup > 1;

        public int SellPrice => ItemHelper.SaleValueOf(Design.GetData_Item(talisman.ZParamID));
    }
}
