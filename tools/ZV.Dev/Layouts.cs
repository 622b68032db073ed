using ZV.Engine;
using ZV.Toolkit;
using ZV.UI;

namespace ZV.Dev;

/// <summary>Finds the content's layouts, and shows them without running the game.</summary>
internal static class Layouts
{
    /// <summary>Everything under a "ui" folder that stands on its own.</summary>
    public static IEnumerable<string> Paths() =>
        from file in Resources.Files
        where file.Extension == Markup.Extension && file.Path.StartsWith("ui/", StringComparison.OrdinalIgnoreCase)
        where Markup.StandsAlone(file)
        select file.Key;

    public static void LoadTexts()
    {
        LayoutCaptions.Install();
        if (ZParam.IsLoaded)
            return;

        ZParam.InitByBytes(Resources.Load<TextAsset>("gamedata/ziv")!.Bytes);
        StringTable.InitAnotherLanguageText(Resources.Load<TextAsset>("gamedata/languagedata/EN")!.Bytes);
    }

    /// <summary>Puts a dormant copy on a canvas, less the game's own classes, which expect a running game.</summary>
    public static void Show(SceneObject layout)
    {
        foreach (var component in layout.GetComponentsInChildren<Component>(includeInactive: true))
        {
            if (component.GetType().Assembly == typeof(ZParam).Assembly && component is not Element)
                component.DestroyNow();
        }
        layout.SetActive(true);
        layout.Wake(layout.GetComponent<Canvas>() == null ? new SceneObject().AddComponent<Canvas>().Transform : null);
    }
}
