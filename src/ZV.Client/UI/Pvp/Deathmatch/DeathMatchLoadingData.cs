namespace ZV.UI;

/// <summary>The heroes at a deathmatch's first and second spawn point.</summary>
public sealed class DeathMatchLoadingData : LoadingScreenData
{
    public Shared.HeroSimpleData2? playerData_1;
    public Shared.HeroSimpleData2? playerData_2;
}
