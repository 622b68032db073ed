using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// Clicks, drags and types at random, with a liking for what it has not touched yet, and notices locked input.
/// </summary>
internal sealed class Paws(Player player, Random random)
{
    private const float LockedSeconds = 60;
    private const int TrailLength = 12;

    private static readonly Key[] _keys =
    [
        Key.W,
        Key.A,
        Key.S,
        Key.D,
        Key.Space,
        Key.Digit1,
        Key.Digit2,
        Key.Digit3,
        Key.Digit4,
        Key.Tab,
        Key.LeftShift,
        Key.Enter,
        Key.Backspace,
        Key.Escape,
    ];

    private static readonly string[] _waysOut = ["close", "back", "exit", "help", "addbutton"];
    private static readonly string[] _words =
    [
        "Rowan",
        "0",
        "99999999999",
        "-1",
        " ",
        "{0} [ff0000]",
        "용사 🗡",
        new('W', 90),
    ];

    private readonly Dictionary<string, int> _touches = [];
    private readonly SortedSet<WinID> _windows = [];
    private readonly Queue<string> _trail = [];
    private float _lastFree = Time.Real;
    private int _acts;

    public string Summary =>
        $"{_acts} acts on {_touches.Count} controls in {_windows.Count} windows; never opened: "
        + string.Join(", ", Enum.GetValues<WinID>().Except(_windows));

    private string Trail => $"at {Time.Real:0.0} s, after:\n  {string.Join("\n  ", _trail)}";

    private Vector2 Anywhere => new(random.Next(Screen.Width), random.Next(Screen.Height));

    public void Fumble()
    {
        var target = ChooseTarget();
        WatchForLocks(target is not null);
        var roll = random.Next(100);
        if (Input.IsTyping && roll < 60)
            Type(_words[random.Next(_words.Length)]);
        else if (roll < 4)
            Press(_keys[random.Next(_keys.Length)], random.Next(2) * random.NextSingle());
        else if (roll < 8 || target is not var (path, pixel))
            Do("a stray click", () => player.ClickAt(Anywhere));
        else
            Touch(path, pixel, roll);
    }

    public void Press(Key key, float heldSeconds = 0) => Do($"key {key}", () => player.Press(key, heldSeconds));

    public void ClickCaption(string caption) =>
        Do(
            caption,
            () =>
            {
                var label = Scenes
                    .FindAll<Label>()
                    .First(label => label.IsActiveAndEnabled && label.Text.Contains(caption));
                player.ClickAt(Player.MiddleOf(label.SceneObject));
            }
        );

    /// <summary>Errors are logged again together with what led to them.</summary>
    public void Do(string what, Action act)
    {
        _acts++;
        _trail.Enqueue(what);
        if (_trail.Count > TrailLength)
            _trail.Dequeue();

        var errors = player.ErrorCount;
        Guard.Run(act);
        player.Step(random.Next(3));
        if (player.ErrorCount > errors)
            Log.Error($"That was {Trail}");
        if (player.State == GameState.Type.World && WorldScreen.TopWindow is { } window)
            _windows.Add(window.eWindowID);
    }

    public TimeoutException Stuck(string how) =>
        new($"{how} {Trail}\nThe state is {player.State}, and the screen says: {string.Join(" | ", player.Texts())}");

    // The cells of a list count as one control, or a long list would draw all the attention.
    private static string PathOf(Transform? node) =>
        node is null
            ? ""
            : $"{PathOf(node.Parent)}/{(node.Parent?.ChildCount > 12 ? string.Concat(node.Name.Where(letter => !char.IsDigit(letter))) : node.Name)}";

    private void Type(string text) => Do($"typing '{text}'", () => Input.FeedText(text));

    private (string Path, Vector2 Pixel)? ChooseTarget()
    {
        foreach (
            var alike in Scenes
                .FindAll<TouchBox>()
                .Where(box => box.IsActiveAndEnabled)
                .GroupBy(box => PathOf(box.Transform))
                .OrderBy(alike => Reluctance(alike.Key))
        )
        {
            if (
                alike.OrderBy(_ => random.Next()).Select(Player.InReach).FirstOrDefault(pixel => pixel is not null) is
                { } pixel
            )
                return (alike.Key, pixel);
        }
        return null;
    }

    private void Touch(string path, Vector2 pixel, int roll)
    {
        _touches[path] = _touches.GetValueOrDefault(path) + 1;
        if (roll < 12)
            Do($"dragging {path}", () => player.Drag(pixel, Anywhere));
        else if (roll < 14)
            Do($"holding {path}", () => player.ClickAt(pixel, heldSeconds: 1));
        else if (roll < 16)
            Do($"the wheel on {path}", () => TurnWheel(pixel));
        else if (roll < 20)
            Do($"a double click on {path}", () => Array.ForEach([pixel, pixel], point => player.ClickAt(point)));
        else
            Do(path, () => player.ClickAt(pixel));
    }

    private void TurnWheel(Vector2 pixel)
    {
        Input.FeedMouseMove(pixel);
        Input.FeedWheel(random.Next(-9, 10));
        player.Step();
    }

    // A way out is taken late, so that a window is seen from the inside.
    private double Reluctance(string path)
    {
        const int WayOutHandicap = 12;
        var name = path[path.LastIndexOf('/')..].ToLowerInvariant();
        var leaves = _waysOut.Any(name.Contains) || path.Contains(nameof(WigMainMenu));
        return -Math.Log(1 - random.NextDouble())
            * (1 + _touches.GetValueOrDefault(path))
            * (leaves ? WayOutHandicap : 1);
    }

    private void WatchForLocks(bool anyInReach)
    {
        var obstacle =
            player.IsLoading ? "the loading screen"
            : ButtonHandler.AreAllLocked ? "the lock on all buttons"
            : Ui?.IsWaitingNetworkResponse() == true ? "the wait for an answer"
            : anyInReach ? null
            : "a screen without controls";
        if (obstacle is null)
            _lastFree = Time.Real;
        else if (Time.Real - _lastFree > LockedSeconds)
            throw Stuck($"Input was locked by {obstacle}");
    }
}
