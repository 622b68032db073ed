/*
 * Runs the HTTP side of a connection as coroutines that wait for one request at a time. Connect
 * checks the service's health, makes sure the wanted channels exist, then loads or creates the
 * hero's record. Adopt fills in the channel details, and JoinChannels sends the pending changes,
 * opens the socket and asks for guild history. The two pending lists and heroClientData are shared
 * between these steps, and UpdateUserChannels can start JoinChannels again while another step is
 * waiting.
 */
using System.Collections;
using System.Text.Json;
using Shared;

namespace ZV;

// The service's web interface: finds or creates the hero's record, settles its channels and fetches the guild's
// history.
public sealed partial class WebSocketMessenger
{
    private const string authTokenKey = "X-AUTH-TOKEN";

    private readonly List<ChannelRequest> subscribeChannelList = [];
    private readonly List<ChannelRequest> unsubscribeChannelList = [];
    private readonly HashSet<ChannelHistoryRequest> histroyChannelList = [];
    private readonly PubSubChannels pubSubChannels = new();

    private static string authTokenValue => Config.WebSocketChatAuthToken;
    private string HttpBase => $"http://{Socket.Address}:{Socket.Port}";
    private string healthCheckAPI => $"{HttpBase}/_healthcheck";
    private string historyAPI => $"{HttpBase}/api/history";
    private string channelAPI => $"{HttpBase}/api/channel";
    private string clientAPI => $"{HttpBase}/api/client";
    private string clientEndPoint => $"{clientAPI}/{uniqueHeroID}";
    private string subscribeAPI => $"{clientEndPoint}/subscribe";
    private string unsubscribeAPI => $"{clientEndPoint}/unsubscribe";

    /// <summary>The same stretch is asked for only once on a connection.</summary>
    public void getHistory(string channel, int start, int stop)
    {
        var request = new ChannelHistoryRequest(channel, start, stop);
        // The request is remembered before it is sent, so a failed fetch is not repeated until
        // ConnectToServer clears the set.
        if (histroyChannelList.Add(request))
            StartRoutine(FetchHistory(Json.Serialize(request)));
    }

    private static List<string> NamesOf(List<ChannelRequest> channels) => channels.ConvertAll(channel => channel.name);

    private static HttpRequest Send(HttpRequest request)
    {
        request.Headers["Content-Type"] = "application/json";
        request.Headers[authTokenKey] = authTokenValue;
        return request.Send();
    }

    private static bool verifyHttpResponse(HttpRequest request)
    {
        // Only 200 and 201 without an error count as success; a 204, for one, is logged as failed.
        var succeeded = request is { Error: null, StatusCode: 200 or 201 };
        if (succeeded)
            Logger.debug("Request finished successfully!");
        else if (request.IsNetworkError || request.IsHttpError)
            Logger.warn("Something went wrong, and returned error: {0}", request.Error);
        else
            Logger.warn("Request failed (status:{0})", request.StatusCode);
        return succeeded;
    }

    /// <summary>
    /// Null stands for a failed request as well as for an unreadable body, so Connect creates a
    /// record in either case.
    /// </summary>
    private static T? Read<T>(HttpRequest request)
        where T : class
    {
        try
        {
            return verifyHttpResponse(request) ? Json.Deserialize<T>(request.Text) : null;
        }
        catch (JsonException exception)
        {
            Logger.warn("The chat service's answer is no {0}: {1}", typeof(T).Name, exception.Message);
            return null;
        }
    }

    private IEnumerator Connect()
    {
        Logger.debug("Request HealthCheck => {0}", healthCheckAPI);
        var health = Send(HttpRequest.Get(healthCheckAPI));
        yield return health;
        if (!verifyHttpResponse(health))
        {
            Socket.Fail();
            yield break;
        }

        // Loops over a copy, as the list may change while a channel's requests are awaited.
        foreach (var channel in subscribeChannelList.ToArray())
            yield return StartRoutine(EnsureChannel(channel));

        Logger.debug("Request Get Client => {0}", clientEndPoint);
        var lookup = Send(HttpRequest.Get(clientEndPoint));
        yield return lookup;
        var client = Read<ClientData>(lookup);
        if (client is null)
        {
            // The body holds the token, so it stays out of the log.
            Logger.debug("Request CreateClient => {0}", clientAPI);
            var creation = Send(
                HttpRequest.Post(
                    clientAPI,
                    Json.Serialize(new ClientRequest(uniqueHeroID, Socket.Token, NamesOf(subscribeChannelList)))
                )
            );
            yield return creation;
            client = Read<ClientData>(creation);
        }

        if (client is null)
            Socket.Fail();
        else
            yield return StartRoutine(Adopt(client));
    }

