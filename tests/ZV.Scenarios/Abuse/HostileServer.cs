using Shared;
using ZV.Network;
using ZV.TestServer;
using static ZV.Scenarios.HostileValues;

namespace ZV.Scenarios;

/// <summary>
/// Every message of the game server arrives unasked in the running world: blank, likely, wild, and with damaged bytes.
/// Only the last two kinds may make a handler throw. No frame may, and in the end the game still plays.
/// <c>HOSTILE_SEED</c> makes other values.
/// </summary>
public sealed class HostileServer : Scenario
{
    private const float FrameSeconds = 0.1f;
    private const float StallSeconds = 3;
    private const float AftermathSeconds = 10;
    private const float WayBackSeconds = 180;
    private const int CompanyEvery = 12;
    private const int GoneUnit = 9999;
    private const long OtherHero = 77;
    private const string HandlerFailed = "예외!!";
    private const string NobodyAsked = "An answer came, but";

    private readonly MessageForge _forge = new();
    private readonly Dictionary<string, string> _broken = [];
    private readonly Queue<string> _trail = [];
    private (int Zone, Vector3 Position) _home;
    private bool _isFair;
    private Player _player = null!;
    private GameServer _server = null!;
    private Random _random = null!;
    private HostileValues _values = null!;

    private bool IsPlaying => _player.IsInWorld && Interface.client<IGame>().isConnected();

    private string Trail => string.Join(", ", _trail);

    protected override void Play(Player player)
    {
        _random = new(int.Parse(Environment.GetEnvironmentVariable("HOSTILE_SEED") ?? "0"));
        (_player, _server) = (player, player.StartOnlineInField().Game);
        _values = new(_random);
        _home = (_server.Player.Hero.LastZoneZParamID, _server.Player.Position);
        player.ThrowErrors();
        player.Host.FrameTime = FrameSeconds;

        Log.Written += Notice;
        try
        {
            SendEverything(Temper.Blank);
            SendEverything(Temper.Likely);
            SendEverything(Temper.Wild);
            SendEverything(Temper.Likely, damaged: true);
        }
        finally
        {
            Log.Written -= Notice;
            player.TakeErrors();
            player.MissingAssets.Clear();
            foreach (var (exception, trail) in _broken)
                Log.Error($"After {trail}: {exception}");
        }

        var before = _server.Player.Position;
        player.Press(Key.W, heldSeconds: 1);
        player.WaitUntil(() => _server.Player.Position != before);
    }

    private static bool IsThere(int unit) => UnitWith(unit)?.isCorpse() == false;

    // One that reaches the engine has cost a frame. A handler's is caught by the connection, and logged as text.
    private void Notice(LogEntry entry)
    {
        if (entry.Exception is { } exception)
            _broken.TryAdd($"{exception}", Trail);
        else if (_isFair && entry.Message.Contains(HandlerFailed) && !entry.Message.Contains(NobodyAsked))
            _broken.TryAdd(entry.Message, Trail);
    }

    private void SendEverything(Temper temper, bool damaged = false)
    {
        (_values.Mood, _isFair) = (temper, temper != Temper.Wild && !damaged);
        var ids = GameS2C.Common.RmiIDList.ToArray();
        _random.Shuffle(ids);
        foreach (var (place, id) in ids.Index())
        {
            if (place % CompanyEvery == 0 || !IsPlaying)
                BringCompany();

            var bytes = _forge.Write(id, _values);
            _trail.Enqueue($"{MessageForge.NameOf(id)}({(damaged ? "Damaged" : temper)})");
            if (_trail.Count > 4)
                _trail.Dequeue();
            _server.Send.SendRaw(_server.Client, id, damaged ? Damage(bytes) : bytes);
            _player.Step();
        }

        _player.Wait(AftermathSeconds);
        _server.Expel(ClientExpelReason.DuplicateLogin);
        _player.Step(2);
        FindTheWayBack();
    }

    private byte[] Damage(byte[] bytes)
    {
        for (var left = Math.Min(bytes.Length, 1 + _random.Next(4)); left > 0; left--)
            bytes[_random.Next(bytes.Length)] = (byte)_random.Next(256);
        return _random.Next(4) == 0 ? bytes[.._random.Next(bytes.Length + 1)] : bytes;
    }

    /// <summary>Gives the messages a monster and another hero to speak of.</summary>
    private void BringCompany()
    {
        FindTheWayBack();
        Rng.Seed(_random.Next());
        var place = MyHero!.getPosition();
        _values.Place = place;
        if (_values.Units is [_, var monster, var hero, _] && IsThere(monster) && IsThere(hero))
            return;

        _values.Heroes = [_server.Player.Hero.HIDX, OtherHero];
        _values.Units =
        [
            GameServer.HeroUnit,
            _server.Spawn("M_Wolf", place + Vector3.UnitX * 3),
            _server.Introduce(OtherHero, "Wren", place - Vector3.UnitX * 3),
            GoneUnit,
        ];
        _player.Step(3);
    }

    // A message may rightly start a load or end the session. A server that leaves the client waiting hangs up in the
    // end.
    private void FindTheWayBack()
    {
        var (progress, stalled) = (-1, 0);
        for (float waited = 0; !IsPlaying; waited++)
        {
            // The test server takes the client at its word, and would put the hero into any map that it asked for.
            (_server.Player.Hero.LastZoneZParamID, _server.Player.Position) = _home;
            stalled = progress == Loading.Instance.GetTotalPrograss() ? stalled + 1 : 0;
            progress = Loading.Instance.GetTotalPrograss();
            if (waited > WayBackSeconds)
                throw new TimeoutException(
                    $"No way back after {Trail}. The state is {_player.State}, and the screen says: {string.Join(" | ", _player.Texts())}"
                );

            if (stalled == StallSeconds && _player.State == GameState.Type.World)
                _server.Expel(ClientExpelReason.DuplicateLogin);
            if (Array.Find(["Button_1", "touchToStart"], _player.CanClick) is { } button)
                _player.ClickAt(Player.MiddleOf(_player.Find(button)!));
            else if (_player.State == GameState.Type.Character && !_player.IsLoading)
                _player.EnterWorld();
            _player.Wait(1);
        }
    }
}
