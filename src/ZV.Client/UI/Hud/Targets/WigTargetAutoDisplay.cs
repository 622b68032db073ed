/*
 * Lays the nearby enemy heroes onto a fixed list of cards by position, entry 0 on card 0 and so
 * on. UpdateUI first clears cards through Reset, then fills a card for each entry whose hero is
 * still in the world.
 */
namespace ZV.UI;

/// <summary>The cards of the enemy heroes that are near.</summary>
public sealed class WigTargetAutoDisplay : Widget
{
    private List<TargetAutoDisplayItem> _itemList = [];
    private int _oldNumDisplay;

    public void UpdateUI(IReadOnlyList<Logic.TargetAutoDisplay.DisaplayData> dataList, bool resetAll)
    {
        Reset(resetAll, dataList);
        var shown = 0;
        // Entries beyond the number of cards are not shown.
        for (var i = 0; i < Math.Min(_itemList.Count, dataList.Count); i++)
        {
            var (card, slot) = (_itemList[i], dataList[i]);
            if (slot.Hero.InWorld() is not { } hero)
                continue;

            shown++;
            card.SetShown(true);
            // The distance arrives squared, so a value of 144 is shown as 12m.
            card.Setup(
                hero.HeroID,
                hero.SecondClassID,
                MathF.Sqrt(slot.Distance),
                hero.getHP(),
                hero.getMaxHP(),
                hero.getLevel(),
                hero.Name,
                slot.Hero!,
                slot.IsTarget,
                hero.UnitIdx == Logic.TargetAutoDisplay.CrownUnitIdx
            );
        }
        // The entrance plays only when the update before showed no card. The count is stored even
        // while the menu is open, so a skipped entrance is not made up for later.
        if (_oldNumDisplay == 0 && !WigMainMenu.IsMenuOpen)
        {
            foreach (var card in _itemList)
            {
                if (card.IsShown())
                    card.ShowDisaplyAni();
            }
        }
        _oldNumDisplay = shown;
    }

    public void Reset(bool resetAll, IReadOnlyList<Logic.TargetAutoDisplay.DisaplayData>? dataList = null)
    {
        var keepsCrowned = dataList is not null && Logic.TargetAutoDisplay.CrownUnitIdx != 0;
        // While a unit wears the crown, the first card is left out of the clearing and keeps its
        // state.
        for (var i = keepsCrowned ? 1 : 0; i < _itemList.Count; i++)
        {
            var card = _itemList[i];
            // The mark goes first, because the test below spares a card that is still the target.
            if (i < dataList?.Count && !dataList[i].IsTarget)
                card.SetActiveTarget(false);
            if (resetAll && !card.IsTarget)
                card.Reset();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Reset(true);
    }
}
