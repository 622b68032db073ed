/*
 * Maps a window's id to its prefab name: special arms cover the ids without a layout or with an
 * irregular name, and the rest follow one pattern.
 */
namespace ZV.UI;

/// <summary>Which layout each window is made from.</summary>
public static class WindowTemplates
{
    /// <summary>
    /// Guide has no arm of its own and gives UIPrefab_WinGuide. The enum member's name is part of
    /// the result, so renaming it changes which prefab is looked up.
    /// </summary>
    public static string? NameOf(WinID id) =>
        id switch
        {
            WinID.NONE or WinID.DevCheat or WinID.DevCheat_New or WinID.MAX => null,
            WinID.ItemGradeSelector => "UIPrefab_WinItemGradeSeletor",
            WinID.AutoProgressDailyQuest => "UIPrefab_AutoProgressDailyQuest",
            WinID.Wing => "UIPrefab_WinWingUI",
            WinID.Elite => "UIPrefab_WinEliteDungeon",
            WinID.Ride => "UIPrefab_WinRideUI",
            WinID.Fairy => "UIPrefab_WinFairyUI",
            WinID.PowerSave => "UIPrefab_WinPowerSaveMode",
            WinID.HeadBattleState => "UIPrefab_WinHeadBattle_State",
            WinID.Channel => "UIPrefab_WinChannelSelector",
            WinID.ClassChange => "UIPrefab_WinChangeHeroClass",
            WinID.Dev_Balance => "UIPrefab_WinDevBalance",
            WinID.Talisman => "UIPrefab_Talisman",
            _ => $"UIPrefab_Win{id}",
        };
}
