/*
 * Forwards slot list refreshes and selection to NotBuilt.
 */
namespace ZV.UI;

public class WigWingSlotListInfo : Widget
{
    /// <summary>
    /// This and the three callbacks below are static and take an int; remove handlers explicitly,
    /// or they keep their targets alive.
    /// </summary>
    public static Action<int>? OnClickEquipBtn;

    public static Action<int>? OnClickPromotionBtn;

    public static Action<int>? OnClickAcquisitionBtn;

    public static Action<int>? OnClickDisplayWingBtn;

    public void RefreshWingSlotList() => NotBuilt.Call();

    public void OnSelectWingSlot(int id) => NotBuilt.Call();

    public void RefreshBattlePower() => NotBuilt.Call();

    public void OpenMaterialGetUI(List<MaterialGetNode> nodes) => NotBuilt.Call();
}
