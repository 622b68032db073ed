/*
 * Turns an item, currency or dungeon id into an open window. IsLinkedTarget asks whether the data
 * holds a link, and Execute follows it: items and currencies go through _shopLink to Shop.OpenAt,
 * dungeons through _dungeonLink. Both take loose parameters and rely on IdOf to accept exactly
 * one. Links that lead nowhere are mostly logged, not thrown.
 */
namespace ZV.Logic;

/// <summary>Leads from a missing item or currency to the shop that sells it, or to a dungeon's window.</summary>
public static class Shortcut
{
    /// <summary>Each takes one parameter: an item id, a <see cref="CurrencyType"/>, or a dungeon id.</summary>
    public enum TargetType
    {
        /// <summary>
        /// Goes through two tables: the item's row names a shortcut, whose parameters are the shop
        /// id and a tab id.
        /// </summary>
        Item,
        /// <summary>
        /// Uses the currency's own row, which gives the shop and a tab number that counts from 1.
        /// </summary>
        Currency,
        Dungeon,
    }

    /// <summary>
    /// True means that a first row was found, not that Execute will succeed: the shortcut's target,
    /// the shop's group and the dungeon's type are not checked here.
    /// </summary>
    public static bool IsLinkedTarget(TargetType type, params object[] parms)
    {
        // An undefined type is logged and then falls to the default case, so the answer is false.
        if (!Enum.IsDefined(type))
            Logger.error("구현되지 않은 타입이 등록되어 있는지 검사요청을 했다. Type : {0}", type);
        return IdOf(parms) is { } id
            && type switch
            {
                TargetType.Item => LinkOf(id) is not null,
                TargetType.Currency => SellerOf(id) is not null,
                TargetType.Dungeon => Design.GetData_DungeonInfo(id) is not null,
                _ => false,
            };
    }

    /// <summary>
    /// A currency without a seller, or an item without a link or target row, matches no branch, and
    /// nothing is opened or logged.
    /// </summary>
    public static void Execute(TargetType type, params object[] parms)
    {
        if (!Enum.IsDefined(type))
            Logger.error("구현되지 않는 타입의 숏컷이 실행됨. Type : {0}", type);
        else if (IdOf(parms) is not { } id)
            Logger.error("A shortcut to a {0} takes one parameter, not {1}.", type, parms.Length);
        else if (type == TargetType.Dungeon)
            _dungeonLink(id);
        else if (type == TargetType.Currency && SellerOf(id) is { } currency)
            _shopLink(currency.ShopBase, Math.Max(0, currency.TabNum - 1), checkTabID: false);
        else if (
            type == TargetType.Item
            && LinkOf(id) is { } link
            && Design.GetData_ShortcutInfo(link.ShortcutID) is { } target
        )
            _shopLink(target.Param_1, target.Param_2, checkTabID: true);
    }

    /// <summary>
    /// Any count but one gives null. Convert.ToInt32 accepts a boxed enum as well as a number, so a
    /// CurrencyType can be passed as it is; text that is no number throws.
    /// </summary>
    private static int? IdOf(object[] parms) => parms is [var only] ? Convert.ToInt32(only) : null;

    private static Data_ItemShortcutInfo? LinkOf(int itemID) =>
        Design.GetAllData_ItemShortcutInfo().Values.FirstOrDefault(row => row.TargetItemID == itemID);

    /// <summary>
    /// A ShopBase of 0 means that no shop sells the currency, so such a row is treated as missing.
    /// </summary>
    private static Data_CostTypeInfo? SellerOf(int currency) =>
        CurrencyContainer.GetCostTypeInfo((CurrencyType)currency) is { ShopBase: not 0 } row ? row : null;

    /// <param name="tabIndex">A tab's id with <paramref name="checkTabID"/>, else its position.</param>
    private static void _shopLink(int shopbaseID, int tabIndex, bool checkTabID)
    {
        // With tabs 201, 205 and 207, the id 205 becomes position 1, and an id that is not listed
        // becomes -1.
        var position = checkTabID ? Shop.TabsOf(shopbaseID).IndexOf(tabIndex) : tabIndex;
        // Tested before the position, because an unknown shop has no tabs and would otherwise be
        // reported as a missing tab.
        if (Design.GetData_ShopBase(shopbaseID) is null)
            Logger.error("상점 숏컷연결을 하려는데 ShopBaseID : {0}는 샵 데이터에 없다.", shopbaseID);
        else if (position < 0)
            Logger.error(
                "상점 숏컷연결을 하려는데 ShopBaseID : {0}에는 해당 하는 데이터에는 tabIndex : {1}가 포함되어 있지 않다.",
                shopbaseID,
                tabIndex
            );
        else if (!Shop.OpenAt(shopbaseID, position))
            Logger.error("상점 숏컷연결을 하려는데 ShopBaseID : {0}에 해당하는 ShopGroup을 찾을 수 없다.", shopbaseID);
    }

    private static void _dungeonLink(int dungeonID)
    {
        // The nullable cast keeps a missing dungeon row apart from a type that no shortcut
        // supports, so each gets its own message.
        switch ((DungeonType?)Design.GetData_DungeonInfo(dungeonID)?.Type)
        {
            case null:
                Logger.error(
                    "던전 숏컷의 에 등록된 파라미터에 해당하는 던전이 테이블에 없다. DungeonID : {0}",
                    dungeonID
                );
                break;
            case var type and (DungeonType.Story or DungeonType.Daily):
                // Does nothing when DungeonLink has no link for the type.
                DungeonLink.To(type.Value)?.Open(dungeonID);
                break;
            case var other:
                Logger.error("No shortcut opens dungeons of the type {0}.", other);
                break;
        }
    }
}
