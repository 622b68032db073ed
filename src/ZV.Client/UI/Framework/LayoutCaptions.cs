using System.Runtime.CompilerServices;

namespace ZV.UI;

/// <summary>Gives layouts the texts that they name by id.</summary>
public static class LayoutCaptions
{
    [ModuleInitializer]
    public static void Install() => Captions.Source = TextOf;

    // The first screens are up before the design data is, and stay blank where they name a text.
    private static string? TextOf(string name) =>
        !Enum.TryParse(name, out _ID_TextTable id) ? null
        : ZParam.IsLoaded ? StringTable.GetString(id)
        : "";
}
