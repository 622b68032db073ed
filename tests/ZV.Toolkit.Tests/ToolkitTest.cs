/*
 * Drives a headless engine so that derived tests can show markup, point and click, and look at the
 * result. The input helpers feed the static Input and then step Host, so the effect of one frame
 * is in place when they return. Log, Captions and Input are shared by the whole process, which is
 * why tests here must not run in parallel.
 */
global using System.Numerics;
global using ZV.Engine;
using ZV.Tests;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace ZV.Toolkit.Tests;

/// <summary>
/// Gives each test a fresh engine with the real theme and a canvas, and fails it on errors that it did not take.
/// </summary>
public abstract class ToolkitTest : IDisposable
{
    /// <summary>
    /// The initializer runs ahead of the constructor's body, so the log exists before the host
    /// starts.
    /// </summary>
    private readonly ErrorLog _errors = new();

    protected ToolkitTest()
    {
        Log.ConsoleLevel = null;
        Host = new HeadlessHost();
        Captions.Source = null;
        Root = new SceneObject("Root").AddComponent<Canvas>().Transform;
    }

    protected HeadlessHost Host { get; }

    protected Transform Root { get; }

    public void Dispose()
    {
        // The host goes first, so that the error log is still there for whatever its shutdown
        // reports.
        Host.Dispose();
        _errors.Dispose();
    }

    protected SceneObject Show(string xml)
    {
        var layout = Markup.Parse(xml).Instantiate(Root);
        Host.Step();
        return layout;
    }

    /// <summary>
    /// An unknown name ends in a NullReferenceException, as the ! checks nothing.
    /// </summary>
    protected SceneObject Node(string name) => Root.FindInTree(name)!.SceneObject;

    protected T Get<T>(string name)
        where T : class => Node(name).GetComponent<T>()!;

    /// <summary>An element's box on the canvas, rounded to whole units.</summary>
    protected Rect BoxOf(string name)
    {
        var box = Get<Element>(name).LocalRect.Transformed(Node(name).Transform.MatrixTo(Root));
        return new(Vector2.Round(box.Min), Vector2.Round(box.Size));
    }

    protected static Vector2 OnScreen(float x, float y) =>
        Canvas.WorldToScreen(new Vector3(x, y, 0) * Canvas.WorldUnitsPerUnit);

    protected static string? HitAt(float x, float y) => Pointer.HitAt(OnScreen(x, y))?.Name;

    protected void MoveTo(float x, float y)
    {
        Input.FeedMouseMove(OnScreen(x, y));
        Host.Step();
    }

    protected void Button(bool down)
    {
        Input.FeedMouseButton(MouseButton.Left, down);
        Host.Step();
    }

    protected void Click(string name) => Click(BoxOf(name).Center.X, BoxOf(name).Center.Y);

    protected void Click(float x, float y) => Drag(new(x, y), new(x, y));

    /// <summary>
    /// Each of the ten moves gets its own frame. With release false the button stays down, and the
    /// test must call Button(false) itself.
    /// </summary>
    protected void Drag(Vector2 from, Vector2 to, bool release = true)
    {
        const int Steps = 10;
        MoveTo(from.X, from.Y);
        Button(true);
        for (var i = 1; i <= Steps; i++)
            MoveTo(float.Lerp(from.X, to.X, i / (float)Steps), float.Lerp(from.Y, to.Y, i / (float)Steps));
        if (release)
            Button(false);
    }

    protected List<string> TakeErrors() => _errors.Take();
}
