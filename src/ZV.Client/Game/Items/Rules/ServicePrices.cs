using Shared;

namespace ZV;

/// <summary>Prices of what is no thing to own: entries, journeys, revival, room in the bag, the guild's skills.</summary>
internal static class ServicePrices
{
    private const int FreeGuildDungeonEntries = 2;
    private const int RevivalDia = 5;

    /// <summary>Diamonds for standing up on the spot. The infinity tower asks more each time.</summary>
    public static int Revival =>
        InInfinityTower && Mode<GameMode.Dungeon_Single>() is { } tower
            ? Logic.Heroes._GetReviveCost(tower.DieCount_MainHero)
            : RevivalDia;

    /// <summary>From the common list, for one unit of the service. Null for what is not for sale.</summary>
    public static Price? Of(_ID_ContentsCostInfo service) =>
        Design.GetData_ContentsCostInfo(service) is { } row
            ? Price.In(row.CostType, row.CostParam, row.CostAmount)
            : null;

    /// <summary>For more room, which is sold in steps.</summary>
    public static Price ForSlots(_ID_ContentsCostInfo service, int slots) =>
        Of(service)!.Times(slots / Math.Max(1, Design.GetData_ContentsCostInfo(service)!.GoodsAmount));

    /// <summary>For steps of more room at a price each. A last step that fits only in part costs that part.</summary>
    public static int ForSteps(int price, int steps, int slotsPerStep, int room) =>
        Math.Min(steps * price, Math.Max(0, room) * price / Math.Max(1, slotsPerStep));

    /// <summary>The first agent goes for nothing; each that is out already adds to the next one's fee.</summary>
    public static Price ForAgent(int agentsOut) => (Of(_ID_ContentsCostInfo.CostAgentStart) ?? new(0)).Times(agentsOut);

    public static Price ForClassChange(Data_SecondClass row) => new(0, (row.CostItemID, row.CostItemAmount));

    /// <summary>For the experience that a death beyond the top level took.</summary>
    public static Price ForRestoring(Data_BeyondLevel row, RestoreBeyondExpCostType payment) =>
        payment switch
        {
            RestoreBeyondExpCostType.Gold => new(row.RestoreExp_DemandGold),
            RestoreBeyondExpCostType.Dia => new(CurrencyType.Dia, row.RestoreExp_DemandDia),
            _ => new(0, ((int)_ID_Item.Consume_Elixir, row.RestoreExp_DemandElixir)),
        };

    public static Price ForFlight(Data_CityFlightPathInfo route) =>
        Price.In(route.CostType, route.CostParam, route.CostValue);

    /// <summary>Null for a map that nobody is sent to.</summary>
    public static Price? ForTeleport(int mapID) =>
        Design.GetData_MapTeleportCost(mapID) is { } row ? Price.In(row.CostType, row.CostParam, row.Amount) : null;

    /// <summary>Tickets for one run of a dungeon.</summary>
    public static int EntryTickets(Data_DungeonInfo row) => row.EnterCostAmount;

    /// <summary>Vouchers for clearing a dungeon quickly, beside the tickets.</summary>
    public static Price ForQuickClear(Data_DungeonInfo row, int rounds) =>
        Price.Of(0, (row.QuickClearItemID, row.QuickClearItemAmount * rounds));

    /// <summary>For the day's entries into a dungeon once more.</summary>
    public static Price ForEntries(Data_DungeonInfo row) =>
        new(CurrencyType.Dia, row.StartCountReset * row.StartCountResetNeedDia);

    /// <summary>Guild power for a skill.</summary>
    public static int PowerFor(Data_GuildSkillInfo row) => row.CostGuildPower;

    /// <summary>Activity points for a level of a guild enchant.</summary>
    public static int PointsFor(Data_GuildActiveEnchant row) => row.CostPoint;

    /// <summary>Tribute for opening a guild dungeon.</summary>
    public static int TributeFor(Data_GuildDungeonInfo row) => row.TriButePoint;

    /// <summary>Tribute or diamonds for the next entry into the guild's dungeon. Null while it is free.</summary>
    public static (int Tribute, int Dia)? ForGuildDungeonEntry(int entries) =>
        entries >= FreeGuildDungeonEntries
        && (
            Design.GetData_GuildDungeonReEntry(entries)
            ?? Design.GetAllData_GuildDungeonReEntry().Values.LastOrDefault()
        )
            is { } row
            ? (row.TriButePointValue, row.DiaValue)
            : null;

    /// <summary>Gold or diamonds for a gift to the guild's tribute.</summary>
    public static int GiftFor(Data_TributePoint row) => row.Value;

    public static Price ForDonation(Data_GuildDonationInfo row) =>
        Price.In(row.DonationCostType, row.DonationCostParam, row.DonationCostAmount);

    /// <summary>Diamonds for summoning a guild's boss before its time.</summary>
    public static int ForGuildBoss(Data_GuildRaidReset? row) => row?.DiaPrice ?? 0;
}
