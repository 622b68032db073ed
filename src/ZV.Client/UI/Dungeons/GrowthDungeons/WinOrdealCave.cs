namespace ZV.UI;

/// <summary>The dungeons that pay in experience.</summary>
public sealed class WinOrdealCave()
    : GrowthDungeonWindow(
        WinID.OrdealCave,
        DungeonType.OrdealCave,
        ContentName.CN_OrdealCave,
        CurrencyType.ExpTicket,
        BadgeType.Dungeon_Cave
    );
