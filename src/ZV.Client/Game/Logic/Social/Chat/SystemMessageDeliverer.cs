/*
 * Brings system texts to the screen lines, the sound player and the chat. Texts known by ID go
 * through _pushMessage, which reads the row for that ID and drops repeats; plain strings use
 * PushSystemMessage, and server notices pass through the chat first. All of them end in Show and
 * CopyToChat. The dictionary keeps the last ID and time for each place, and IsRepeat judges by it.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv.LocationType;
using LocationType = ZParam3.ZParamData_Ziv.LocationType;

namespace ZV;

/// <summary>
/// The system-message feed. A text's row says where on screen it goes, how it sounds and whether the chat gets a copy.
/// </summary>
public sealed class SystemMessageDeliverer
{
    // The last line shown at each place.
    private readonly Dictionary<LocationType, MsgControlInfo> _msgControlInfoDict = [];

    private static WigSystemMessage? Lines => WorldScreen.Widget<WigSystemMessage>();

    public void Destroy() => _msgControlInfoDict.Clear();

    public void PushMessage(int messageID, params object[] messageArgs)
    {
        var text = StringTable.GetString(messageID);
        // The text is formatted only when there are arguments, so a text with literal braces and
        // no arguments cannot make string.Format throw.
        _pushMessage(messageArgs.Length > 0 ? string.Format(text, messageArgs) : text, messageID);
    }

    public void PushSystemMessage(string message, string soundName, bool outputChat)
    {
        if (WorldScreen.Main is null)
            return;

        Show(LT_LocalSystem, message, soundName);
        if (outputChat)
            CopyToChat(message, ChatMsgType.SYSTEM);
        // Storing T_COMMON_NONE replaces the last ID here, so a repeat-limited text shown just
        // before this one may appear again at once.
        _msgControlInfoDict[LT_LocalSystem] = new((int)T_COMMON_NONE, Time.Now);
    }

    /// <summary>The chat puts the notice into words, so without the chat's copy nothing is shown.</summary>
    public void PushNoticeMessageFromServer(
        string message,
        string soundName,
        bool outputChat,
        bool outputSystemMessage,
        float systemMsgDurationTime
    )
    {
        var text = outputChat ? CopyToChat(message, ChatMsgType.NOTICE) : "";
        if (outputSystemMessage && text != "")
            Show(LT_Notice, text, soundName, systemMsgDurationTime);
    }

    public void PushNoticeMessageGetItem(int itemID, int enchantLevel, int count)
    {
        const int Kind = (int)_ID_SystemMessage.SystemMessage_GetItem_For_Client;
        if (Design.GetData_SystemMessage(Kind) is not { } row || ChatManager.Instance is not { } chat)
            return;

        // The chat rewrites this line in place through ref, so srcMessage holds the finished
        // wording only after the call.
        var line = ChatManager.CreateLine(
            ChatMsgType.NOTICE,
            string.Format(row.ServerFormat, Kind, itemID, enchantLevel, count)
        );
        chat.ConvertProudContentsToSystemMessage(ref line);
        _pushMessage(line.srcMessage, (int)T_SYSTEM_MESSAGE_CLIENT_GETITEM);
    }

    private static void Show(LocationType place, string text, string sound, float seconds = 0)
    {
        if (Lines is not { } lines)
            return;

        // What is said while a window or a box is open mostly answers something that was pressed there.
        if (place == LT_LocalSystem && Stage.IsWindowOpen)
            place = LT_Notice;
        // A place other than these two draws no line, but its sound still plays.
        if (place == LT_LocalSystem)
            lines.OnRecvSystem(text, Constants.DEPTH_SYSTEM_MESSAGE);
        else if (place == LT_Notice)
            lines.OnRecvNotice(text, Constants.DEPTH_NOTICE_MESSAGE, seconds);
        if (!string.IsNullOrEmpty(sound))
            SoundHelper.startSound(sound);
    }

    private static string CopyToChat(string text, ChatMsgType channel)
    {
        // Stays empty when there is no chat, because the call that would set it is then skipped.
        var kept = "";
        ChatManager.Instance?.ReceivedMessageSystem(text, channel, out kept, Constants.DEPTH_SYSTEM_MESSAGE);
        return kept;
    }

    private void _pushMessage(string displayMsg, int messageID)
    {
        // Without a row the text goes to the local system line, silently and with a chat copy.
        if (Design.GetData_SystemMsgInfo(messageID) is not { } rule)
        {
            PushSystemMessage(displayMsg, "", true);
            return;
        }

        var place = (LocationType)rule.UI_Location;
        if ((rule.RepeatLimit == 1 && IsRepeat(place, messageID)) || WorldScreen.Main is null)
            return;

        Show(place, displayMsg, rule.Sound);
        if (rule.OutputChat == 1)
            CopyToChat(displayMsg, place == LT_Notice ? ChatMsgType.NOTICE : ChatMsgType.SYSTEM);
        // Stored under the row's own place, even if Show moved the line. A dropped repeat never
        // gets here, so it does not extend the waiting time.
        _msgControlInfoDict[place] = new(messageID, Time.Now);
    }

    /// <summary>
    /// Only the last ID at a place counts, whatever its arguments: A, A drops the second, while A,
    /// B, A shows all three.
    /// </summary>
    private bool IsRepeat(LocationType place, int messageID) =>
        _msgControlInfoDict.TryGetValue(place, out var last)
        && last.PreMessageID == messageID
        && Time.Now - last.PrintTime <= Config.SystemMessageRemainTime;

    private readonly record struct MsgControlInfo(int PreMessageID, float PrintTime);
}
