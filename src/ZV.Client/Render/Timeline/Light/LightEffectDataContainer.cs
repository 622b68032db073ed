/*
 * Ties the inherited lookup by name to the folder that holds the flashes' assets.
 */
namespace ZV;

/// <summary>The authored flashes, by name.</summary>
public sealed class LightEffectDataContainer() : NamedAssetContainer<LightEffectDataContainer, LightEffectData>(Folder)
{
    public const string Folder = "GameData/LightEffect";

    public LightEffectData? getData(string name) => Find(name);
}
