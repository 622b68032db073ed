namespace ZV;

/// <summary>The authored time-scale curves, by name.</summary>
public sealed class TimeScaleDataContainer() : NamedAssetContainer<TimeScaleDataContainer, TimeScaleData>(Folder)
{
    public const string Folder = "GameData/TimeScaleData";

    public TimeScaleData? getData(string name) => Find(name);
}
