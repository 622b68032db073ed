/*
 * Answers what a source of materials is called, whether it can be entered, and how to open it, for
 * the list and its rows. CanEnter needs a hero, a passed portal check and, for a daily dungeon,
 * the right day: DayOfWeek + 1 makes Sunday 1 and Saturday 7. The two GoTo methods do the moving
 * and do not ask CanEnter, so callers check first.
 */
namespace ZV.UI;

/// <summary>The dungeons and shop tabs that materials come from, and the way to them.</summary>
internal static class MaterialSources
{
    private const int FallbackShopGroup = 1;

    // The day is that of universal time, unlike in the dungeons' window. That is meant.
    public static bool CanEnter(Data_DungeonInfo dungeon) =>
        ((DungeonType)dungeon.Type != DungeonType.Daily || dungeon.ContentsOpenParam == (int)Time.UtcNow.DayOfWeek + 1)
        && MyHero is { } hero
        && Me.DungeonManager.EnterableDungeonPortalCheck((_ID_DungeonInfo)dungeon.ID, hero.getLevel(), null);

    public static Data_DungeonInfo? Dungeon(int dungeonID)
    {
        var row = Design.GetData_DungeonInfo(dungeonID);
        if (row is null)
            Logger.error("Dungeon Info가 Null 입니다.");
        return row;
    }

    /// <summary>Some materials have a few words in place of a list. Shows them, if this is one.</summary>
    public static bool TryExplain(List<MaterialGetNode> nodes, Action? closed = null)
    {
        // Only the first node is looked at, and an empty list gives false. On true the notice has
        // been asked for, and the caller should not open a list as well.
        if (nodes is not [{ GetContentsType: (int)ZParamData_Ziv.GetContentsType.GCT_Nothing } first, ..])
            return false;

        Prompts
            .Notice(T_WINDOW_RIDE_ELEMENT_OBTAIN_TITLE, StringTable.GetString(first.Desc))
            ?.SetCallbackCloseFinished(closed);
        return true;
    }

    public static string ShopName(int tabIndex)
    {
        var shop = Logic.Shop.ShopOfTab(tabIndex) is { } row ? Names.Shop(row.ID) : "";
        // If the tab has no row, the shop's name alone is returned, which is empty when no shop is
        // found either.
        if (Design.GetData_ShopTab(tabIndex) is not null)
            return $"{shop} - {Names.ShopTab(tabIndex)}";

        Logger.error("상점 탭 데이터를 얻어올 수 없습니다. shop_tab_index : {0}", tabIndex);
        return shop;
    }

    public static void GoToShop(int tabIndex)
    {
        // A tab without a place ends here quietly. Otherwise the first OpenAt runs as part of the
        // condition, and only its refusal leads on to the second try with the fallback group.
        if (Logic.Shop.PlaceOfTab(tabIndex) is not var (shop, place) || Logic.Shop.OpenAt(shop, place))
            return;

        Logger.error("ShopGroupIndex 값을 알아낼 수 없음. 일단 1로 설정, ShopBasdID : {0}", shop);
        Logic.Shop.OpenAt(shop, place, FallbackShopGroup);
    }

    public static void GoToDungeon(Data_DungeonInfo dungeon)
    {
        var type = (DungeonType)dungeon.Type;
        if (type == DungeonType.Story && ZParam.GetStoryDungeonListByDungeonInfoID(dungeon.ID) is null)
            Logger.error("유효한 Story Dungeon List ID를 찾지 못했습니다.");
        if (type == DungeonType.Elite && dungeon.PairMapID == 0)
            Logger.error("유효한 정예 던전의 PairMapID를 찾지 못했습니다.");

        // What the link opens with depends on the type: the paired map for elite dungeons, 0 for
        // the gold mine and the ordeal cave, and the dungeon's own id for the rest. A type without
        // a link opens nothing.
        DungeonLink
            .To(type)
            ?.Open(
                type switch
                {
                    DungeonType.Elite => dungeon.PairMapID,
                    DungeonType.GoldMine or DungeonType.OrdealCave => 0,
                    _ => dungeon.ID,
                }
            );
    }
}
