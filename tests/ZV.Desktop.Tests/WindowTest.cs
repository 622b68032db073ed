using System.Numerics;
using ZV.Engine;
using ZV.Tests;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace ZV.Desktop.Tests;

/// <summary>Runs each test in a real window, and fails it on any logged error.</summary>
public abstract class WindowTest : IDisposable
{
    private readonly ErrorLog _errors = new();

    protected WindowTest(WindowMode mode = WindowMode.Windowed)
    {
        Window = new GameWindow(640, 360, mode);
        Host = new DesktopHost(new HostOptions { ContentFolders = [] }, Window);
        Quality.VSyncCount = 0;
    }

    protected GameWindow Window { get; }

    protected DesktopHost Host { get; }

    public void Dispose()
    {
        Host.Dispose();
        Window.Dispose();
        _errors.Dispose();
    }

    protected static SceneObject Build(string xml) => Markup.Parse($"<Node>{xml}</Node>").Instantiate();

    /// <summary>The colour that the first camera shows at a place in the world.</summary>
    protected static Color Seen(float x, float y, float z)
    {
        var point = Camera.All[0].WorldToScreenPoint(new Vector3(x, y, z));
        return Graphics.Capture().GetPixel((int)point.X, (int)point.Y);
    }

    protected static void AssertColor(Color expected, Color actual) =>
        Assert.True((expected - actual).ToVector().Length() < 0.04f, $"Expected {expected}, but saw {actual}.");
}
