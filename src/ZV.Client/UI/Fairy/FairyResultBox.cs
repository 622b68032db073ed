/*
 * Draws the new state on the fairy's card and hands the differences in stats and skills between
 * the two states to the companion box it extends.
 */
namespace ZV.UI;

/// <summary>A fairy after an enchantment or an evolution.</summary>
public abstract class FairyResultBox(string effect) : CompanionResultBox(effect)
{
    private FairySlot _fairySlot = null!;

    public void Init(FairyInfo currentFairyInfo, FairyInfo nextFairyInfo)
    {
        _fairySlot.ShowPreview(nextFairyInfo);
        ShowChanges(
            new(currentFairyInfo.CalcFairyStat(), nextFairyInfo.CalcFairyStat()),
            FairySkillChanges.Between(currentFairyInfo, nextFairyInfo)
        );
    }
}
