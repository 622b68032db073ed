using ZV.Engine;
using ZV.UI;

namespace ZV.Dev;

/// <summary>A window as its class opens it, by its id. "--back ID" names the window that it was opened from.</summary>
internal sealed class WindowShot : IShotKind
{
    public string Name => "window";

    // Most windows need more of the game than the stage has, so none is pictured unasked.
    public IEnumerable<string> List() => [];

    public bool Stage(HeadlessHost host, string name, ShotOptions options)
    {
        if (!Enum.TryParse(name, out WinID id) || InterfaceStage.Open().GetWindow(id) is not { } window)
            return false;

        window.Open(Enum.TryParse(options.Text("back"), out WinID back) ? back : WinID.NONE);
        host.Run(options.Number("time") ?? 1);
        return true;
    }
}
