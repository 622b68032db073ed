/*
 * Field boss shop that passes tab changes to one static handler.
 */
namespace ZV.UI;

public class WigFieldBossShop : Widget
{
    public static Action? ChangedTabCallback;
}
