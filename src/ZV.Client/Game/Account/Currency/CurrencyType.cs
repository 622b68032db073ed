/*
 * Gives each currency a single number that can serve as a dictionary key and that
 * CurrencyContainer can split back into its two parts.
 */
namespace ZV;

/// <summary>A kind of currency: the design cost type times 256 plus its sub kind.</summary>
public enum CurrencyType
{
    None = 0,
    Cash = 256,
    Dia = 513,
    Ruby = 514,
    Gold = 768,

    /// <summary>
    /// 4 * 256 + 1; the members below count on from here, so their order fixes their sub kinds, and
    /// a new one belongs at the end of its block.
    /// </summary>
    BloodWing = 1025,
    GoldTicket,
    ExpTicket,
    GolemTicket,
    ChallengeTicket,
    EliteTickets,
    RaidTicket,
    DeathMatchAITicket,
    DeathMatchPVPTicket,
    MeleeTicket,
    AllianceWarTicket,
    EventTicket,
    InfinityTicket,

    FriendPoint = 1281,
    GuildCoin,
    AllianceCoin,
    Ether,
    FieldBossCoin,
    OutLawPoint,

    FriendMember = 1537,
    InventorySize,
    WarehouseSize,
    JewelBoxSize,
    WarehouseJewelBoxSize,
    AccountWarehouseBoxSize,
    AccountJewelBoxSize,
    TalismanWarehouseSize,

    PassiveSkillPoint = 1793,
    FirstSkillPoint,
    SecondSkillPoint,

    Item = 2048,
    Ride = 2304,
    Wing = 2560,
    Costume = 2816,
    Fairy = 3072,
    Mileage = 3328,
}
