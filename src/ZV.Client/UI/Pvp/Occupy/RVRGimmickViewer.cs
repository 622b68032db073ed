namespace ZV.UI;

/// <summary>Gives its sprite the icon of a kind of strategy object, in the colours of a realm.</summary>
public sealed class RVRGimmickViewer : Behaviour
{
    private GimmickType _type = GimmickType.None;
    private AllianceType _allianceType = AllianceType.None;

    protected override void OnCreate()
    {
        var isOurs = _allianceType == Me.CurrentAlliance;
        var side = isOurs ? "Neutral_2" : "Neutral_1";
        GetComponent<Sprite>()?.SpriteName = _type switch
        {
            GimmickType.BasePoint => isOurs ? "minimap_rvr_league_team_01" : "minimap_rvr_league_team_03",
            GimmickType.Alter => $"ETC_Occupy_Altar_{side}",
            GimmickType.AncientPower => "ETC_Occupy_AncientPower",
            GimmickType.Catapult => $"ETC_Occupy_Catapult_{side}",
            GimmickType.Stable => $"ETC_Occupy_Stable_{side}",
            _ => "",
        };
    }
}
