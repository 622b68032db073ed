/*
 * Hero slots with a static selection, which persists between instances. Level-up and awakening
 * effects are requested separately by hero ID.
 */
namespace ZV.UI;

public class WigHallOfHeroSlots : Widget
{
    public static _ID_Hero SelectedHeroID { get; set; }

    public void UpdateUI(_ID_Hero selectedHeroID) => NotBuilt.Call();

    public void ShowLevelupEffect(_ID_Hero selectedHeroID) => NotBuilt.Call();

    public void ShowAwakenLevelupEffect(_ID_Hero selectedHeroID) => NotBuilt.Call();
}
