/*
 * Forwards chat window updates to NotBuilt: megaphone, whisper name, chat type and macro text.
 */
namespace ZV.UI;

public class WinChatting : WindowBase
{
    public void RefreshMegaphone() => NotBuilt.Call();

    public void RefreshWhisperDestName(string name) => NotBuilt.Call();

    public void ChangeChatTypeForce(ChatMsgType type) => NotBuilt.Call();

    public void OnContentSubmitFromMacro(int index, string contents) => NotBuilt.Call();
}
