/*
 * Fills the banner from a server group and the player's hero record on it, marking each alliance
 * that has a count, or the recommendation if neither does.
 */
using SharedWeb;

namespace ZV.UI;

/// <summary>The title screen's banner of the chosen server group.</summary>
public sealed class WigTitleServerSelect : Widget
{
    private Label _serverName = null!;
    private Grid _marks = null!;
    private SceneObject _verereMark = null!;
    private SceneObject _zivaradiMark = null!;
    private SceneObject _recommendedMark = null!;

    public string GetSelectedServerName() => _serverName.Text;

    public void ShowSelectedServer(
        ResGetServerGroupInfos_ServerGroupData serverGroupData,
        CNMyHeroServerInfoData myHeroServerInfoData
    )
    {
        _verereMark.SetActive(myHeroServerInfoData.CountIn(AllianceType.Verere) is not null);
        _zivaradiMark.SetActive(myHeroServerInfoData.CountIn(AllianceType.Zivaradi) is not null);
        // Reads the two marks set just above, so it must follow them. Reposition comes after all
        // three, once it is settled which marks are shown.
        _recommendedMark.SetActive(serverGroupData.IsRecommand && !_verereMark.ActiveSelf && !_zivaradiMark.ActiveSelf);
        _marks.Reposition();
        _serverName.Text = ServerGroups.NameOf(serverGroupData);
    }
}
