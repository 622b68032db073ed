using System.Text.RegularExpressions;
using ZV.Content.Design;

namespace ZV.Content.Reach;

/// <summary>What the tables mean to a player's holdings, as far as the names of their columns do not say it.</summary>
internal static partial class SupplyRules
{
    /// <summary>The tables whose rows are things that a player can own.</summary>
    public static readonly string[] Goods = ["Item", "CostumeInfo", "RideInfo", "WingInfo", "Fairy"];

    /// <summary>Tables that only describe or show what they name.</summary>
    private static readonly HashSet<string> _descriptions =
    [
        "EventShop",
        "ItemExchangeGetInfo",
        "ItemGetContents",
        "ItemShortcutInfo",
        "SetItemInfo",
        "ShopTab",
    ];

    /// <summary>Tables whose gifts a lone player without a purse of real money never sees.</summary>
    private static readonly Dictionary<string, string> _outOfReach = new()
    {
        ["InAppPurchaseGoods"] = "costs real money",
        ["TermGoods"] = "costs real money",
        ["ChoiceRewardGroup"] = "comes with an advert",
        ["AllianceReward"] = "needs a realm of players",
        ["ChallengeTowerRankReward"] = "needs rivals",
        ["DeathMatchReward"] = "needs rivals",
        ["GuildAllianceBattleReward"] = "needs rivals",
        ["GuildWarReward"] = "needs rivals",
        ["MVPReward"] = "needs rivals",
        ["PowerRanking"] = "needs rivals",
        ["RVRMVPReward"] = "needs rivals",
        ["RVRReward"] = "needs rivals",
        ["Monster"] = "is dropped by the server, and by bosses, whom not everyone fells",
    };

    /// <summary>What the game's code hands out without a row that says so.</summary>
    public static readonly Dictionary<string, string> GivenByCode = new()
    {
        ["GPT_FriendPoint"] = "friends send them",
        ["GPT_OutLawPoint"] = "kills in the outlaw lands earn them",
        ["GPT_GuildCoin"] = "donations earn them",
        ["SPT_First"] = "each level brings some",
        ["SPT_Second"] = "each level of a second class brings some",
        ["SPT_Passive"] = "each level brings some",
    };

    /// <summary>What the game's code takes without a row that says so.</summary>
    public static readonly Dictionary<string, string> TakenByCode = new()
    {
        ["GPT_Ether"] = "feeds the wings",
        ["SPT_First"] = "raises skills",
        ["SPT_Second"] = "raises the skills of a second class",
        ["SPT_Passive"] = "raises passive skills",
        ["MTT_AllianceTicket"] = "admits to a realm battle",
        ["MTT_DMAITicket"] = "admits to a death match",
        ["MTT_DMPVPTicket"] = "admits to a death match",
        ["MTT_MeleeTicket"] = "admits to the arena",
    };

    /// <summary>Shops that a window of their own opens.</summary>
    public static readonly string[] ShopsWithAWindow = ["ShopBase_FieldBoss_01", "ShopBase_Normal_Guild_3"];

    [GeneratedRegex(
        "^Goods|Reward|ResultID$|^EvolutionRideID$|^Bonus_Costume$|^(Warrior|Assassin|Mage|Gunslinger)_ItemID"
            + @"|^(Attack|Defense|All)ItemID|^InitPotionID$|^Group\d$"
    )]
    private static partial Regex Gift { get; }

    [GeneratedRegex("Amount|Value|Min|Max|Image|Limit|Index")]
    private static partial Regex Quantity { get; }

    /// <summary>A currency goes by its sub-type, or by its type if it has none.</summary>
    public static string CurrencyOf(SourceRow row) =>
        row["SubType"] is var sub and not ("" or "0") ? sub : row["MainType"];

    public static bool IsDescription(string table) => _descriptions.Contains(table);

    public static bool IsOutOfReach(string table) => _outOfReach.ContainsKey(table);

    public static bool IsGift(string table, string column) =>
        table switch
        {
            "ItemExchangeETCInfo" or "PostInfo" => column == "ItemID",
            "RideElement" => column == "ElementID",
            _ => Gift.IsMatch(column) && !Quantity.IsMatch(column),
        };
}
