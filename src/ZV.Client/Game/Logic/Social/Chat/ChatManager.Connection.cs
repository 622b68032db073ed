/*
 * Connects the chat over one of two transports, a WebSocket or the game's own chat client, and
 * keeps the server informed of the hero's party, guild and area. `UseWebsocket` picks the
 * transport anew on each call, and the send methods branch on it. The chat client needs two steps,
 * a connection and then a login, and counts as usable only after both. `WhenConnected` ties this
 * together: it sends at once if the chat is usable, and otherwise connects first.
 */
using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV;

// The two transports, and the channels that the hero belongs to.
public sealed partial class ChatManager
{
    public bool UseWebsocket => !Main.PlayWithoutServer && Config.EnableWebSocketChatSever == 1;

    public int SelectServerID => WigCharacterSelectAlliance.SelectSererGroupData?.ID ?? 0;

    private static IChat Connection => Interface.client<IChat>();
    private static IChatSender Sender => Interface.sender<IChatSender>();
    private static string MyName => MyHeroData?.HeroName ?? "";
    private static byte MyRealm => MyHeroData?.AllianceType ?? 0;
    private static PartyData? MyPartyEntry => Me.PartyDataContainer?.GetMemberData(MyHeroData?.HIDX ?? 0);
    private static int MyPartyIdx => MyPartyEntry?.partyIDX ?? 0;
    /// <summary>
    /// An applicant is not yet a member, so a pending application gives 0, the same as no guild.
    /// </summary>
    private static long MyGuildIdx => Me.GuildContainer is { IsApplicant: false } guild ? guild.MyGuildData.GIDX : 0;

    /// <summary>
    /// For the chat client an open connection is not enough: between connecting and the answer to
    /// `ReqJoin` the chat still counts as unusable.
    /// </summary>
    public bool IsEnableChat() =>
        UseWebsocket ? WebSocketMessenger.Instance.IsConnected : Connection.isConnected() && Connection.IsLogin;

    /// <summary>The callback hears whether the chat can be used.</summary>
    public void TryConnectServer(Action<bool>? callback)
    {
        if (UseWebsocket)
            tryConnectWebsocketServer(() => Report(true), null, () => Report(false));
        else
            Connection.ReserveTryConnect(Report);

        void Report(bool connected)
        {
            // The first map waits for the guild's history, which only a chat server that let us in will send.
            if (!connected || UseWebsocket)
                IsGuildChatHistoryWatting = false;
            callback?.Invoke(connected);
        }
    }

    public void TryConnectChatServer(Action<bool>? callback)
    {
        // Releases the response locks of the common chat answers before any branch, so the login
        // below does not start with one still held.
        foreach (var answer in ChatS2C.Common.RmiIDList)
            ResponseLock.Unlock(answer);

        if (!Connection.isConnected())
        {
            // False means that the attempt did not start, so the failure is reported here.
            // Otherwise the outcome arrives later through `OnConnectResult`.
            if (!Connection.connect(serverIP, serverPort, OnConnectResult))
                GiveUpConnecting(callback);
        }
        else if (!Connection.IsLogin)
        {
            LogIn(callback);
        }
        else
        {
            Connection.logging("채팅 서버에 이미 접속되어 있다!!");
            GiveUpConnecting(callback);
        }

        void OnConnectResult(bool connected)
        {
            if (connected)
                LogIn(callback);
            else
                GiveUpConnecting(callback);
        }
    }

    public void tryConnectWebsocketServer(Action? openCallback, Action? closeCallback, Action? errorCallback)
    {
        // With an open socket the open callback runs at once, before this method returns, and the
        // other two callbacks are dropped. Callers must not count on an asynchronous answer.
        if (WebSocketMessenger.Instance.IsConnected)
        {
            openCallback?.Invoke();
            return;
        }

        // Party, guild and zone are handed over with the connection itself, as they stand at this
        // moment; the WebSocket path has no login step here.
        WebSocketMessenger.Instance.ConnectToServer(
            serverIP,
            serverPort,
            Me.AccountIDX,
            Me.ConnectedHeroIdx,
            MyName,
            (AllianceType)MyRealm,
            MyPartyIdx,
            MyGuildIdx,
            Me.LastZoneZParamID,
            (byte)Config.LanguageType,
            openCallback,
            closeCallback,
            errorCallback
        );
    }

