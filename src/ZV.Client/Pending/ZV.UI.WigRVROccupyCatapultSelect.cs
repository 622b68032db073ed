/*
 * Forwards catapult selection, score and minimap calls to NotBuilt.
 */
namespace ZV.UI;

public class WigRVROccupyCatapultSelect : Widget
{
    public void Open(Gimmick_Catapult catapult) => NotBuilt.Call();

    public void Close() => NotBuilt.Call();

    public Transform GetMinimapRootTransform() => NotBuilt.Value<Transform>();

    /// <summary>
    /// May return null, so check the result before using the gimmick.
    /// </summary>
    public Gimmick_Catapult? GetCatapultGimmick() => NotBuilt.Value<Gimmick_Catapult?>();

    /// <summary>
    /// Current points come before the maximum; both are ints, so order matters.
    /// </summary>
    public void SetScore(ZParamData_Ziv.FactionGroupType allyType, int currPoint, int maxPoint) => NotBuilt.Call();
}
