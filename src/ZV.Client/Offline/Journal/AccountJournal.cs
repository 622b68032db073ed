using Shared;

namespace ZV.Network;

/// <summary>What offline play remembers of the account, for all its heroes together.</summary>
internal sealed class AccountJournal(bool grown)
{
    /// <summary>What is stored for whichever hero fetches it.</summary>
    public List<ItemData> Warehouse { get; private set; } = [];

    /// <summary>The places of the warehouse, and of its jewel page.</summary>
    public Dictionary<CurrencyType, int> WarehouseSizes { get; } =
        new[] { CurrencyType.AccountWarehouseBoxSize, CurrencyType.AccountJewelBoxSize }.ToDictionary(
            size => size,
            size => CurrencyContainer.GetCostTypeInfo(size)?.Default ?? 0
        );

    public Mailbox Mail { get; } = new(toAccount: true, grown);

    public PurchaseLimits Purchases { get; } = new();

    /// <summary>The codes that have been redeemed.</summary>
    public HashSet<string> Coupons { get; } = [];

    /// <summary>The very record that the game shows while one of the heroes is played.</summary>
    public HollOfHerosData Awakening { get; } = new() { AwakenLevel = 1 };

    /// <summary>The experience that waits for heroes who were not played when they were given it.</summary>
    public Dictionary<long, int> HallOfHeroExp { get; } = [];

    /// <summary>One of the heroes has had the boost, or the gift in its place.</summary>
    public bool IsBoosted { get; set; }

    /// <summary>They are settled once the first hero has a name, which none of their members takes.</summary>
    public List<OfflineGuild> Guilds => field ??= OfflineGuild.Settled();

    /// <summary>The player's own lines for the chat, by their place.</summary>
    public Dictionary<int, string> ChatMacros { get; } = [];

    public static bool Stores(ItemData item) =>
        item.ItemState is ItemState.AcountWarehouse or ItemState.AcountJewelWarehouse;

    /// <summary>Notes what a hero leaves behind for the others.</summary>
    public void Keep(Account account)
    {
        foreach (var size in WarehouseSizes.Keys)
            WarehouseSizes[size] = account.getCurrency(size);
        if (account.WareHouseContainer.Prepared)
            Warehouse = OfflineProgress.RecordsOf(account.WareHouseContainer).FindAll(Stores);
    }

    /// <summary>Takes back the hero's applications to guilds.</summary>
    public void WithdrawFromGuilds(long heroIdx) =>
        Guilds.ForEach(guild => guild.Applicants.RemoveAll(hero => hero.HeroDisplayData.HIDX == heroIdx));
}
