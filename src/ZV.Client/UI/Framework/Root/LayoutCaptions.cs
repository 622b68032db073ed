using System.Runtime.CompilerServices;

namespace ZV.UI;

/// <summary>Gives layouts the texts that they name by id.</summary>
public static class LayoutCaptions
{
    [ModuleInitializer]
    public static void Install() => Captions.Source = TextOf;

    // The first screens are up before the design data is, and stay blank where they name a text.
    private static string? TextOf(string name) =>
        EnumNames<_ID_TextTable>.Find(name) is not { } id ? null
        : ZParam.IsLoaded ? id.Text()
        : "";
}
