namespace ZV.Engine;

/// <summary>The layers an object can be on. A mask is an int with one bit for each layer.</summary>
public static class Layers
{
    public const int Default = 0;
    public const int Everything = ~0;

    private static readonly string[] _names =
    [
        "Default",
        "UI",
        "TOOLKIT_UI",
        "Hero",
        "RemoteHero",
        "Enemy",
        "Monster",
        "NPC",
        "Prop",
        "Terrain",
        "Lightmapped_hi",
        "Cam_Collider",
        "DynamicOccludee",
        "CullingUnit",
        "RTT_Hero",
        "HeroPortraitStudio",
        "TalkCameraL",
        "TalkCameraR",
        "Water",
    ];

    /// <summary>The layer of that name, or -1.</summary>
    public static int Find(string name) => Array.IndexOf(_names, name);

    public static string NameOf(int layer) => _names.ElementAtOrDefault(layer) ?? "";

    /// <summary>The mask of the named layers; an unknown name adds nothing.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            mask |= Find(name) is >= 0 and var layer ? 1 << layer : 0;
        return mask;
    }

    public static bool Includes(int mask, int layer) => (mask & (1 << layer)) != 0;
}
