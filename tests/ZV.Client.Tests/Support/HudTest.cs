/*
 * Writes a world screen layout at run time and installs it in place of the current screen, so that
 * chosen widgets can be tested without the full display.
 */
using ZV.UI;

namespace ZV.Tests;

/// <summary>An interface whose world screen holds the named parts of the display.</summary>
public abstract class HudTest(string? design = null) : UITest(design)
{
    protected WorldMainUI Screen { get; private set; } = null!;

    protected T Show<T>(params string[] others)
        where T : Widget
    {
        // The wanted widget comes last: Show<Foo>("Bar") gives "UIPrefab_Bar UIPrefab_Foo".
        var parts = string.Join(' ', others.Append(typeof(T).Name).Select(name => $"UIPrefab_{name}"));
        var layout = $"Screens/{typeof(T).Name}";
        AddContent($"{layout}.xml", $"""<WorldScreen parts="{parts}" />""");
        // The old screen goes at once, so two world screens never stand side by side.
        MainUI.SceneObject.DestroyNow();
        Screen = Manager.Instance.InstallScreen(ResourceManager.Instance.Load<WorldMainUI>(layout)!);
        World.Instance.setMainUI(Screen);
        Manager.RecalculatePanelDepth(Screen.SceneObject);
        Host.Step(2);
        return Screen.GetWidget<T>()!;
    }
}
