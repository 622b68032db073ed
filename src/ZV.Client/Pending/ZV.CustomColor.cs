/*
 * Converts its own struct value to a Color and declares no fields.
 */
namespace ZV;

public struct CustomColor
{
    public static Color CustomToColor(CustomColor color) => NotBuilt.Value<Color>();
}
