/*
 * Forwards sub-hero quick slot reads and per-index alive changes to NotBuilt.
 */
namespace ZV.UI;

public class WigSubHeroSkillQuickSlot : Widget
{
    public List<QuickslotButton> GetQuickSlotButtonList() => NotBuilt.Value<List<QuickslotButton>>();

    public void StateChange(int index, bool alive) => NotBuilt.Call();
}
