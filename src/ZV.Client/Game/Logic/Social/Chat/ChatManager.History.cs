using Shared;
using ZV.Network;

namespace ZV;

// The guild's older lines. The chat server holds the recent ones, the contents service the rest.
public sealed partial class ChatManager
{
    private const int HistoryReach = 101;

    private long _guildChatHistoryStartIndex;
    private long _chatSeverGuildChatHistoryMaxIndex;
    private int _guildChatLogCachingCount;

    /// <summary>A fetch is wanted or under way.</summary>
    public bool IsGuildChatHistoryWatting { get; set; }

    /// <summary>True only while the chat list is laid out again after a batch of history.</summary>
    public bool IsChatHistoryMode { get; private set; }

    public void TryGuildChatHistorySync(long chatIndex)
    {
        if (!IsGuildChatHistoryWatting)
            return;

        _guildChatHistoryStartIndex = _chatSeverGuildChatHistoryMaxIndex = chatIndex;
        FetchHistory();
    }

    public void TrySendGuildChatHistroy()
    {
        if (IsGuildChatHistoryWatting)
            return;

        IsGuildChatHistoryWatting = true;
        FetchHistory();
    }

    private void FetchHistory()
    {
        var (start, newest) = (_guildChatHistoryStartIndex, _chatSeverGuildChatHistoryMaxIndex);
        if (start <= 0)
        {
            IsGuildChatHistoryWatting = false;
            return;
        }

        var guild = Me.GuildContainer.MyGuildData.GIDX;
        var oldestCached = Math.Max(0, newest - _guildChatLogCachingCount + 1);
        if (start <= newest && Math.Max(0, start - HistoryReach) >= oldestCached)
            Sender.ReqGuildChatLog(SelectServerID, guild, start, AddHistory);
        else
            Interface
                .sender<IContentsSender>()
                .ReqGuildChatLog(
                    ZaltMain.PlayerInfo?.playerIDText ?? "",
                    Me.LoginKey,
                    guild,
                    start,
                    AddArchivedHistory
                );
    }

    private void AddArchivedHistory(SharedWeb.ResGuildChatLog answer) =>
        AddHistory(
            answer is { ErrorResult: 0, List: { } lines }
                ? lines.ConvertAll(line => new ChatLogData
                {
                    Index = line.Index,
                    HIDX = line.HIDX,
                    Name = line.Name ?? "",
                    Data = line.Message ?? "",
                })
                : []
        );

    private void AddHistory(List<ChatLogData> lines)
    {
        IsGuildChatHistoryWatting = false;
        if (lines.Count == 0)
            return;

        foreach (var line in Enumerable.Reverse(lines))
        {
            ReceivedMessageGuild(
                line.Index,
                true,
                new()
                {
                    ChatType = ChatType.Normal,
                    ChannelType = ChannelType.Guild,
                    FromHIDX = line.HIDX,
                    FromHeroName = line.Name,
                    Content = line.Data,
                }
            );
            _guildChatHistoryStartIndex--;
        }
        IsChatHistoryMode = true;
        ChatListRepose();
        IsChatHistoryMode = false;
    }
}
