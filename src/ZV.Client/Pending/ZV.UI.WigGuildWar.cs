/*
 * Guild war widget with one static handler for both apply and enter.
 */
namespace ZV.UI;

public class WigGuildWar : Widget
{
    public static Action? OnClickApplyOrEnterBtn;
}
