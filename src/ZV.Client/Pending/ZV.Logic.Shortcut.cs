/*
 * Checks or runs a shortcut chosen by a TargetType plus loosely typed arguments.
 */
namespace ZV.Logic;

public static class Shortcut
{
    public enum TargetType
    {
        Item,
        Currency,
        Dungeon,
    }

    /// <summary>
    /// The compiler checks neither length nor element types of parms.
    /// </summary>
    public static bool IsLinkedTarget(TargetType type, object[] parms) => NotBuilt.Value<bool>();

    public static void Execute(TargetType type, object[] parms) => NotBuilt.Call();
}
