/*
 * Shows the stones of one page in slots that stay loaded between pages: SetSlotList empties them
 * all, then sets up as many as the page's last level opens, and closing the window empties them
 * again.
 */
namespace ZV.UI;

/// <summary>The stones of the page in view. All pages share the slots.</summary>
public sealed class WigSpellPatternSlotList : Widget
{
    private List<WigSpellPatternSlot> _spellPatternSlotList = [];

    public static Action<int>? OnTouchSpellPatternSlotCallback { get; set; }

    public void SetSlotList(Data_SpellPatternEXP level, bool isChange)
    {
        EmptySlots();
        var levels = PatternProgress.LevelsOf(level.Page);
        var stones = Me.CurrentHeroSpellPatternData.ElementAtOrDefault(level.Page - 1)?.Stones ?? [];
        var pins = 0;
        // Take stops at the last row's OpenSlot, so Find below meets a row with OpenSlot > i for
        // each slot.
        foreach (var (i, slot) in _spellPatternSlotList.Take(levels[^1].OpenSlot).Index())
        {
            var open = i < level.OpenSlot;
            var stone = open ? stones.ElementAtOrDefault(i) : null;
            // A running count up to and including this slot: locks at 0 and 2 give 1, 1, 2.
            pins += stone is { IsLock: true } ? 1 : 0;
            slot.SetShown(true);
            slot.Setup(
                level.Page - 1,
                i,
                OnTouchSpellPatternSlotCallback,
                stone,
                open,
                levels.Find(row => row.OpenSlot > i)!.Index,
                isChange,
                pins
            );
        }
    }

    public override void OnCloseWindowDone() => EmptySlots();

    private void EmptySlots()
    {
        foreach (var slot in _spellPatternSlotList)
        {
            slot.Clear();
            slot.SetShown(false);
        }
    }
}
