/*
 * Converts text to T through NotBuilt; T has no constraint restricting it to enums.
 */
namespace ZV;

public static partial class Utility
{
    public static T stringToEnum<T>(string value, bool ignoreCase) => NotBuilt.Value<T>();
}
