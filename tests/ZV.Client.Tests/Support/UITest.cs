using ZV.Toolkit;
using ZV.UI;

namespace ZV.Tests;

/// <summary>
/// An account in a world without a map, with the interface's root and a world screen that has no display. It is
/// driven by the pointer, in canvas units from the middle of the screen.
/// </summary>
public abstract class UITest : AccountTest
{
    private const int DragSteps = 10;

    /// <param name="design">Rows to add to the sample's, or to replace.</param>
    protected UITest(string? design = null)
        : base(design)
    {
        World._createSingleton();
        MainUI = StartInterface();
    }

    protected static MessageBoxManager Boxes => MessageBoxManager.Instance;

    protected WorldMainUI MainUI { get; }

    /// <summary>Gives the world that exists an interface.</summary>
    internal static WorldMainUI StartInterface()
    {
        World.Instance.EscapeManager = new();
        UIPrefabContainer._createSingleton(Manager.UIPrefabPath, nameof(UIPrefabContainer));
        Manager._createSingleton();
        Manager.Instance.Init();
        var screen = Manager.Instance.InstallScreen(new SceneObject("Screen").AddComponent<WorldMainUI>());
        World.Instance.setMainUI(screen);
        return screen;
    }

    /// <summary>The first active node of that name, in the whole interface or under a part of it.</summary>
    protected static SceneObject Node(string name, Component? within = null) =>
        (within ?? Manager.Instance.transform)
            .GetComponentsInChildren<Transform>()
            .FirstOrDefault(node => node.Name == name)
            ?.SceneObject
        ?? throw new InvalidOperationException($"'{name}' is not shown.");

    /// <summary>What the active labels under a part of the interface say.</summary>
    protected static List<string> Texts(Component within) =>
        [
            .. within
                .GetComponentsInChildren<Label>()
                .Where(label => label.Enabled && label.Text != "")
                .Select(label => label.Text),
        ];

    protected static Vector2 MiddleOf(SceneObject node) =>
        (node.GetComponent<Element>()?.WorldRect.Center ?? node.Transform.Position.XY) / Canvas.WorldUnitsPerUnit;

    /// <summary>Puts a layout on the screen.</summary>
    protected T ShowLayout<T>(string layout)
        where T : Component
    {
        var piece = ResourceManager.Instance.Load<T>(Manager.UIPrefabPath, layout)!;
        Manager.Instance.AttachToChild(piece.SceneObject, Manager.Layer.TOP, 0);
        Host.Step();
        return piece;
    }

    protected void Tap(string name, Component? within = null) => Tap(Node(name, within));

    protected void Tap(SceneObject node) => Tap(MiddleOf(node));

    protected void Tap(Vector2 point) => Hold(point, 0);

    protected void Hold(Vector2 point, float seconds)
    {
        MoveTo(point);
        Press(true);
        Host.Run(seconds);
        Press(false);
    }

    protected void Drag(Vector2 from, Vector2 to)
    {
        MoveTo(from);
        Press(true);
        for (var step = 1; step <= DragSteps; step++)
            MoveTo(Vector2.Lerp(from, to, (float)step / DragSteps));
        Press(false);
    }

    protected void MoveTo(Vector2 point)
    {
        Input.FeedMouseMove(Canvas.WorldToScreen(new Vector3(point, 0) * Canvas.WorldUnitsPerUnit));
        Host.Step();
    }

    protected void Press(bool down)
    {
        Input.FeedMouseButton(MouseButton.Left, down);
        Host.Step();
    }

    protected void SetKey(Key key, bool down)
    {
        Input.FeedKey(key, down);
        Host.Step();
    }

    protected void Strike(Key key)
    {
        SetKey(key, true);
        SetKey(key, false);
    }

    protected void PressBack()
    {
        World.Instance.EscapeManager.OnTouchEscapeKey();
        Host.Step();
    }
}
