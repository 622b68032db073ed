/*
 * Checks which listeners the Updater ticks, in what order, and how changes behave between and
 * during ticks. The first test turns a short script into calls on the shared Updater, and the
 * second changes the registrations from inside a tick. Listener reports each tick to _ticks, in
 * lower case for update and in upper case for lateUpdate.
 */
namespace ZV.Tests;

public sealed class UpdaterTests : ClientTest
{
    private readonly List<string> _ticks = [];

    // Each word is one call: +x add, !x start, ~x stop, -x remove, u and l a tick. Listener w always updates, n never.
    [Theory]
    [InlineData("!a !b u l", "b a B A")]
    [InlineData("+a u !a u", "a")]
    [InlineData("!n u", "")]
    [InlineData("!a !b ~a +a u", "b a")]
    [InlineData("!a !b ~a u +a u", "b a b")]
    [InlineData("!a -a u +a l l", "A A")]
    [InlineData("!w ~w u -w u", "w")]
    public void ListenersAreTickedNewestFirstWhileRegistered(string script, string ticks)
    {
        var updater = Updater.Instance;
        var listeners = new Dictionary<char, Listener>
        {
            ['a'] = new("a", UpdateType.Update | UpdateType.LateUpdate, _ticks.Add),
            ['b'] = new("b", UpdateType.Update | UpdateType.LateUpdate, _ticks.Add),
            ['w'] = new("w", UpdateType.Update | UpdateType.WithAlwaysUpdate, _ticks.Add),
            ['n'] = new("n", UpdateType.None, _ticks.Add),
        };
        var calls = new Dictionary<char, Action<Listener>>
        {
            ['+'] = updater.Add,
            ['!'] = updater.Start,
            ['~'] = updater.Stop,
            ['-'] = updater.Remove,
            ['u'] = _ => updater.update(0),
            ['l'] = _ => updater.lateUpdate(0),
        };

        // The last character names the listener. For u and l there is none, so null is passed,
        // which those two actions ignore.
        foreach (var word in script.Split(' '))
            calls[word[0]](listeners.GetValueOrDefault(word[^1])!);

        Assert.Equal(ticks, string.Join(' ', _ticks));
    }

    [Fact]
    public void ChangesDuringATickTakeEffectWithoutSkippingAnyone()
    {
        Listener Create(string name) => new(name, UpdateType.Update, _ticks.Add);
        var (first, removed, added) = (Create("first"), Create("removed"), Create("added"));
        Updater.Instance.Start(first);
        Updater.Instance.Start(removed);
        // Being the newest, this listener runs first. In the first tick it removes one listener
        // before its turn and starts another that has to wait, so only first is ticked; in the
        // second, added goes ahead of first. Repeating both calls in that tick changes nothing.
        Updater.Instance.Start(
            new Listener(
                "",
                UpdateType.Update,
                _ =>
                {
                    Updater.Instance.Remove(removed);
                    Updater.Instance.Start(added);
                }
            )
        );

        Host.Step(2);

        Assert.Equal(["first", "added", "first"], _ticks);
    }

    private sealed class Listener(string name, UpdateType type, Action<string> ticked) : IUpdateListener
    {
        public UpdateType UpdateType { get; set; } = type;

        public void update(float elapsed_time) => ticked(name);

        public void lateUpdate(float elapsed_time) => ticked(name.ToUpperInvariant());

        /// <summary>
        /// None of the tests expects this word, so a fixed tick would make the comparison fail.
        /// </summary>
        public void fixedUpdate(float elapsed_time) => ticked("fixed");
    }
}
