/*
 * Rolls the first page of a spell pattern with one stone locked, then opens the next two pages by
 * raising the experience of the page before. Data is set directly on the hero's pages, and
 * RefreshWindow must follow each such change before the next roll, or the window would still show
 * the old values.
 */
namespace ZV.Scenarios;

/// <summary>Spell patterns are rolled round a pinned stone, up to the last page.</summary>
public sealed class RollPatterns : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenFromMenu("buttonSpellPattern");
        player.Tap("pageButtonList1");
        player.Confirm("page-closed");
        player.Tap("spellPatternSlotList0");
        player.Confirm("stone");
        player.Confirm();
        Assert.True(player.Sees("1 / 2"));
        Me.CurrentHeroSpellPatternData[0].AccEXP = 15;
        // No roll of four stones beats this, so that only the level is announced.
        Me.CurrentHeroSpellPatternData[0].HighestGradeSum = 21;
        Logic.SpellPattern.RefreshWindow(false);
        player.Tap("currencyDia");
        player.Confirm("inscribe");
        player.Confirm(text: "Your pattern has gained a level.");
        var stones = Me.CurrentHeroSpellPatternData[0].Stones;
        // The pattern asks for exactly four stones with the first still locked, so the roll must
        // have spared it.
        Assert.True(stones is [{ IsLock: true }, _, _, _]);

        // A lucky roll, which reaches the next bonus.
        Logic.SpellPattern.ReplacePatternData(
            new()
            {
                PageNum = 1,
                AccEXP = 20,
                HighestGradeSum = 25,
                Stones = stones,
            }
        );
        // Passes true here, where the other refreshes pass false, and the news of the bonus is
        // expected right after.
        Logic.SpellPattern.RefreshWindow(true);
        player.Confirm("bonus", "The page's bonus has grown.");
        player.Tap("totalGradeBonus", "pattern");
        player.ClickAt(new(640, 100));

        var pages = Me.CurrentHeroSpellPatternData;
        // Experience goes to page - 1, which opens the next page. With page = 1, pages[0] gets 901
        // and pageButtonList1, refused at the start, leads to pages[1], pictured as "page-2".
        for (var page = 1; page <= 2; page++)
        {
            pages[page - 1].AccEXP = 901;
            player.Tap($"pageButtonList{page}");
            pages[page].HighestGradeSum = 21;
            Logic.SpellPattern.RefreshWindow(false);
            player.Tap("currencyDia");
            player.Confirm();
            player.Wait(3);
            player.Shot($"page-{page + 1}");
            Assert.True(pages[page].AccEXP > 0);
        }
    }
}
