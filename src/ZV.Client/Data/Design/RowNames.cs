namespace ZV;

/// <summary>Lets markup refer to a row by its name, also one that code does not know by name.</summary>
internal static class RowNames
{
    private static Dictionary<string, int>? _builtIn;

    // The workbench reads markup without starting the game.
    private static Dictionary<string, int>? Table =>
        ResourceManager.Exists
            ? ZParam.GetZPararmKeyTable()
            : _builtIn ??= Json.Deserialize<Dictionary<string, int>>(
                Resources.Load<TextAsset>("GameData/ZParamKey")?.Text ?? "{}"
            );

    [MarkupValue]
    private static _ID_Monster? Monster(string name) => (_ID_Monster?)Find(name);

    [MarkupValue]
    private static _ID_Gimmick? Gimmick(string name) => (_ID_Gimmick?)Find(name);

    [MarkupValue]
    private static _ID_Map? Map(string name) => (_ID_Map?)Find(name);

    private static int? Find(string name) => Table?.TryGetValue(name, out var id) == true ? id : null;
}
