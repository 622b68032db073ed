using Shared;

namespace ZV.Network;

/// <summary>What a hero owned when it left the world, handed back when it returns.</summary>
internal sealed record OfflineProgress(
    HeroData Hero,
    Dictionary<CurrencyType, int> Currencies,
    List<ItemData> Bag,
    List<ItemData>? Warehouse,
    List<RideData> Rides,
    List<FairyData> Fairies,
    List<Shared.WingData> Wings,
    List<CostumeData> Costumes,
    List<PassiveCard> PassiveCards,
    List<SpellPatternData> SpellPatterns,
    TalismanContainer Talismans,
    List<JewellerySlotData> JewelleryBox,
    int JewelleryBoxSize,
    List<TimeSlotData> RelicSlots,
    List<Collection> Collections
)
{
    public static OfflineProgress Of(Account account, OfflineProgress? earlier) =>
        new(
            account.CurrentHeroData,
            Enum.GetValues<CurrencyType>()
                .Distinct()
                .Where(type => account.getCurrency(type) != 0)
                .ToDictionary(type => type, account.getCurrency),
            RecordsOf(account.ItemContainer),
            account.WareHouseContainer.Prepared ? RecordsOf(account.WareHouseContainer) : earlier?.Warehouse,
            [.. account.RideContainer.RideInfos.Select(ride => ride.rideData).OfType<RideData>()],
            [.. account.FairyContainer.FairyInfos.Select(fairy => fairy.DBData).OfType<FairyData>()],
            WingsOf(account),
            [.. account.CostumeContainer.GetHaveCostumeList().Values],
            [.. account.PassiveCardList],
            [.. account.CurrentHeroSpellPatternData],
            CopyOf(account.TalismanContainer),
            [.. account.ItemContainer.JewelleryBoxSlotDatas],
            account.ItemContainer.JewelleryBoxEquipCount,
            account.ItemContainer.relicRegisterSlots.ConvertAll(RecordOf),
            [.. account.CollectionContainer.GetDBCollectionList()]
        );

    public static List<Shared.WingData> WingsOf(Account account) =>
        [
            .. account
                .WingContainer.GetAllWingDataList()
                .Where(wing => wing.HasItem)
                .Select(wing => wing.GetSharedWingData()),
        ];

    private static TalismanContainer CopyOf(TalismanContainer talismans)
    {
        TalismanContainer copy = new() { EquipSize = talismans.EquipSize, InvenSize = talismans.InvenSize };
        copy.Input_Data([.. talismans.GetEquipList()], [.. talismans.GetInvenList()]);
        return copy;
    }

    private static TimeSlotData RecordOf(ItemContainer.RelicTimeSlot slot) =>
        new()
        {
            SlotIdx = (byte)(slot.SlotIdx + 1),
            ItemZParamID = slot.ItemZParamID,
            RemainTime = (int)Math.Max(0, (slot.NextTime - Time.LocalNow).TotalSeconds),
        };

    private static List<ItemData> RecordsOf(ItemContainer container) =>
        container.haveAllItemList.ConvertAll(item => item.DBData);
}
