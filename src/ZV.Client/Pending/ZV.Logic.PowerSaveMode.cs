/*
 * Power save hooks that take in gained items, gold and experience, plus two public static fields.
 * None of the methods here touches those fields directly.
 */
namespace ZV.Logic;

public static class PowerSaveMode
{
    /// <summary>
    /// Starts at 0 and is writable from anywhere.
    /// </summary>
    public static float _requireTime;
    /// <summary>
    /// Starts false, and assigning it triggers nothing else.
    /// </summary>
    public static bool isOnPowerSave;

    public static void AddAcquiredItem(List<Shared.ItemData> items) => NotBuilt.Call();

    public static void AddGainGold(int gold) => NotBuilt.Call();

    public static void fixedUpdate(float elapsed_time) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void InitRequireTime() => NotBuilt.Call();

    public static void UpdateExpAndLevel(Shared.ExpLevelData data) => NotBuilt.Call();

    public static void ResetByTouchEvent() => NotBuilt.Call();
}
