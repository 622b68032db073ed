/*
 * Stores currency amounts and translates between CurrencyType and the pair of cost type and sub
 * kind used by costs and design rows. SetCurrency is the one way an amount gets in; it overwrites
 * the old value and passes a real change on to analytics. The static methods need no stored
 * amounts: they do arithmetic on the enum's numbers, or follow a fixed map to the design row that
 * holds a currency's limit and recharge type. That arithmetic holds only while the enum keeps its
 * layout.
 */
using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>The amount of every currency, as the server last reported it.</summary>
public sealed class CurrencyContainer
{
    /// <summary>
    /// Must agree with the spacing of the values in CurrencyType, since both conversions depend on
    /// it.
    /// </summary>
    private const int SubKinds = 256;
    private const int GoldAssetID = 101;

    /// <summary>
    /// A currency without an entry has no design row, so it is reported as neither full nor
    /// recharged. Item and Ride are such cases.
    /// </summary>
    private static readonly Dictionary<CurrencyType, _ID_CostTypeInfo> _rows = new()
    {
        [CurrencyType.Cash] = _ID_CostTypeInfo.CTI_Cash,
        [CurrencyType.Dia] = _ID_CostTypeInfo.CTI_Dia,
        [CurrencyType.Ruby] = _ID_CostTypeInfo.CTI_Ruby,
        [CurrencyType.Gold] = _ID_CostTypeInfo.CTI_Gold,
        [CurrencyType.BloodWing] = _ID_CostTypeInfo.CTI_BloodWings,
        [CurrencyType.GoldTicket] = _ID_CostTypeInfo.CTI_GoldTicket,
        [CurrencyType.ExpTicket] = _ID_CostTypeInfo.CTI_ExpTicket,
        [CurrencyType.GolemTicket] = _ID_CostTypeInfo.CTI_GolemTicket,
        [CurrencyType.ChallengeTicket] = _ID_CostTypeInfo.CTI_ChallengeTicket,
        [CurrencyType.EliteTickets] = _ID_CostTypeInfo.CTI_EliteTicket,
        [CurrencyType.RaidTicket] = _ID_CostTypeInfo.CTI_RaidTicket,
        [CurrencyType.DeathMatchAITicket] = _ID_CostTypeInfo.CTI_DMAITicket,
        [CurrencyType.DeathMatchPVPTicket] = _ID_CostTypeInfo.CTI_DMPVPTicket,
        [CurrencyType.MeleeTicket] = _ID_CostTypeInfo.CTI_MeleeTicket,
        [CurrencyType.AllianceWarTicket] = _ID_CostTypeInfo.CTI_AllianceTicket,
        [CurrencyType.EventTicket] = _ID_CostTypeInfo.CTI_EventTicket,
        [CurrencyType.InfinityTicket] = _ID_CostTypeInfo.CTI_InfinityTicket,
        [CurrencyType.FriendPoint] = _ID_CostTypeInfo.CTI_FriendPoint,
        [CurrencyType.GuildCoin] = _ID_CostTypeInfo.CTI_GuildCoin,
        [CurrencyType.AllianceCoin] = _ID_CostTypeInfo.CTI_AllianceCoin,
        [CurrencyType.Ether] = _ID_CostTypeInfo.CTI_Ether,
        [CurrencyType.FieldBossCoin] = _ID_CostTypeInfo.CTI_FieldBossCoin,
        [CurrencyType.OutLawPoint] = _ID_CostTypeInfo.CTI_OutlawPoint,
        [CurrencyType.FriendMember] = _ID_CostTypeInfo.CTI_FriendMember,
        [CurrencyType.InventorySize] = _ID_CostTypeInfo.CTI_InventorySize,
        [CurrencyType.WarehouseSize] = _ID_CostTypeInfo.CTI_WarehouseSize,
        [CurrencyType.JewelBoxSize] = _ID_CostTypeInfo.CTI_JewelBoxSize,
        [CurrencyType.WarehouseJewelBoxSize] = _ID_CostTypeInfo.CTI_WarehouseJewelBoxSize,
        [CurrencyType.AccountWarehouseBoxSize] = _ID_CostTypeInfo.CTI_AccountWarehouseSize,
        [CurrencyType.AccountJewelBoxSize] = _ID_CostTypeInfo.CTI_AccountJewelBoxSize,
        [CurrencyType.PassiveSkillPoint] = _ID_CostTypeInfo.CTI_Passive,
        [CurrencyType.FirstSkillPoint] = _ID_CostTypeInfo.CTI_FirstSkill,
        [CurrencyType.SecondSkillPoint] = _ID_CostTypeInfo.CTI_SecondSkill,
        [CurrencyType.Mileage] = _ID_CostTypeInfo.CTI_Mileage,
    };

    private readonly Dictionary<CurrencyType, int> _currencyDictionary = [];

    /// <summary>
    /// True once any amount has been stored, even 0, and false again after Clear.
    /// </summary>
    public bool IsReady => _currencyDictionary.Count > 0;

