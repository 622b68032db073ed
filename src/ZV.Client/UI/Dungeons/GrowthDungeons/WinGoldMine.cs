/*
 * Configures the growth dungeon window with the gold mine's rows, ticket and badges.
 */
namespace ZV.UI;

/// <summary>The dungeons that pay in gold.</summary>
public sealed class WinGoldMine()
    : GrowthDungeonWindow(
        ID,
        DungeonType.GoldMine,
        ContentName.CN_GoldMine,
        CurrencyType.GoldTicket,
        BadgeType.Dungeon_Gold
    ),
        IWindow
{
    public static WinID ID => WinID.GoldMine;

    /// <summary>
    /// Keeps the base ticket and adds the clear ticket.
    /// </summary>
    protected override Followed[] Follows => [.. base.Follows, _ID_Item.ClearTicket_GoldMine_Normal];
}
