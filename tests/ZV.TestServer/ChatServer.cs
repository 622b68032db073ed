/*
 * Answers the chat client's messages for one speaker at a time. Req_Join stores who is speaking,
 * and the channel handlers then use that identity to send each line back through Echo and Say. Say
 * can also be called directly, to speak as anybody else.
 */
using System.Security.Cryptography.X509Certificates;
using Shared;

namespace ZV.TestServer;

/// <summary>Lets everybody in, and passes the lines of the open channels back to their speaker.</summary>
public sealed class ChatServer : MessageServer
{
    private readonly ChatC2S.Stub _stub = new();
    private readonly ChatS2C.Proxy _proxy = new();
    /// <summary>
    /// Empty until somebody joins; a later join replaces it, along with the guild.
    /// </summary>
    private AudienceData _speaker = new();

    public ChatServer(X509Certificate2 certificate)
        : base(new(ShareConstants.CHAT_PROTOCOL_VERSION), certificate)
    {
        _stub.Req_Join = (client, _, _, speaker) =>
        {
            _speaker = speaker;
            return _proxy.Res_Join(client, Reliable, ErrorResult.SUCCESS, new());
        };
        // The assignment yields the guild just stored, so the comparison is true and the handler
        // can report success in one expression.
        _stub.Send_JoinGuild = (_, _, _, guild) => (_speaker.GIDX = guild) == guild;
        _stub.Req_Area = (_, _, _, _, line) => Echo(ChannelType.Field, line);
        _stub.Req_Alliance = (_, _, _, _, line) => Echo(ChannelType.Alliance, line);
        Open();
    }

    /// <summary>The player's lines, as they travelled.</summary>
    public List<string> Heard { get; } = [];

    /// <summary>The guild whose lines the player is sent.</summary>
    public long Guild => _speaker.GIDX;

    public bool Say(long heroIdx, string name, string line, ChannelType channel = ChannelType.Field) =>
        _proxy.SendChat(
            Client,
            Reliable,
            new()
            {
                ChatType = ChatType.Normal,
                ChannelType = channel,
                FromHIDX = heroIdx,
                FromHeroName = name,
                Content = line,
            }
        );

    /// <summary>
    /// Field initialisers run before the base constructor, so the proxy and stub exist even if the
    /// base calls this early.
    /// </summary>
    protected override void Attach(RmiHost host)
    {
        host.Attach(_proxy);
        Hear(_stub);
    }

    /// <summary>
    /// The line is recorded first, then acknowledged, and only then sent back under the speaker's
    /// own name.
    /// </summary>
    private bool Echo(ChannelType channel, string line)
    {
        Heard.Add(line);
        _proxy.ResChat(Client, Reliable, ErrorResult.SUCCESS, "");
        return Say(_speaker.HIDX, _speaker.HeroName, line, channel);
    }
}
