/*
 * Holds one place in the quick-slot order: its slot ID, plus the skill and icon that setup puts
 * there.
 */
namespace ZV.UI;

/// <summary>A secondary skill in the order editor.</summary>
public sealed class SkillQuickslotEditItem : Component
{
    private QuickslotID slotID = QuickslotID.None;
    private Picture iconTexture = null!;

    public QuickslotID SlotID => slotID;
    public _ID_Skill SkillID { get; set; }

    public void setup(_ID_Skill skill_id, string? icon_name)
    {
        SkillID = skill_id;
        iconTexture.ShowIcon(icon_name);
    }
}
