/*
 * Shows a promoted item by its new grade: ShowOutcome writes the grade label and returns white
 * with no mark, while ActiveWorkEffect shows the effect behind the slot's frame.
 */
namespace ZV.UI;

/// <summary>A promoted item with its new grade and stats.</summary>
public sealed class WigPromotionResult : StatResultPopup
{
    private readonly InterfaceEffect _objPromotionLoopFX = new(
        "FX_UI_Gear_Upgrade_Slot_Result",
        InterfaceEffect.Behind
    );
    private Label _gradeLabel = null!;

    public void ActiveWorkEffect() => _objPromotionLoopFX.Show(_slot.GetFrameSprite());

    protected override (string Color, string? Mark) ShowOutcome(Item item)
    {
        _gradeLabel.ShowGrade(item.Data.Grade);
        return (Formats.White, null);
    }
}
