/*
 * Tag for a unit that exposes a vertical offset and an enable switch.
 */
namespace ZV.UI;

public class UnitTag
{
    public float OffsetY => NotBuilt.Value<float>();

    public void SetUnitTagEnable(bool enable) => NotBuilt.Call();
}
