namespace ZV.UI;

/// <summary>The two teams that the arena's loading screen presents.</summary>
public sealed class ArenaLoadingData : LoadingScreenData
{
    public List<Shared.HeroSimpleData2> TeamData_Verere = [];
    public List<Shared.HeroSimpleData2> TeamData_Zivaradi = [];
}
