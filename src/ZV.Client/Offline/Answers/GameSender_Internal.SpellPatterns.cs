/*
 * Answers the spell pattern requests on the client itself: each handler builds its reply and
 * passes it to a Res_ method on what Park returns, giving Park the callback field by ref along
 * with the caller's callback. A turn is priced from the page as it stands, then paid, and just
 * then are its stones rolled again by Turned.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// Nothing that is left to chance on a server fails here.
public sealed partial class GameSender_Internal
{
    public override void ReqGetSpellPatternData(Action? callback)
    {
        Log("마법 문양 데이터 요청!");
        // With progress at hand its patterns go out in a new list, even when that list is empty;
        // the ready pattern stands in only when there is no progress.
        Park(ref ResGetSpellPatternsCallback, callback)
            .Res_GetSpellPatterns(OfflineAccount.Progress?.SpellPatterns.ToList() ?? [FirstBelongings.ReadyPattern]);
    }

    public override void ReqLockSpellPattern(byte page, byte index, bool isLock, Action<Error_SpellPattern>? callback)
    {
        Log("마법 문양 잠금 요청!");
        NextFrame(() =>
            Park(ref ResLockSpellPatternCallback, callback).Res_LockSpellPattern(Error_SpellPattern.SUCCESS)
        );
    }

    public override void ReqTurnSpellPattern(
        byte page,
        SpellPatternCost costType,
        Action<List<ItemData>, List<CostData>>? callback
    )
    {
        Log("마법 문양 각인 요청!");
        // Pages count from 1 and the list from 0, so page 1 reads element 0. A page past the end
        // gives the default value, not an exception.
        With(
            () => Me.CurrentHeroSpellPatternData.ElementAtOrDefault(page - 1),
            held =>
            {
                var row = Design.GetData_SpellPatternPage(page)!;
                // The price uses the level held before this turn and the number of locked stones,
                // so it must be worked out before the new experience is added.
                var price = SpellPatternPrices.ForSeal(
                    row,
                    costType,
                    PatternProgress.Of(page, held.AccEXP)!.Row.Level,
                    held.Stones.Count(stone => stone.IsLock)
                );
                // A bill that does not settle ends the request here, before any stone is rolled.
                if (!new Bill().Add(price).Settle(out var stacks, out var totals))
                    return;

                // Mileage joins the totals after payment, so one reply carries both the cost and
                // the reward; zero mileage adds no entry.
                if (SpellPatternPrices.MileageFor(price.Currency, price.Money) is > 0 and var mileage)
                    totals.Add(Changed(CurrencyType.Mileage, mileage));
                Park(ref ResTurnSpellPatternsCallback, callback)
                    .Res_TurnSpellPatterns(Turned(held, row.AddExp), stacks, totals);
            }
        );
    }

    private static SpellPatternData Turned(SpellPatternData page, int gainedExp)
    {
        var pool = Design.GetAllData_SpellPattern().Values.Where(row => row.Page == page.PageNum).ToList();
        // The new experience is counted before the slots are, so a slot opened by this very turn
        // is filled at once.
        var exp = page.AccEXP + gainedExp;
        // A locked stone keeps its place and its object; other open slots, empty ones included,
        // get a fresh stone from this page's pool.
        var stones = Numbered(
            0,
            PatternProgress.Of(page.PageNum, exp)!.Row.OpenSlot,
            i =>
                page.Stones.ElementAtOrDefault(i) is { IsLock: true } pinned
                    ? pinned
                    : new SpellPatternStone { Index = (byte)i, ZParamID = Rng.Pick(pool, row => row.Prop).ID }
        );
        // A stone without a design row counts as grade 0. The best sum never drops: after a best
        // of 12, a roll of 9 leaves 12 and a roll of 15 makes it 15.
        var sum = stones.Sum(stone => Design.GetData_SpellPattern(stone.ZParamID)?.Grade ?? 0);
        return new()
        {
            PageNum = page.PageNum,
            AccEXP = exp,
            HighestGradeSum = (byte)Math.Max(sum, page.HighestGradeSum),
            Stones = stones,
        };
    }
}
