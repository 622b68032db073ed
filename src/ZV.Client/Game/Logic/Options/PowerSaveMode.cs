/*
 * Measures idle time, switches the game into a dim, low-frame-rate state and totals the hero's
 * gains until that state ends. fixedUpdate drives the timer and calls Start, which enters the mode
 * through InitPowerSaveMode and opens WinPowerSave. The gain methods then add to the Acquired
 * totals, ResetPowerSaveMode restores the display, and ShowAquiredList shows the totals and clears
 * them. Entering the mode clears them too, so they have to be shown before the next start.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// Stops drawing the world while nobody touches the screen, and totals what the hero gains meanwhile.
/// </summary>
public static class PowerSaveMode
{
    /// <summary>
    /// Serves both states: the wait for the start while the mode is off, and the wait for the next
    /// dimming while it is on.
    /// </summary>
    private static float _elapsedTime;
    private static bool isShowAcquired;

    public static bool isOnPowerSave { get; set; }

    /// <summary>Idle seconds before the mode starts by itself; with 0 it never does.</summary>
    public static float RequireTime { get; set; }
    public static DateTime StartedTime { get; private set; }
    public static List<ItemData> AcquiredList { get; private set; } = [];
    public static int AcquiredExp { get; private set; }
    public static long AcquireBeyondExp { get; private set; }
    public static int AcquiredGold { get; private set; }

    public static bool IsPowerSaveModeOn() => isOnPowerSave;

    public static bool IsShowAcquired() => isShowAcquired;

    public static void prepare()
    {
        InitRequireTime();
        isOnPowerSave = false;
        _ClearAcquiredList();
    }

    public static void InitRequireTime()
    {
        // The option's value is an index into the start times. An index out of range yields 0,
        // which turns the automatic start off; before ZParam is loaded, RequireTime keeps its
        // value.
        if (ZParam.IsLoaded)
            RequireTime = Config.PowerSaveModeStartTimes.ElementAtOrDefault(
                Options.GetOptionValue(GameOptionType.Option_Game_PowerSaveMode)
            );
        _elapsedTime = 0;
    }

    public static void fixedUpdate(float delta_time)
    {
        _elapsedTime += delta_time;
        if (!isOnPowerSave && RequireTime > 0 && _elapsedTime >= RequireTime)
        {
            // Start does nothing when the window is missing or already active. As the timer is
            // zeroed first, the next attempt then comes a full RequireTime later, not on the next
            // update.
            _elapsedTime = 0;
            Start();
        }
        else if (isOnPowerSave && _elapsedTime >= Config.PowerSaveModeStartTimes[1])
        {
            // Zeroing the timer makes this branch recur for as long as nobody touches the screen.
            // A touch may have brightened it, hence the dimming again.
            _elapsedTime = 0;
            if (!VeskarUtilPlugin.IsLightOff_)
                VeskarUtilPlugin.SetScreenValue(Config.PowerSaveBrightness);
            ResourceManager.Instance.Cleanup();
        }
    }

    public static void InitPowerSaveMode(Action? callBack)
    {
        VeskarUtilPlugin.SetScreenValue(Config.PowerSaveBrightness);
        Options.temporaryLimitFPS(Options.Framerate.Frame_15);
        (_elapsedTime, isOnPowerSave, StartedTime) = (0, true, Time.LocalNow);
        _ClearAcquiredList();
        callBack?.Invoke();
        // Comes after callBack, so the window that Start opens there is set up before rendering is
        // limited.
        Options.temporaryLimitRender(nameof(InitPowerSaveMode), true);
    }

    public static void ResetPowerSaveMode(Action? callBack)
    {
        if (Ui is { } hud)
        {
            hud.ShowUI();
            hud.DamageFlotter?.EnabledFlot = true;
            hud.UnitLabelManager?.ShowAll();
            hud.TouchEvent?.Show();
            hud.SimpleTargetManager?.Show();
        }
        VeskarUtilPlugin.RestoreScreenValue();
        Options.restoreLimitFPS();
        Options.temporaryLimitRender(nameof(ResetPowerSaveMode), false);
        (_elapsedTime, isOnPowerSave) = (0, false);
        // Only a stay of at least ShowAcquiredDelay seconds raises the flag. The |= keeps a flag
        // that is already up, which only _ClearAcquiredList lowers.
        isShowAcquired |= (Time.LocalNow - StartedTime).TotalSeconds >= Config.ShowAcquiredDelay;
        callBack?.Invoke();
    }

    /// <summary>A touch brightens the screen; only swiping the window away ends the mode.</summary>
    public static void ResetByTouchEvent()
    {
        _elapsedTime = 0;
        if (isOnPowerSave && VeskarUtilPlugin.IsLightOff_)
            VeskarUtilPlugin.RestoreScreenValue();
    }

    /// <summary>Call before the hero's record takes the new values.</summary>
    public static void UpdateExpAndLevel(ExpLevelData exp_level_data)
    {
        if (!isOnPowerSave || exp_level_data.ObjectIdx != Me.CurrentUnitIdx)
            return;

        var hero = MyHeroData;
        var isAtTop = Me.CurrentHeroTotalLevel >= Account.GetHeroMaxLevel();
        // Gains are differences between the incoming totals and the hero's record: 1200 on record
        // and 1500 incoming give 300. At the top level awaken experience is compared instead, and
        // beyond experience counts as 0.
        var gain = isAtTop
            ? (int)(exp_level_data.AwakenExp - Me.AwakenData.AwakenExp)
            : exp_level_data.HeroExp - hero.Exp;
        var beyondGain = isAtTop ? 0 : exp_level_data.BeyondExp - hero.BeyondExp;
        // Beyond the ordinary top level only the latter grows.
        if (gain < 1 && beyondGain < 1)
            return;

        AddGainExp(gain);
        AddGainBeyondExp(beyondGain);
    }

    /// <summary>Call before the items go into the bag.</summary>
    public static void AddAcquiredItem(List<ItemData> items)
    {
        foreach (var item in items)
        {
            var gain = item.GainOverBag();
            // Equipment gets an entry of its own each time, while other items are merged by
            // ZParamID. An item without a design row is treated as not being equipment.
            if (Design.GetData_Item(item.ZParamID) is { Main: IC_Main_Equipment } gear)
                AcquiredList.Add(item.AsGain(gear.MaxStack));
            else if (AcquiredList.Find(noted => noted.ZParamID == item.ZParamID) is { } same)
                same.ItemStack += gain;
            else
                AcquiredList.Add(item.AsGain(gain < 1 ? item.ItemStack : gain));
        }
    }

    /// <summary>
    /// Like the two methods below, adds whether or not the mode is on; UpdateExpAndLevel makes that
    /// check itself before it calls them.
    /// </summary>
    public static void AddGainGold(int gold) => AcquiredGold += gold;

    public static void AddGainExp(int exp) => AcquiredExp += exp;

    public static void AddGainBeyondExp(long beyond_exp) => AcquireBeyondExp += beyond_exp;

    public static void ShowAquiredList()
    {
        if (AcquiredList.Count == 0 && AcquiredExp == 0 && AcquireBeyondExp == 0 && AcquiredGold == 0)
            return;

        WorldScreen.DestroyPopup<PowerSaveAcquiredResult>();
        WorldScreen
            .CreatePopup<PowerSaveAcquiredResult>()
            ?.SetData(AcquiredList, AcquiredGold, AcquiredExp, AcquireBeyondExp);
        _ClearAcquiredList();
    }

    /// <summary>Not without the window, which is the only way out of the mode.</summary>
    public static void Start(Action? started = null)
    {
        if (WorldScreen.Window<WinPowerSave>() is not { } window || window.IsActive())
            return;

        InitPowerSaveMode(() =>
        {
            window.Init();
            window.Open(useEmptyEscape: true);
            started?.Invoke();
        });
    }

    /// <summary>
    /// Assigns a new list instead of emptying the old one, so the popup that ShowAquiredList has
    /// just handed the list to does not lose its entries.
    /// </summary>
    private static void _ClearAcquiredList() =>
        (AcquiredList, AcquiredExp, AcquiredGold, AcquireBeyondExp, isShowAcquired) = ([], 0, 0, 0, false);
}
