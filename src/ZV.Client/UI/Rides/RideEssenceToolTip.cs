/*
 * Fills a tooltip with an essence's name and one line for each stat offer. SetEssenceInfo only
 * writes the content; the caller shows the tooltip, and a tap on its background hides it.
 */
namespace ZV.UI;

/// <summary>What an essence gives now, and what it will give once the mount has grown.</summary>
public sealed class RideEssenceToolTip : Component
{
    private SceneObject _background = null!;
    private Label _essenceName = null!;
    private List<StatUIInfo> _seletedStatUIInfos = [];

    public void SetEssenceInfo(bool isSummoned, RideEssenceInfo rideEssenceInfo, List<RideStatOpenInfo> statOpenInfos)
    {
        var row = rideEssenceInfo.DataRideEssence;
        _essenceName.Text = isSummoned ? CompanionLook.EssenceTitle(row) : StringTable.GetString(row.EssenceName);
        // An essence of an unsummoned mount gives nothing yet, so the offers are held against an
        // empty set.
        var held = isSummoned ? rideEssenceInfo.CalcEquipStat() : [];
        _seletedStatUIInfos.Fill(statOpenInfos, (line, offer) => line.ShowOfEssence(offer, held));
    }

    protected override void OnCreate() => _background.OnTap(() => this.SetShown(false), offset: false);
}
