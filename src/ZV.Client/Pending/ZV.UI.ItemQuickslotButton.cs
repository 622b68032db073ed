namespace ZV.UI;

public class ItemQuickslotButton : Behaviour
{
    public bool IsUsingMagicStone() => NotBuilt.Value<bool>();
}
