using ZV.Engine;
using ZV.Toolkit;

namespace ZV.Dev;

/// <summary>Paints every sprite of the theme, and shows every layout with its texts.</summary>
internal sealed class LayoutCheck : ICheck
{
    public string Name => "layouts";

    public IEnumerable<string> Run()
    {
        Layouts.LoadTexts();
        Theme.Current.Check();
        foreach (var path in Layouts.Paths())
        {
            if (Resources.Load<Template>(path)?.Root.CopyDormant() is not { } layout)
                continue;

            Layouts.Show(layout);
            Frame.Run(0);
            layout.Transform.Root.SceneObject.DestroyNow();
        }
        return [];
    }
}
