using Shared;

namespace ZV;

/// <summary>
/// The rules of items: stats, battle power, wearing, growth and presentation. The server has the last word on all of
/// them.
/// </summary>
public static partial class ItemHelper
{
    /// <summary>The grade from which equipment takes growth attributes and dragon blood.</summary>
    public const int MythicGrade = 6;

    /// <summary>The player reads it as Transcendent. Its dragon blood is the immortal one.</summary>
    public const int ImmortalGrade = 7;
    public const int CelestialGrade = 8;

    public const int PotionSlot = 0;
    public const int MagicStoneSlot = 1;

    /// <summary>The first of the two quick slots for scrolls.</summary>
    public const int ScrollSlot = 2;

    public static bool IsUnique(int subGrade) =>
        (EquipmentSubGrade)subGrade is ESG_Unique or ESG_Trans_Unique or ESG_Celestial_Unique;

    public static Item? ReplaceSharedItem(ItemData record) => Holdings.Bag.ReplaceItem(record);

    public static int GetIndexOfItemQuickslot(ItemMiddleCategory category) =>
        category switch
        {
            IC_Middle_Potion or IC_Middle_OutLawPotion => PotionSlot,
            IC_Middle_PowerStone => MagicStoneSlot,
            IC_Middle_Scroll or IC_Middle_FireCracker or IC_Middle_TeleportScroll => ScrollSlot,
            _ => -1,
        };

    public static bool IsEnableEquip(int itemID, _ID_Hero heroID) => IsEnableEquip(itemID, (int)heroID);

    public static bool IsEnableEquip(int itemID, int heroID) =>
        Design.GetData_Item(itemID) switch
        {
            null => false,
            { Main: IC_Main_UseItem } => true,
            { Middle: IC_Middle_Accessory } row when !IsHeroClass(row.EquipHero) => true,
            var row => row.EquipHero == heroID,
        };

    public static int GetDeltaAmount(CurrencyType type, int amount) =>
        Enum.IsDefined(type) ? amount - Holdings.Of(type) : 0;

    /// <summary>Takes as many indices out of the source as one request may carry.</summary>
    public static void DevideItemListForRequest(List<long> source, out List<long> batch, out List<long> remainder)
    {
        batch = [.. source.Take(Constants.MAX_REQUEST_ITEM_COUNT)];
        source.RemoveRange(0, batch.Count);
        remainder = [.. source];
    }

    /// <summary>What the shop gives for it.</summary>
    public static int SaleValueOf(Data_Item? row, int count = 1) => (row?.SellGoldPrice ?? 0) * count;

    public static bool IsHeroClass(int heroID) => Logic.HeroClass.IDs.Contains((_ID_Hero)heroID);
}
