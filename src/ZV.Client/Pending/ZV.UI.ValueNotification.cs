/*
 * Static notifier for changed values, addressed by a Type or by an item ID.
 */
namespace ZV.UI;

public static class ValueNotification
{
    public enum Type
    {
        DungeonEnterCount = 1297,
        DungeonRemainTime = 1299,
    }

    public static void Notification(Type destType, int finalValue) => NotBuilt.Call();

    /// <summary>
    /// A Type value does not convert implicitly to int, so it selects the other overload.
    /// </summary>
    public static void Notification(int itemID, int finalValue) => NotBuilt.Call();

    public static void Clear() => NotBuilt.Call();
}