    public void DisconnectServer(bool isLeaveWorld)
    {
        if (UseWebsocket)
        {
            WebSocketMessenger.Instance?.DisconnectServer();
        }
        else if (Interface.containsKey<IChat>())
        {
            // The key is checked first so that the client is not asked for when none is
            // registered. `GameStateLeave` comes after the disconnect, and only when the hero
            // leaves the world.
            Connection.disconnect();
            if (isLeaveWorld)
                Connection.GameStateLeave();
        }
    }

    public void SendJoinParty(int partyIdx) => Sender.SendJoinParty(SelectServerID, partyIdx);

    public void SendLeftParty() => Sender.SendLeftParty(SelectServerID);

    public void SendJoinGuild(long guildIdx) => Sender.SendJoinGuild(SelectServerID, guildIdx);

    public void SendLeftGuild()
    {
        // The index belongs to the guild being left; kept, it would make the history of the next
        // guild start from the wrong place.
        _guildChatHistoryStartIndex = 0;
        Sender.SendLeftGuild(SelectServerID);
    }

    public void SendJoinArea() => Sender.SendJoinArea(SelectServerID, CurrentMapID, Me.Mode_GUID);

    public void UpdateParty()
    {
        if (MyPartyIdx != 0)
            SendJoinParty(MyPartyIdx);
        else
            SendLeftParty();
    }

    /// <summary>
    /// A hero who is only an applicant takes the second branch, which also resets the history
    /// index.
    /// </summary>
    public void UpdateGuild()
    {
        if (MyGuildIdx != 0)
            SendJoinGuild(MyGuildIdx);
        else
            SendLeftGuild();
    }

    public void sendChannelMessage(ChatType chat_type, ChannelType channel_type, string content)
    {
        if (UseWebsocket)
            WebSocketMessenger.Instance.sendChannelMessage(chat_type, channel_type, content);
        else
            Sender.ReqChat(chat_type, channel_type, content);
    }

    public void sendDirectMessage(string to_hero_name, long to_hero_idx, string content)
    {
        if (UseWebsocket)
            WebSocketMessenger.Instance.sendDirectMessage(to_hero_name, to_hero_idx, content);
        else
            Sender.ReqWhisperChat(to_hero_name, to_hero_idx, content);
    }

    /// <param name="allianceType">The audience: a realm, or the guild's index for a boast to the guild.</param>
    public void sendBoastingMessage(byte systemMessageType, long allianceType, string proudContent)
    {
        if (UseWebsocket)
            WebSocketMessenger.Instance.sendBoastingMessage(allianceType, proudContent);
        else
            Sender.SendProud(SelectServerID, systemMessageType, allianceType, proudContent);
    }

    /// <summary>
    /// Nothing is queued: the action is held only by this one attempt to connect. If that fails,
    /// `onFailure` runs where one is given, and otherwise the message is lost. The action may run
    /// after this method has returned, so it should read what it needs when it runs.
    /// </summary>
    private void WhenConnected(Action send, Action? onFailure = null)
    {
        if (IsEnableChat())
            send();
        else
            TryConnectServer(connected => (connected ? send : onFailure)?.Invoke());
    }

    private void LogIn(Action<bool>? callback) =>
        Sender.ReqJoin(
            SelectServerID,
            Me.AccountIDX,
            Me.ConnectedHeroIdx,
            MyName,
            MyRealm,
            MyPartyIdx,
            MyGuildIdx,
            CurrentMapID,
            (byte)Config.LanguageType,
            (result, config) =>
            {
                // Set before the callback, because what the callback sends may ask `IsEnableChat`
                // again.
                Connection.IsLogin = result == ErrorResult.SUCCESS;
                if (!Connection.IsLogin)
                {
                    Connection.logging("채팅 서버 로그인 실패!!");
                    // A refused login closes the connection too, so the next attempt begins with a
                    // new connection.
                    Connection.disconnect();
                    GiveUpConnecting(callback);
                    return;
                }

                _guildChatLogCachingCount = config.GuildChatLogCachingCount;
                Connection.logging("채팅 서버 로그인 성공!!");
                callback?.Invoke(true);
            }
        );

    /// <summary>
    /// The flag is cleared before the callback, so a caller that reacts by entering the map does
    /// not find it still waiting for guild history.
    /// </summary>
    private void GiveUpConnecting(Action<bool>? callback)
    {
        IsGuildChatHistoryWatting = false;
        callback?.Invoke(false);
    }
}
