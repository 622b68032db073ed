/*
 * Reports quickslot presses and releases through static callbacks, so handlers identify the slot
 * by its QuickslotID.
 */
namespace ZV.UI;

public class QuickslotButton : Behaviour
{
    public static Action<QuickslotID>? Released;

    public static Action<QuickslotID>? Pressed { get; set; }
}