    private IEnumerator EnsureChannel(ChannelRequest channel)
    {
        var lookup = LookUp(channel.name);
        yield return lookup;
        // A failed lookup is taken to mean that the channel is missing. If creating it fails too,
        // Connect still goes on.
        if (verifyHttpResponse(lookup))
            yield break;

        var body = Json.Serialize(channel);
        Logger.debug("Request CreateChannel => {0} : {1}", channelAPI, body);
        var creation = Send(HttpRequest.Post(channelAPI, body));
        yield return creation;
        if (!verifyHttpResponse(creation))
            Logger.error("Error on creating chat channel : {0}", body);
    }

    private IEnumerator Adopt(ClientData client)
    {
        heroClientData = client;
        // JSON can hold null in place of the list or of a name; OfType drops null entries, so
        // ["a", null] becomes ["a"].
        client.channels = [.. client.channels?.OfType<string>() ?? []];
        // A copy again: JoinChannels, started by UpdateUserChannels, can alter client.channels
        // between two lookups.
        foreach (var name in client.channels.ToArray())
        {
            var lookup = LookUp(name);
            yield return lookup;
            if (Read<ChannelData>(lookup) is { } channel)
                client.AddChannelData(channel);
        }
        // Has to follow the loop, since it finds the party channels in the channelDataList that
        // the loop fills.
        client.unsubscribeChannels(unsubscribeChannelList);
        yield return StartRoutine(JoinChannels());
    }

    private IEnumerator JoinChannels()
    {
        // UpdateUserChannels may start this before a record has been adopted; the pending lists
        // then stay as they are.
        if (heroClientData is not { } client)
            yield break;

        // Leaving comes before joining, so a channel in both lists ends up joined. The other way
        // round, SubscribeChannelData would skip a name already held and the unsubscription would
        // then remove it.
        yield return StartRoutine(
            ChangeChannels("UnsubscribeChannel", unsubscribeAPI, unsubscribeChannelList, client.UnsubscribeChannelData)
        );
        yield return StartRoutine(
            ChangeChannels("SubscribeChannel", subscribeAPI, subscribeChannelList, client.SubscribeChannelData)
        );
        // Reached even when a change was refused; it does nothing if the socket is already
        // connected.
        ConnectedToServer();
        var guild = channelToName(ChannelType.Guild);
        if (client.channels.Contains(guild))
            getHistory(guild, 0, Config.ChatHistoryCount);
    }

    private IEnumerator ChangeChannels(
        string step,
        string url,
        List<ChannelRequest> channels,
        Action<ChannelRequest> apply
    )
    {
        if (channels.Count == 0)
            yield break;

        var body = pubSubChannels.ToJson(NamesOf(channels));
        Logger.debug("Request {0} => {1} : {2}", step, url, body);
        var request = Send(HttpRequest.Put(url, body));
        yield return request;
        // The local record follows only what the service accepted. The list is emptied either way,
        // so a refused change is not sent again by the next call.
        if (verifyHttpResponse(request))
            channels.ForEach(apply);
        else
            Logger.warn("Request{0} error!", step);
        channels.Clear();
    }

    private IEnumerator FetchHistory(string body)
    {
        Logger.debug("Request History => {0} : {1}", historyAPI, body);
        var request = Send(HttpRequest.Post(historyAPI, body));
        yield return request;
        if (Read<ChannelHistoryResponse>(request) is { } history)
            OnReceivedHistory?.Invoke(history);
    }

    /// <summary>
    /// Escaping keeps the name a single path segment: "a/b" is sent as "a%2Fb".
    /// </summary>
    private HttpRequest LookUp(string channel) =>
        Send(HttpRequest.Get($"{channelAPI}/{Uri.EscapeDataString(channel)}"));
}
