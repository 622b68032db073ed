/*
 * Combines the item fixture with a world, an interface and a chat whose sender and connection are
 * both replaced by proxies. Game requests end up in Sent and chat requests in Said, while
 * ChatConnection decides how the link itself appears. The social controllers are prepared last,
 * after which the game log is cleared. Tests then read the channels through Lines or TakeFeed and
 * answer message boxes with Confirm.
 */
using System.Reflection;
using ZV.Network;
using ZV.UI;

namespace ZV.Tests;

/// <summary>
/// A hero in a world with an interface, a feed and a chat that is logged in. Game and chat requests are recorded.
/// </summary>
public abstract class SocialTest : ItemTest
{
    private readonly RecordingServer _chatServer;

    protected SocialTest(string? design = null)
        : base(design)
    {
        World._createSingleton();
        UITest.StartInterface();
        World.Instance.SystemMsgDeliverer = new();
        PacketChecker._createSingleton();
        ChatManager._createSingleton();
        Chat.Init();
        BadgeManager.Init();
        SupportLanguageRangeChecker.InitSupportLanguageRange();
        MyHeroData.HeroName = "Aria";

        _chatServer = RecordingServer.Register<IChatSender>();
        // The created proxy is both an IChat and a ChatConnection, so the client talks to the very
        // object whose IsUp and IsLogin a test changes.
        var connection = DispatchProxy.Create<IChat, ChatConnection>();
        Connection = (ChatConnection)(object)connection;
        Interface.register<IChat>(connection);

        Action[] controllers =
        [
            Logic.Party.prepare,
            Logic.Friend.prepare,
            Logic.Guild.prepare,
            Logic.GuildWar.prepare,
            Logic.GuildDungeon.prepare,
            Logic.SocialAction.prepare,
        ];
        Array.ForEach(controllers, prepare => prepare());
        // Forgets the game requests made during setup; SentNames then lists only those of the
        // test.
        Sent.Clear();
    }

    protected static ChatManager Chat => ChatManager.Instance;
    protected ChatConnection Connection { get; }
    protected List<RecordingServer.Request> Said => _chatServer.Requests;
    protected IEnumerable<string> SentNames => Sent.Select(request => request.Name);

    protected static string Text(_ID_TextTable id, params object[] arguments) => id.Text(arguments);

    protected static List<string> Lines(ChatMsgType channel) =>
        Chat.GetListChatDataInfo(channel)!.ConvertAll(line => line.srcMessage);

    /// <summary>What the feed has said since the last look.</summary>
    protected static List<string> TakeFeed()
    {
        // Lines builds a new list of strings, so clearing the channel's own list below does not
        // empty the result.
        var lines = Lines(ChatMsgType.SYSTEM);
        Chat.GetListChatDataInfo(ChatMsgType.SYSTEM)!.Clear();
        return lines;
    }

    /// <summary>Expects a box with this text, and presses its first button.</summary>
    protected void Confirm(_ID_TextTable text, params object[] arguments)
    {
        // Gives the box time to open, as the one on top is taken right after.
        Host.Run(0.5f);
        var box = MessageBoxManager.Instance.GetTop()!;
        // One label must equal the whole formatted text; a label that merely contains it does not
        // count.
        Assert.Contains(
            Text(text, arguments),
            box.GetComponentsInChildren<Toolkit.Label>().Select(label => label.Text)
        );
        box.GetComponentsInChildren<Transform>().First(node => node.Name == "Button_1").SceneObject.Send("OnClick");
        // Lets the click take effect before the test goes on.
        Host.Run(0.5f);
    }

    /// <summary>A chat connection that is up, or one that cannot be made.</summary>
    public class ChatConnection : DispatchProxy
    {
        /// <summary>
        /// The answer to every call that returns a bool, apart from reading IsLogin.
        /// </summary>
        public bool IsUp { get; set; } = true;
        public bool IsLogin { get; set; } = true;

        /// <summary>
        /// All members of IChat arrive here and are told apart by name; property accessors carry
        /// the prefixes get_ and set_. Calls without a case do nothing and return IsUp or null.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            if (method!.Name == "get_IsLogin")
                return IsLogin;
            // The client's own writes are kept, so a later read by client or test sees them.
            if (method.Name == "set_IsLogin")
                IsLogin = (bool)arguments![0]!;
            // Reports failure through the callback at once, within the call and whatever IsUp
            // says, so an attempt to connect never succeeds.
            if (method.Name == nameof(IChat.ReserveTryConnect))
                ((Action<bool>)arguments![0]!)(false);
            return method.ReturnType == typeof(bool) ? IsUp : null;
        }
    }
}
