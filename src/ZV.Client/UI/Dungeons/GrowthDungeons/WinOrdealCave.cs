/*
 * Configures the growth dungeon window with the ordeal cave's rows, experience ticket and badges,
 * adding no behaviour.
 */
namespace ZV.UI;

/// <summary>The dungeons that pay in experience.</summary>
public sealed class WinOrdealCave()
    : GrowthDungeonWindow(
        ID,
        DungeonType.OrdealCave,
        ContentName.CN_OrdealCave,
        CurrencyType.ExpTicket,
        BadgeType.Dungeon_Cave
    ),
        IWindow
{
    public static WinID ID => WinID.OrdealCave;
}
