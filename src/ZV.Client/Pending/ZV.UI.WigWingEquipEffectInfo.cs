/*
 * Holds one static click callback taking an int and a position.
 */
namespace ZV.UI;

public class WigWingEquipEffectInfo : Widget
{
    public static Action<int, Vector3>? OnClickEquipStatItem;
}
