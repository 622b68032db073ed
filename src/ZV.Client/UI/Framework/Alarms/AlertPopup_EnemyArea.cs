namespace ZV.UI;

/// <summary>Warns that the map belongs to the other realm.</summary>
public sealed class AlertPopup_EnemyArea : AlertPopup
{
    private Picture _enemyAllianceIcon = null!;
    private Label _enemyAllianceName = null!;

    public void Show(AllianceType enemyAlliance)
    {
        if (!enemyAlliance.IsRealm)
            return;

        _enemyAllianceIcon.ShowCrest(enemyAlliance);
        _enemyAllianceName.Text = enemyAlliance.Name;
        Hold(Config.PortalQuestPopup_RemainTime);
    }
}
