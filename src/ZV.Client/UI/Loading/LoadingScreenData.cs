namespace ZV.UI;

/// <summary>What a loading screen is told about the place being loaded.</summary>
public class LoadingScreenData;

/// <summary>The map or dungeon being entered.</summary>
public sealed class NormalLoadingData : LoadingScreenData
{
    public int DestinationMapID { get; set; }
}
