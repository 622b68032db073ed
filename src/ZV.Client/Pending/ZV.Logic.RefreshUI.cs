/*
 * Collects static entry points for refreshing UI, next to four delegate slots that are shared
 * process-wide. Each method hands straight over to NotBuilt and touches none of the slots here.
 * The slots start out null and are filled through their public setters.
 */
namespace ZV.Logic;

public static class RefreshUI
{
    /// <summary>
    /// Assigning with = replaces handlers set earlier, while += keeps them; invoke through ?.
    /// because the slot may be null.
    /// </summary>
    public static Action<UI.BadgeState>? MainMenuBadge { get; set; }

    public static Action<UI.BadgeState>? ContentsNaviBadge { get; set; }

    public static Action<bool>? SetBeyondExpButtonState { get; set; }

    public static Action? BattlePowerCallback { get; set; }

    public static void mainHeroHP() => NotBuilt.Call();

    public static void MainHeroBattlePower() => NotBuilt.Call();

    public static void fixedUpdate(float elapsed_time) => NotBuilt.Call();

    public static void QuickSlotIcon() => NotBuilt.Call();

    public static void RefreshBadge() => NotBuilt.Call();

    /// <summary>
    /// Callers must cope with a null label, and may pass null guildData.
    /// </summary>
    public static UI.UnitLabel? CreateUnitlabel(
        UnitRef unit,
        int titleZParamID,
        int allianceClassZParamID,
        Shared.GuildSimpleData? guildData
    ) => NotBuilt.Value<UI.UnitLabel?>();

    public static void prepare() => NotBuilt.Call();

    public static void CloseOtherHeroMenu() => NotBuilt.Call();

    public static void RefreshSkillChargeUI() => NotBuilt.Call();

    public static void mainHeroAssets() => NotBuilt.Call();

    public static void quickslotLockState() => NotBuilt.Call();

    public static void RefreshInvenHeroBaseStat() => NotBuilt.Call();
}
