/*
 * Takes one connection attempt from the TCP connection through TLS and the hello exchange to a
 * running link. RunAsync leads into JoinAsync and, once the server has welcomed the client, into
 * StayAsync, which lasts as long as the link. What the game is to learn is posted to Events and
 * runs in the pump, while pings and pongs are handled directly. A failed attempt ends in
 * JoinCompleted with its reason, a lost link in Left.
 */
using System.Net.Security;
using System.Net.Sockets;

namespace ZV.Rmi;

public sealed partial class RmiClient
{
    /// <summary>One attempt and the connection that it becomes. It has its own events, so none outlives it.</summary>
    private sealed class Session(RmiClient client)
    {
        private readonly CancellationTokenSource _abandoned = new();
        private readonly ServerClock _clock = new();
        private volatile Link? _joinedLink;
        private volatile bool _hasEnded;

        /// <summary>The end is among the events.</summary>
        public bool HasEnded => _hasEnded;

        public EventQueue Events { get; } = new();

        /// <summary>Set by the pump, so that the game never sees a connection that it has not been told of.</summary>
        public Link? JoinedLink => _joinedLink;

        public HostId HostId { get; private set; }

        /// <summary>
        /// Waiting events are thrown away first, then the cancellation stops the attempt or, after
        /// the welcome, closes the link.
        /// </summary>
        public void Abandon()
        {
            Events.Discard();
            _abandoned.Cancel();
        }

        public async Task RunAsync(string address, int port, Guid version)
        {
            var failure = ErrorKind.TcpConnectFailure;
            try
            {
                using var timeout = new CancellationTokenSource(client._options.Timeout, client.Time);
                // The timeout covers connecting, TLS and the welcome. StayAsync does not take this
                // token, so an established link outlives the timeout and only _abandoned still
                // reaches it.
                using var attempt = CancellationTokenSource.CreateLinkedTokenSource(timeout.Token, _abandoned.Token);
                using var socket = new TcpClient { NoDelay = true };
                await socket.ConnectAsync(address, port, attempt.Token);

                // From here on the server has been reached, so an exception counts as a lost
                // connection and no longer as a failed connect.
                failure = ErrorKind.ConnectionLost;
                await using var stream = new SslStream(socket.GetStream());
                await stream.AuthenticateAsClientAsync(SecurityOptions(address), attempt.Token);
                await JoinAsync(stream, version, attempt.Token);
            }
            catch (Exception exception)
            {
                Refuse(ErrorInfo.From(exception, failure));
            }
        }

        private SslClientAuthenticationOptions SecurityOptions(string address) =>
            new()
            {
                TargetHost = address,
                RemoteCertificateValidationCallback = (_, certificate, chain, errors) =>
                    Certificates.IsTrusted(certificate, chain, errors, client.TrustedCertificate),
            };

        private async Task JoinAsync(SslStream stream, Guid version, CancellationToken cancel)
        {
            var sentAt = client.Milliseconds;
            await stream.WriteAsync(Frame.Encode(FrameKind.Hello, version.ToByteArray()), cancel);
            var answer = await Frame.ReadAsync(stream, cancel);
            if (answer.Kind == FrameKind.WrongVersion)
            {
                Refuse(new(ErrorKind.VersionMismatch, "The server speaks another version of the protocol."));
                return;
            }

            var welcome = new Message(answer.Body);
            if (
                answer.Kind != FrameKind.Welcome
                || !welcome.TryRead(out HostId id)
                || !welcome.TryRead(out long serverTime)
            )
                throw new InvalidDataException("The server's answer is no welcome.");

            // One round trip gives the clock its first sample: when the hello left, the server's
            // time, and when the answer was here.
            _clock.AddSample(sentAt, serverTime, client.Milliseconds);
            var link = new Link(stream, client._options);
            var secured = new ErrorInfo(ErrorKind.Success, $"Secured with {stream.NegotiatedCipherSuite}.");
            Post(() => client.Information?.Invoke(secured));
            // The id and the server time have been read, so the bytes from Position on are the
            // server's reply to the game.
            Post(() => Join(link, id, answer.Body[welcome.Position..]));
            await StayAsync(link);
        }

        private async Task StayAsync(Link link)
        {
            // If the session was abandoned before this line, Register calls Close at once, so the
            // request is not missed.
            using var closing = _abandoned.Token.Register(link.Close);
            var reason = await link.RunAsync(Receive, () => Ping(link), ErrorKind.ClosedByServer);
            // Posted ahead of the end, so that the Error handler runs before Left.
            if (reason.Kind == ErrorKind.BadFrame)
                client.PostError(Events, HostId.Server, reason);
            End(() => client.Left?.Invoke(reason));
        }

        /// <summary>
        /// Runs in the pump. Link, id and clock are in place before the handler is called, so it
        /// can use the connection at once.
        /// </summary>
        private void Join(Link link, HostId id, byte[] reply)
        {
            (_joinedLink, HostId) = (link, id);
            client._clock = _clock;
            client.JoinCompleted?.Invoke(ErrorInfo.Success, reply);
        }

        private void Ping(Link link)
        {
            // The ping carries its own sending time and the pong brings it back, so no list of
            // open pings is needed.
            var ping = new Message();
            ping.Write(client.Milliseconds);
            link.Send(FrameKind.Ping, ping.Bytes);
        }

        private void Receive(Frame frame)
        {
            // Pongs are not queued, because waiting for the pump would lengthen the measured round
            // trip. One that is too short is ignored.
            if (frame.Kind != FrameKind.Pong)
            {
                Post(() => client.Deliver(HostId.Server, frame));
                return;
            }

            var pong = new Message(frame.Body);
            if (pong.TryRead(out long sentAt) && pong.TryRead(out long serverTime))
                _clock.AddSample(sentAt, serverTime, client.Milliseconds);
        }

        private void Refuse(ErrorInfo reason) => End(() => client.JoinCompleted?.Invoke(reason, []));

        // The client is idle before the handler runs, which may well connect again.
        private void End(Action raise)
        {
            Post(() =>
            {
                client.Disconnect();
                raise();
            });
            // Set only after the event is posted, so whoever sees HasEnded can rely on the end
            // having been queued.
            _hasEnded = true;
        }

        private void Post(Action raise) => Events.Post(HostId.Server, raise);
    }
}
