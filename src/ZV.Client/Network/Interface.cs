namespace ZV.Network;

/// <summary>
/// Hands out the clients and senders by role. Every set-up replaces them, so none is kept for longer than a stay in the
/// world.
/// </summary>
public static class Interface
{
    private static readonly OrderedDictionary<Type, IClient> _clients = [];
    private static readonly Dictionary<Type, ISender> _senders = [];
    private static readonly Dictionary<Type, IReceiver> _receivers = [];

    /// <summary>Builds the live set, or the offline one. It does not disconnect the clients that it replaces.</summary>
    public static void setup()
    {
        _clients.Clear();
        _senders.Clear();
        _receivers.Clear();
        ResponseLock.Init();

        if (Main.PlayWithoutServer)
        {
            AddWebService<ILogin, ILoginSender>(new Login_Internal(), new LoginSender_Internal());
            AddWebService<IContents, IContentsSender>(new Contents_Internal(), new ContentsSender_Internal());
            AddServer<IGame, IGameSender>(new Game_Internal(), new GameSender_Internal(), new GameReceiver());
            AddServer<IChat, IChatSender>(new Chat_Internal(), new ChatSender_Internal(), new ChatReceiver());
            return;
        }

        AddWebService<ILogin, ILoginSender>(new Login(), new LoginSender());
        AddWebService<IContents, IContentsSender>(new Contents(), new ContentsSender());
        AddServer<IGame, IGameSender>(new Game(), new GameSender(), new GameReceiver());
        AddServer<IChat, IChatSender>(new Chat(), new ChatSender(), new ChatReceiver());
    }

    public static void update(float elapsed_time)
    {
        Disconnection.update(elapsed_time);

        // By index, as a handler may run the set-up again.
        for (var i = 0; i < _clients.Count; i++)
            _clients.GetAt(i).Value.update(elapsed_time);
    }

    /// <exception cref="KeyNotFoundException">Before the first set-up.</exception>
    public static T client<T>()
        where T : class, IClient => (T)_clients[typeof(T)];

    /// <exception cref="KeyNotFoundException">Before the first set-up.</exception>
    public static T sender<T>()
        where T : class, ISender => (T)_senders[typeof(T)];

    internal static void replace<T>(T sender)
        where T : ISender => _senders[typeof(T)] = sender;

    internal static T receiver<T>() => _receivers.Values.OfType<T>().First();

    /// <summary>Whether a client has this role; senders do not count.</summary>
    public static bool containsKey<T>() => _clients.ContainsKey(typeof(T));

    public static void register<T>(IClient client) => _clients.Add(typeof(T), client);

    public static void register<T>(ISender sender) => _senders.Add(typeof(T), sender);

    public static void register<T>(IReceiver receiver) => _receivers.Add(typeof(T), receiver);

    public static void disconnect()
    {
        foreach (var client in _clients.Values)
            client.disconnect();
    }

    /// <summary>Disconnects the client of this role, if there is one.</summary>
    public static void disconnect<T>()
        where T : class, IClient => _clients.GetValueOrDefault(typeof(T))?.disconnect();

    private static void AddWebService<TClient, TSender>(TClient client, TSender sender)
        where TClient : IClient
        where TSender : ISender
    {
        client.init();
        sender.init(client.webService(), client.isConnected, client.logging);
        register<TClient>(client);
        register<TSender>(sender);
    }

    private static void AddServer<TClient, TSender>(TClient client, TSender sender, IReceiver receiver)
        where TClient : IClient
        where TSender : ISender
    {
        client.init();
        sender.init(client.proxy(), client.isConnected, client.logging);
        receiver.init(client.stub(), client.logging, client.logging_error);
        sender.setReceiver(receiver);
        receiver.setSender(sender);
        register<TClient>(receiver);
        register<TClient>(client);
        register<TSender>(sender);
    }
}
