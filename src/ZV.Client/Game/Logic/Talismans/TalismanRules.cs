using Shared;

namespace ZV;

/// <summary>What may be done with a talisman, what it gives, and what it sells for.</summary>
public static class TalismanRules
{
    public static int MaxEnchant => Constant(_ID_ShareConstant.TALISMAN_MAX_ENCHANT);

    extension(TalismanData talisman)
    {
        public bool IsOnBoard => Me.TalismanContainer.GetEquipList().Exists(other => other.ItemIdx == talisman.ItemIdx);

        /// <summary>Whether it may be used up, sold or dismantled.</summary>
        public bool IsSpare => !talisman.IsLock && !talisman.IsOnBoard;

        /// <summary>The player is asked twice before it is sold or dismantled.</summary>
        public bool IsPrecious => talisman.EnchantLevel > 0 || talisman.TalismanLvGroup > 1;

        public int SellPrice => ItemHelper.SaleValueOf(Design.GetData_Item(talisman.ZParamID));
    }

    /// <summary>The stat that an option raises.</summary>
    public static _ID_StatInfo StatOf(TalismanOptionData option) =>
        (_ID_StatInfo)(Design.GetData_TalismanStatEnchant(option.OptionIndex)?.StatID ?? option.ZParamID);
}
