/*
 * Singleton that manages unit tags by integer tag index, except where a UnitRef is needed to add
 * or measure one.
 */
namespace ZV.UI;

public class UnitTagManager : Singleton<UnitTagManager>
{
    public UnitTag? AddUnitTag(UnitRef unitRef) => NotBuilt.Value<UnitTag?>();

    /// <summary>
    /// May return null, as may AddUnitTag, so test the result first.
    /// </summary>
    public UnitTag? GetUnitTagBase(int tagIdx) => NotBuilt.Value<UnitTag?>();

    public void DeleteUnitTag(int tagIdx) => NotBuilt.Call();

    public float GetUnitTagHeight(UnitRef unitRef) => NotBuilt.Value<float>();

    public void SetUnitTagOffsetY(int tagIdx, float offsetY) => NotBuilt.Call();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();
}
