/*
 * Looks up authored curve pairs by name among the templates its base class loads.
 */
namespace ZV;

/// <summary>All curve data, by name.</summary>
public sealed class CurveDataContainer() : NamedAssetContainer<CurveDataContainer, CurveData>(Folder)
{
    public const string Folder = "GameData/Curve";

    public CurveData? getCurve(string name) => Find(name);
}
