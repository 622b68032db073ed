/*
 * Chat list whose text can be reset without an instance.
 */
namespace ZV.UI;

public class WigChatListArea : Widget
{
    public static void ResetText() => NotBuilt.Call();
}
