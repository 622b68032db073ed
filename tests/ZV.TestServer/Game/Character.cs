using Shared;
using StorageType = ZParam3.ZParamData_Ziv.StorageType;

namespace ZV.TestServer;

/// <summary>A hero and what it owns.</summary>
public sealed record Character(HeroData Hero)
{
    private const int BagSlots = 100;

    public List<ItemData> Bag { get; } = [];
    public int Gold { get; set; }

    /// <summary>The main quest in hand, if there is one.</summary>
    public HeroQuestData? Quest { get; set; }

    /// <summary>Where it last stopped; zero is the map's starting point.</summary>
    public Vector3 Position
    {
        get => new(Hero.LastPosX, 0, Hero.LastPosZ);
        set => (Hero.LastPosX, Hero.LastPosZ) = (value.X, value.Z);
    }

    internal static CostData BagSize => Balance(CostType.CT_Storage, (int)StorageType.ST_InventorySize, BagSlots);

    internal CostData Purse => Balance(CostType.CT_Gold, 0, Gold);

    private static CostData Balance(CostType type, int kind, int amount) =>
        new()
        {
            CostSet = new()
            {
                Type = (byte)type,
                Param = kind,
                Amount = amount,
            },
        };
}
