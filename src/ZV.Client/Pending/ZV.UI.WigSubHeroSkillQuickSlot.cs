namespace ZV.UI;

public class WigSubHeroSkillQuickSlot : Widget
{
    public List<QuickslotButton> GetQuickSlotButtonList() => NotBuilt.Value<List<QuickslotButton>>();
}
