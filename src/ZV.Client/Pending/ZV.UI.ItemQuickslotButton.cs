/*
 * Static callbacks identify the button by slot; only Pressed adds a bool.
 */
namespace ZV.UI;

public class ItemQuickslotButton : Behaviour
{
    public bool IsUsingMagicStone() => NotBuilt.Value<bool>();

    public static Action<QuickslotID, bool>? Pressed { get; set; }

    public static Action<QuickslotID>? LongPressed { get; set; }
}
