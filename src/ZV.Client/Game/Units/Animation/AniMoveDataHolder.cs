namespace ZV;

/// <summary>All move data, by name.</summary>
public sealed class AniMoveDataHolder()
    : NamedAssetContainer<AniMoveDataHolder, AniMoveData>(Constants.ANIMOVE_DATA_PATH)
{
    public AniMoveData? get(string name) => Find(name);
}
