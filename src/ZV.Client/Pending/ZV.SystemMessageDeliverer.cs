/*
 * Accepts messages for display either by numeric id with arguments or as finished text with sound
 * and chat options.
 */
namespace ZV;

public sealed class SystemMessageDeliverer
{
    /// <summary>
    /// A call with no extra arguments gets an empty array; value types such as int are boxed.
    /// </summary>
    public void PushMessage(int messageID, params object[] messageArgs) => NotBuilt.Call();

    public void PushSystemMessage(string message, string soundName, bool outputChat) => NotBuilt.Call();

    public void PushNoticeMessageFromServer(
        string message,
        string soundName,
        bool outputChat,
        bool outputSystemMessage,
        float systemMsgDurationTime
    ) => NotBuilt.Call();

    public void PushNoticeMessageGetItem(int itemId, int enchantLevel, int count) => NotBuilt.Call();

    public void Destroy() => NotBuilt.Call();
}
