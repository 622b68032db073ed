/*
 * Slot for one passive. Its data may be null, and so may the touch callback's argument, so
 * handlers must allow for that.
 */
namespace ZV.UI;

public class PassiveInfoSlot : Component
{
    public void SetPassiveData(PassiveState state, Shared.PassiveData? passiveData) => NotBuilt.Call();

    public void SetTouchCallback(Action<Shared.PassiveData?>? callback) => NotBuilt.Call();

    public void SetSelect(bool selected) => NotBuilt.Call();
}
