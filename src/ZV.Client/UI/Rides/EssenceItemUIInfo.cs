/*
 * Shows an essence with its title, selection mark and stat rows; the overload with an id builds an
 * unbound essence and passes its own stats on as the rows.
 */
namespace ZV.UI;

/// <summary>An essence with its stats, as the essence window offers it.</summary>
public sealed class EssenceItemUIInfo : Component
{
    private Label title = null!;
    private RideEssenceItemSlot essenceItemSlot = null!;
    private SceneObject select = null!;
    private List<StatUIInfo> statUIInfos = [];

    public void Show(RideEssenceInfo essence, List<RideStatOpenInfo> offers, bool selected)
    {
        essenceItemSlot.Init(essence, null, isRideSummon: true);
        essenceItemSlot.UpdateEssenceBadge();
        title.Text = CompanionLook.EssenceTitle(essence.DataRideEssence);
        select.SetActive(selected);
        // One row is filled per offer, and each is also given all the essence's equip stats.
        statUIInfos.Fill(offers, (row, offer) => row.ShowOfEssence(offer, essence.CalcEquipStat()));
    }

    public void Show(int essenceID)
    {
        var essence = RideEssenceInfo.Unbound(essenceID);
        // Each stat becomes an offer of its key and value, so the rows match the essence's stats
        // one to one.
        Show(
            essence,
            [.. essence.CalcEquipStat().Select(stat => new RideStatOpenInfo(stat.Key, stat.Value, 1))],
            selected: false
        );
    }
}
