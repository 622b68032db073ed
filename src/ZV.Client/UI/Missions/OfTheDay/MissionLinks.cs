using static ZParam3.ZParamData_Ziv.AchievementMission;
using SmithyTab = ZV.UI.WinItemWork.eTabCategory;

namespace ZV.UI;

/// <summary>Leads from a mission to the window where it is done.</summary>
internal static class MissionLinks
{
    private const WinID Adventure = WinID.DungeonSelectAdventure;
    private const WinID Challenge = WinID.DungeonSelectChallenge;

    private static readonly Dictionary<DungeonType, Link> _dungeons = new()
    {
        [DungeonType.Story] = new(ContentsType.Story, WinID.Story, Adventure),
        [DungeonType.ChallengeTower] = new(ContentsType.ChallengeTower, WinID.ChallengeTower, Adventure),
        [DungeonType.GoldMine] = new(ContentsType.GoldMine, WinID.GoldMine, Adventure),
        [DungeonType.OrdealCave] = new(ContentsType.OrdealCave, WinID.OrdealCave, Adventure),
        [DungeonType.Daily] = new(ContentsType.DailyGolem, WinID.Daily, Adventure),
        [DungeonType.Elite] = new(ContentsType.Elite, WinID.Elite, Adventure),
        [DungeonType.Arena] = new(ContentsType.TeamBattle, WinID.Arena, Challenge),
    };

    private static readonly Dictionary<DesignMapType, Link> _modes = new()
    {
        [DesignMapType.MT_EliteDungeon] = new(ContentsType.Elite, WinID.Elite, Adventure),
        [DesignMapType.MT_DeathMatch] = new(ContentsType.MT_DeathMatch, WinID.Deathmatch, Challenge),
        [DesignMapType.MT_DeathMatchAI] = new(ContentsType.MT_DeathMatch, WinID.Deathmatch, Challenge),
        [DesignMapType.MT_SingleDungeon] = new(ContentsType.Story, WinID.NONE, WinID.NONE),
        [DesignMapType.MT_Occupy] = new(ContentsType.MT_RVROccupy, WinID.RVROccupyEntry, Challenge),
        [DesignMapType.MT_Arena] = new(ContentsType.TeamBattle, WinID.Arena, Challenge),
        [DesignMapType.MT_EventEliteDungeon] = new(ContentsType.EventDungeon, WinID.EventDungeon, Adventure),
    };

    private static bool IsOnField =>
        World.Instance.MapType != MapType.Dungeon
        && Design.GetData_Map(World.Instance.CurrentMapResourceID)?.Type == (int)DesignMapType.MT_Field;

    /// <summary>Null when the mission leads nowhere, or its place cannot be reached now.</summary>
    public static Action? For(AchievementInfo? mission) =>
        Design.GetData_Achievement(mission?.ZParamID ?? 0) is not { } row
            ? null
            : (ZParamData_Ziv.AchievementMission)row.MissionType switch
            {
                AM_SkillLevelUpCount or AM_SKillPointClearCount => () =>
                    WorldScreen.Open(WinID.Skill, opened: Logic.ActiveSkill.OpenedSkillWindow),
                AM_ItemDecomposeCount or AM_Itemsell => () =>
                    WorldScreen.Open(WinID.Bag, opened: Logic.Items.OnOpenBagWindowTab),
                AM_EnchantCount => () => OpenSmithy(SmithyTab.Enchant),
                AM_ItemPromotionCount => () => OpenSmithy(SmithyTab.Promotion),
                AM_EnchantSuccessCount => () => OpenSmithy(SmithyTab.Succession),
                AM_EnchantLBCount => () => OpenSmithy(SmithyTab.BreakLimit),
                AM_RideEvolveCount => () => WorldScreen.Open(WinID.Ride),
                AM_PurchaseGoods => () => Logic.Shop.OpenRelayShop(),
                AM_DungeonClearCount when row.MissionParam1 >= 1 => ToDungeon(
                    Design.GetData_DungeonInfo(row.MissionParam1)
                ),
                AM_DungeonClearCount => Follow(_dungeons.GetValueOrDefault((DungeonType)row.MissionParam3)),
                AM_ModeEnd => Follow(_modes.GetValueOrDefault((DesignMapType)row.MissionParam1)),
                _ => null,
            };

    /// <summary>Why a mission leads nowhere: its dungeon is not open yet, or it can be done anywhere.</summary>
    public static _ID_TextTable RefusalOf(AchievementInfo? mission) =>
        (ZParamData_Ziv.AchievementMission)(mission?.MissionType ?? 0) is AM_DungeonClearCount or AM_ModeEnd
            ? T_REFUSED_NO_WAY
            : T_REFUSED_DONE_ANYWHERE;

    private static void OpenSmithy(SmithyTab tab)
    {
        var smithy = WorldScreen.Window<WinItemWork>(WinID.ItemWork);
        smithy?._curr_tabCategory = tab;
        smithy?.Open();
    }

    private static Action? ToDungeon(Data_DungeonInfo? dungeon) =>
        (dungeon is null ? null : _dungeons.GetValueOrDefault((DungeonType)dungeon.Type)) switch
        {
            { Window: WinID.Story } link when ZParam.GetStoryDungeonListByDungeonInfoID(dungeon!.ID) is { } story =>
                Follow(link, [story.Index, dungeon.ID]),
            { Window: WinID.Elite } link => Follow(link, [dungeon!.PairMapID]),
            { Window: WinID.Arena } link => Follow(link with { Window = WinID.NONE }),
            var link => Follow(link),
        };

    private static Action? Follow(Link? link, object[]? target = null)
    {
        if (
            link is null
            || !IsOnField
            || ContentsGate.InfoOf(link.Contents) is not { isServerOpen: true, isOpen: true }
        )
            return null;

        return () =>
        {
            if (link.Window == WinID.ChallengeTower)
                Logic.ChallengeTower.OpenChallengeTowerWindow();
            else if (target is not null)
                Manager.Instance.GoToWindow(link.Window, link.Back, target);
            else if (link.Window != WinID.NONE)
                WorldScreen.Open(link.Window, link.Back);
        };
    }

    private sealed record Link(ContentsType Contents, WinID Window, WinID Back);
}
