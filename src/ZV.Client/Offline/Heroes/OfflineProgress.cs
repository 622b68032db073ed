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
    List<ItemContainer.RelicTimeSlot> RelicSlots,
    List<Collection> Collections
)
{
    /// <summary>When each borrowed item goes back.</summary>
    private Dictionary<long, DateTime> Loans { get; init; } = [];

    public static OfflineProgress Of(Account account, OfflineProgress? earlier) =>
        new(
            account.CurrentHeroData,
            Enum.GetValues<CurrencyType>()
                .Distinct()
                .Where(type =>
                    account.getCurrency(type) != 0 && !OfflineAccount.AccountJournal.WarehouseSizes.ContainsKey(type)
                )
                .ToDictionary(type => type, account.getCurrency),
            RecordsOf(account.ItemContainer),
            account.WareHouseContainer.Prepared
                ? RecordsOf(account.WareHouseContainer).FindAll(item => !AccountJournal.Stores(item))
                : earlier?.Warehouse,
            [.. account.RideContainer.RideInfos.Select(ride => ride.rideData).OfType<RideData>()],
            [.. account.FairyContainer.FairyInfos.Select(fairy => fairy.DBData).OfType<FairyData>()],
            WingsOf(account),
            [.. account.CostumeContainer.GetHaveCostumeList().Values],
            [.. account.PassiveCardList],
            [.. account.CurrentHeroSpellPatternData],
            CopyOf(account.TalismanContainer),
            [.. account.ItemContainer.JewelleryBoxSlotDatas],
            account.ItemContainer.JewelleryBoxEquipCount,
            [.. account.ItemContainer.relicRegisterSlots],
            [.. account.CollectionContainer.GetDBCollectionList()]
        )
        {
            Loans = account
                .ItemContainer.GetAllItems(item => item.IsPeriod())
                .ToDictionary(item => item.Idx, item => item.GetPeriodEndTime()),
        };

    public List<ItemData> ListBag()
    {
        foreach (var item in Bag)
        {
            if (Loans.TryGetValue(item.ItemIdx, out var end))
                item.RemainTime = Clock.SecondsUntil(end, Time.LocalNow);
        }
        return [.. Bag];
    }

    public List<TimeSlotData> ListRelicSlots() =>
        RelicSlots.ConvertAll(slot => new TimeSlotData
        {
            SlotIdx = (byte)(slot.SlotIdx + 1),
            ItemZParamID = slot.ItemZParamID,
            RemainTime = Clock.SecondsUntil(slot.NextTime, Time.LocalNow),
        });

    public static List<Shared.WingData> WingsOf(Account account) =>
        [
            .. account
                .WingContainer.GetAllWingDataList()
                .Where(wing => wing.HasItem)
                .Select(wing => wing.GetSharedWingData()),
        ];

    public static List<ItemData> RecordsOf(ItemContainer container) =>
        container.haveAllItemList.ConvertAll(item => item.DBData);

    private static TalismanContainer CopyOf(TalismanContainer talismans)
    {
        TalismanContainer copy = new() { EquipSize = talismans.EquipSize, InvenSize = talismans.InvenSize };
        copy.Input_Data([.. talismans.GetEquipList()], [.. talismans.GetInvenList()]);
        return copy;
    }
}
