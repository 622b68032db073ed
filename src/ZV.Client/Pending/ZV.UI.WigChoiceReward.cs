/*
 * Reward choice for a box index, with an optional callback for closing.
 */
namespace ZV.UI;

public class WigChoiceReward : Widget
{
    public void Open(Action? closeCallback) => NotBuilt.Call();

    public void Init(long boxIdx) => NotBuilt.Call();

    public void Close() => NotBuilt.Call();
}
