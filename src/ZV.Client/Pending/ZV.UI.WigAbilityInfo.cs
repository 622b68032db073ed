/*
 * Passes passive slot touches to one static handler, whose argument may be null.
 */
namespace ZV.UI;

public class WigAbilityInfo : Widget
{
    public static Action<Shared.PassiveData?>? OnTouchPassiveSlotCallback { get; set; }
}
