/*
 * Shows the essence reached by an enchantment and the change in equip stats, computed from two
 * unbound essences, the current one first and the next second.
 */
namespace ZV.UI;

/// <summary>An essence after its enchantment.</summary>
public sealed class MessageBoxEnchantRideEssenceResult() : CompanionResultBox("FX_UI_Conveyance_Gear_ST")
{
    private RideEssenceItemSlot _essenceSlot = null!;

    public void Init(int currentID, int nextID)
    {
        var next = RideEssenceInfo.Unbound(nextID);
        _essenceSlot.Init(next, null, isRideSummon: true);
        ShowChanges(new(RideEssenceInfo.Unbound(currentID).CalcEquipStat(), next.CalcEquipStat()));
    }
}
