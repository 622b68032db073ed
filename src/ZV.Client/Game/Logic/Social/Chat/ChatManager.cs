using System.Collections;
using ZV.UI;

namespace ZV;

/// <summary>The chat's hub: connects, sends the player's lines, keeps what arrives and tells the widgets.</summary>
public sealed partial class ChatManager : Singleton<ChatManager>
{
    public const int megaphoneTicketItemID = (int)_ID_Item.Item_Chat_ticket;

    public static string serverIP = "";
    public static int serverPort;

    public static bool OpenedChatUI { get; set; }

    /// <summary>Present only while a map is loaded.</summary>
    public UnitChatBubbleManager? BubbleManager { get; private set; }

    /// <summary>Forgets everything of the last hero's session.</summary>
    public void Init()
    {
        ResetData();
        for (var type = ChatMsgType.MEGAPHONE; type < ChatMsgType.Max; type++)
        {
            _recvMsgCallbackDict[type] = [];
            _recvChatDataDict[type] = [];
        }
        banTime = DateTime.MinValue;
        SetWhisperHero(0, "");
        showChatType = new BitArray((int)ChatMsgType.Max, true);
        _general_favorite_list.Clear();
        _user_favorite_list.Clear();
        IsGuildChatHistoryWatting = false;
        _guildChatHistoryStartIndex = _chatSeverGuildChatHistoryMaxIndex = 0;
    }

    public void ResetData()
    {
        ResetMap();
        foreach (var lines in _recvChatDataDict.Values)
            lines.Clear();
        _recvMsgCallbackDict.Clear();
        _recvChatDataDict.Clear();
        (_sendedMsgType, _sendedMessage) = (ChatMsgType.NONE, "");
    }

    public void PrepareUnitHeadupDisplayManager()
    {
        if (BubbleManager is not null)
            return;

        BubbleManager = new();
        BubbleManager.Init();
    }

    public void CleanUnitHeadupDisplayManager()
    {
        BubbleManager?.Clear();
        BubbleManager = null;
    }

    public void lateUpdate(float delta_time) => BubbleManager?.lateUpdate(delta_time);
}
