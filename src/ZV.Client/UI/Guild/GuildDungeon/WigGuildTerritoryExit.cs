namespace ZV.UI;

/// <summary>The button that takes the hero out of the guild's territory.</summary>
public sealed class WigGuildTerritoryExit : Widget
{
    private SceneObject _btnExit = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnExit.OnTap(() => Logic.GuildTerritory.TravelByPortal(Logic.GuildTerritory.ReqEscapeGuildTerritory));
    }
}