    public int GetCurrency(CurrencyType type) => _currencyDictionary.GetValueOrDefault(type);

    /// <summary>Stores the new absolute amount, and reports the change to analytics where it is tracked.</summary>
    public void SetCurrency(CurrencyType type, int amount, _ID_XRL_Action_ID action_id, int item_id)
    {
        // Has to be read before the new amount is stored. A currency not reported yet counts as 0,
        // so its first non-zero amount is a change from 0.
        var before = GetCurrency(type);
        _currencyDictionary[type] = amount;

        var assetID = XRLLog.ConvertXRLAssetID(type);
        if (amount != before && _IsXRLLog(assetID, action_id))
            XRLLog.Asset(assetID, (int)action_id, item_id, AnalyticsNameOf(item_id), before, amount);
    }

    /// <summary>
    /// A row with IsLimitExcess set to 1 ignores Max. With Max 100, an amount of 100 is full
    /// normally, but not if the limit may be exceeded. Without a row the answer is false.
    /// </summary>
    public bool IsCurrencyFull(CurrencyType type) =>
        GetCostTypeInfo(type) is { } row && GetCurrency(type) >= (row.IsLimitExcess == 1 ? int.MaxValue : row.Max);

    public void Clear() => _currencyDictionary.Clear();

    public static CurrencyType ConvertToCurrencyType(CostSet cost) =>
        ConvertToCurrencyType((CostType)cost.Type, cost.Param);

    /// <summary>
    /// Main type 4 with sub kind 1 gives 4 * 256 + 1 = 1025, which is BloodWing. A pair that
    /// matches no member is logged and comes back as None instead of throwing.
    /// </summary>
    public static CurrencyType ConvertToCurrencyType(CostType costMainType, int costSubParameter)
    {
        // For these types the parameter may be an id of any size, which would spill into the
        // numbers of other types, so it is dropped: every item becomes Item.
        var sub = IsValidOnlyMainType(costMainType) ? 0 : costSubParameter;
        var type = (CurrencyType)((int)costMainType * SubKinds + sub);
        // The range test is needed besides IsDefined: main type 4 with sub kind 257 would come to
        // 1281 and pass as FriendPoint. IsDefined in turn rejects gaps such as 1024.
        if (sub is >= 0 and < SubKinds && Enum.IsDefined(type))
            return type;

        Logger.error(
            "CurrencyType 으로 변환 못함, MainType:{0} SubParam:{1},\nzparam 확인 또는 DB 확인",
            costMainType,
            sub
        );
        return CurrencyType.None;
    }

    /// <summary>
    /// Undoes the packing: 1025 / 256 is 4, with remainder 1. For types such as Item the sub kind
    /// is 0, as the enum does not carry the item's id.
    /// </summary>
    public static KeyValuePair<CostType, int> ConvertToCostType(CurrencyType currencyType) =>
        new((CostType)((int)currencyType / SubKinds), (int)currencyType % SubKinds);

    public static Data_CostTypeInfo? GetCostTypeInfo(CurrencyType currencyType) =>
        _rows.TryGetValue(currencyType, out var id) ? Design.GetData_CostTypeInfo((int)id) : null;

    /// <summary>
    /// A pair that cannot be converted is logged on the way and ends as null, because None has no
    /// row.
    /// </summary>
    public static Data_CostTypeInfo? GetCostTypeInfo(CostType costMainType, int costSubParameter) =>
        GetCostTypeInfo(ConvertToCurrencyType(costMainType, costSubParameter));

    /// <summary>Whether the currency fills up again over time.</summary>
    public static bool IsRecharged(CurrencyType currencyType) =>
        (CostChargedType?)GetCostTypeInfo(currencyType)?.ChargeType
            is CostChargedType.CCT_Reset
                or CostChargedType.CCT_Charge;

    /// <summary>
    /// Whether a cost's parameter is no sub kind, but unused or the id of an item, mount, wing, costume or fairy.
    /// </summary>
    public static bool IsValidOnlyMainType(CostType costMainType) =>
        costMainType
            is CostType.CT_Cash
                or CostType.CT_Gold
                or CostType.CT_Item
                or CostType.CT_Ride
                or CostType.CT_Wing
                or CostType.CT_Costume
                or CostType.CT_Fairy
                or CostType.CT_Mileage;

    /// <summary>
    /// Negative asset ids, gold, and changes from field drops or without an action are left out of
    /// analytics.
    /// </summary>
    private static bool _IsXRLLog(int asset_id, _ID_XRL_Action_ID action_id) =>
        asset_id is >= 0 and not GoldAssetID && action_id is not (XRL_ACTION_NONE or XRL_ACTION_FIELD_DROP);

    /// <summary>
    /// Shop goods are tried before items, so an id found in both tables takes the goods' Desc. Ids
    /// below 1 and unknown ids give "0".
    /// </summary>
    private static string AnalyticsNameOf(int itemID) =>
        itemID < 1 ? "0" : Design.GetData_ShopGoods(itemID)?.Desc ?? Design.GetData_Item(itemID)?.Name ?? "0";
}
