using static ZParam3.ZParamData_Ziv.AchievementMission;
using SmithyTab = ZV.UI.WinItemWork.eTabCategory;

namespace ZV.UI;

/// <summary>Leads from a mission to the window where it is done.</summary>
internal static class MissionLinks
{
    /// <summary>For a place without a window: the button can be pressed, and nothing opens.</summary>
    private static readonly Action _stay = () => { };

    private static bool IsOnField => !InDungeon && MapRow?.Type == (int)DesignMapType.MT_Field;

    /// <summary>Null when the mission leads nowhere, or its place cannot be reached now.</summary>
    public static Action? For(AchievementInfo? mission) =>
        Design.GetData_Achievement(mission?.ZParamID ?? 0) is not { } row
            ? null
            : (AchievementMission)row.MissionType switch
            {
                AM_SkillLevelUpCount or AM_SKillPointClearCount => () =>
                    WorldScreen.Open(WinID.Skill, opened: Logic.ActiveSkill.OpenedSkillWindow),
                AM_ItemDecomposeCount or AM_Itemsell => () =>
                    WorldScreen.Open(WinID.Bag, opened: Logic.Items.OnOpenBagWindowTab),
                AM_EnchantCount => () => Logic.Items.OpenSmithy(SmithyTab.Enchant),
                AM_ItemPromotionCount => () => Logic.Items.OpenSmithy(SmithyTab.Promotion),
                AM_EnchantSuccessCount => () => Logic.Items.OpenSmithy(SmithyTab.Succession),
                AM_EnchantLBCount => () => Logic.Items.OpenSmithy(SmithyTab.BreakLimit),
                AM_RideEvolveCount => () => WorldScreen.Open(WinID.Ride),
                AM_PurchaseGoods => () => Logic.Shop.OpenRelayShop(),
                AM_DungeonClearCount when row.MissionParam1 >= 1 => ToDungeon(
                    Design.GetData_DungeonInfo(row.MissionParam1)
                ),
                AM_DungeonClearCount => ToKind((DungeonType)row.MissionParam3),
                AM_ModeEnd => ToMode((DesignMapType)row.MissionParam1),
                _ => null,
            };

    /// <summary>Why a mission leads nowhere: its dungeon is not open yet, or it can be done anywhere.</summary>
    public static _ID_TextTable RefusalOf(AchievementInfo? mission) =>
        (AchievementMission)(mission?.MissionType ?? 0) is AM_DungeonClearCount or AM_ModeEnd
            ? T_REFUSED_NO_WAY
            : T_REFUSED_DONE_ANYWHERE;

    private static Action? ToDungeon(Data_DungeonInfo? dungeon) =>
        (DungeonType)(dungeon?.Type ?? 0) switch
        {
            DungeonType.Story => Follow(DungeonLink.To(DungeonType.Story), dungeon!.ID),
            DungeonType.Elite => Follow(DungeonLink.To(DungeonType.Elite), dungeon!.PairMapID),
            DungeonType.Arena => When(ContentsType.TeamBattle, _stay),
            var type => ToKind(type),
        };

    private static Action? ToKind(DungeonType type) =>
        Follow(type == DungeonType.Arena ? DungeonLink.To(DesignMapType.MT_Arena) : DungeonLink.To(type));

    private static Action? ToMode(DesignMapType type) =>
        type switch
        {
            DesignMapType.MT_SingleDungeon => When(ContentsType.Story, _stay),
            DesignMapType.MT_EventEliteDungeon => Follow(
                DungeonLink.Event with
                {
                    Back = WinID.DungeonSelectAdventure,
                }
            ),
            _ => Follow(DungeonLink.To(type)),
        };

    private static Action? Follow(DungeonLink? link, int place = 0) =>
        link is null ? null : When(link.Contents, () => link.Open(place));

    private static Action? When(ContentsType contents, Action go) =>
        IsOnField && ContentsGate.InfoOf(contents) is { isServerOpen: true, isOpen: true } ? go : null;
}
