using ZV.Scenarios;

namespace ZV.Dev;

/// <summary>
/// Headless frames of the real game with its HUD: standing alone, in a brawl, and in one four times the size.
/// </summary>
internal sealed class FightBenchmark : IBenchmark
{
    private const int Monsters = 100;
    private const int Heroes = 40;
    private const int Minute = 1800;
    private const int WarmUps = 6;

    private static readonly TimeSpan _compilingTime = TimeSpan.FromSeconds(0.5);

    public string Name => "fight";

    public IEnumerable<Measurement> Run()
    {
        using var player = new Player();
        player.StartInField();
        // The stepped clock outruns the runtime, which replaces the code that was compiled ahead while the game runs
        // on. Until then, every look at a table by an enum allocates.
        for (var i = 0; i < WarmUps; i++)
        {
            player.Step(Minute / 3);
            Thread.Sleep(_compilingTime);
        }
        var standing = Timing.Frames(Minute, () => player.Step());
        var (fight, collections) = Fight(player, 1);
        var (larger, _) = Fight(player, 4);
        player.ThrowErrors();
        return
        [
            new("frame, standing in the field", standing.Mean, "ms"),
            new("allocated in it", standing.Bytes, "bytes", 50),
            new($"frame with {Monsters} monsters and {Heroes} heroes, mean", fight.Mean, "ms", 2),
            new("99th percentile", fight.Percentile99, "ms", 6),
            new("allocated in it", fight.Bytes, "bytes", 8192),
            new("full collections in a minute of it", collections, "", 0),
            new("frame with four times the units", larger.Mean / fight.Mean, "times", 4.5),
        ];
    }

    private static (FrameCosts Costs, int FullCollections) Fight(Player player, int scale)
    {
        var crowd = new Crowd(player.Receiver, Monsters * scale, Heroes * scale);
        crowd.Enter();
        Timing.Frames(Minute / scale, Frame);
        GC.Collect();
        var before = GC.CollectionCount(2);
        var costs = Timing.Frames(Minute / scale, Frame);
        var collections = GC.CollectionCount(2) - before;
        crowd.Leave();
        player.Wait(5);
        return (costs, collections);

        void Frame()
        {
            crowd.Tick();
            player.Step();
        }
    }
}
