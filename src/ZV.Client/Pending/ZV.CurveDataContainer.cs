/*
 * Finds a CurveData by name; callers must check the result for null.
 */
namespace ZV;

public class CurveDataContainer : HideSingletonMB<CurveDataContainer>
{
    public CurveData? getCurve(string name) => NotBuilt.Value<CurveData?>();
}
