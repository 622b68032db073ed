/*
 * Runs the real network client against a real host on the loopback interface, within one process.
 * The constructor publishes the certificate and sets up the interface, then attaches the message
 * handlers, starts listening and hooks both ends into the frame loop. A test binds replies on
 * Requests, calls Connect, and uses Await for whatever has to cross the sockets. Reported
 * disconnections are collected in Boxes.
 */
using System.Security.Cryptography.X509Certificates;
using ZV.Network;
using ZV.Rmi;

namespace ZV.Tests;

/// <summary>
/// A client with the live network set, and a listening game server that answers only what a test binds.
/// </summary>
public abstract class SessionTest : ClientTest
{
    protected static readonly X509Certificate2 Certificate = Certificates.CreateForLoopback();

    protected SessionTest()
    {
        // The client is given the same certificate that the host is built with; the two must match
        // for the connection to be accepted.
        ServiceAddresses.Current = new() { ServerCertificate = Certificate.ExportCertificatePem() };
        Account._createSingleton();
        Me.CurrentHeroData = new();
        Interface.setup();
        Disconnection.Reported += (text, followUp) => Boxes.Add((text, followUp));

        Server.Attach(Requests);
        Server.Attach(Answers);
        (Game.IP, Game.Port) = ("127.0.0.1", Server.Listen());
        // The host is pumped before the client in each frame, so nothing moves on either side
        // unless the test steps the clock.
        EachFrame(elapsed =>
        {
            Server.Pump();
            Interface.update(elapsed);
        });
    }

    protected RmiHost Server { get; } = new(Setting.GameProtocolVersion, Certificate);
    protected GameC2S.Stub Requests { get; } = new();
    protected GameS2C.Proxy Answers { get; } = new();
    protected List<(string Text, DisconnectedPostProcessing FollowUp)> Boxes { get; } = [];

    protected static IGame Game => Interface.client<IGame>();
    protected static IGameSender Sender => Interface.sender<IGameSender>();
    /// <summary>
    /// Throws while no client is connected, so call Connect first.
    /// </summary>
    protected HostId Player => Server.Clients.Last();

    public override void Dispose()
    {
        Interface.disconnect();
        Server.Dispose();
        base.Dispose();
    }

    protected void Connect()
    {
        Game.connect(Game.IP, Game.Port);
        // Both ends must agree: the client may count itself connected before the host lists it.
        Await(() => Game.isConnected() && Server.Clients.Length > 0);
    }

    /// <summary>Waits for the sockets, with the game's clock all but standing.</summary>
    protected void Await(Func<bool> condition)
    {
        // Ten thousand frames with a sleep of 1 ms each give the sockets at least ten real
        // seconds, while the game clock moves only 10,000 × 0.00001 = 0.1 seconds. Timeouts in
        // game time thus hardly advance.
        const int Patience = 10_000;
        var frameTime = Host.FrameTime;
        Host.FrameTime = 0.00001f;
        for (var frame = 0; !condition(); frame++)
        {
            Assert.True(frame < Patience, "The network has not delivered.");
            Thread.Sleep(1);
            Host.Step();
        }
        Host.FrameTime = frameTime;
    }

    /// <summary>
    /// Requires exactly one box so far, with both this text and this follow-up.
    /// </summary>
    protected void AssertBox(_ID_TextTable text, DisconnectedPostProcessing followUp) =>
        Assert.Equal((text.Text(), followUp), Assert.Single(Boxes));
}
