/*
 * Applies experience, level and spell pattern news to the hero's stats. Messages that replace one
 * spell pattern page share a helper that swaps the page between taking stats off and putting them
 * on. Level news for the player's own hero first rebases the bonus above the cap, then goes to the
 * power saving and hero logic.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

// Experience, levels and spell patterns: news that changes the hero's stats.
public sealed partial class GameReceiver
{
    public void Send_UpdateExpAndLevel(ExpLevelData data)
    {
        if (data.ObjectIdx == Me.CurrentUnitIdx && MyHero is { } hero)
            RebaseBeyondBonus(hero, data);
        Logic.PowerSaveMode.UpdateExpAndLevel(data);
        Logic.Heroes.ReceiveExpAndLevel(data, true);
    }

    public void Res_GetSpellPatterns(List<SpellPatternData>? pages)
    {
        ResponseLock.Unlock(Common.Res_GetSpellPatterns);
        // A null list is logged and then treated as empty, so the waiting callback still runs.
        if (pages is null)
            _LOG_ERROR("수신된 spellPatternData 리스트가 Null이다!");

        // The callback runs between this reset and SetSpellPatternDatas, so it sees emptied data
        // and not the new pages.
        Me.CurrentHeroSpellPatternData = [];
        Slots.Take(ref ResGetSpellPatternsCallback)();
        Logic.SpellPattern.SetSpellPatternDatas(pages ?? []);
    }

    public void Res_TurnSpellPatterns(SpellPatternData page, List<ItemData> items, List<CostData> costs)
    {
        ResponseLock.Unlock(Common.Res_TurnSpellPatterns);
        ReplaceSpellPattern(page);
        Slots.Take(ref ResTurnSpellPatternsCallback)(items, costs);
    }

    public void Send_SpellPatternData(SpellPatternData page)
    {
        ResponseLock.Unlock(Common.Send_SpellPatternData);
        ReplaceSpellPattern(page);
        Logic.SpellPattern.RefreshWindow(false);
    }

    private static void ReplaceSpellPattern(SpellPatternData page)
    {
        // The order matters: the decrease must work on the old page and the increase on the new
        // one, or the stats taken off would not be those once added.
        Logic.SpellPattern.DecreaseStat();
        Logic.SpellPattern.ReplacePatternData(page);
        Logic.SpellPattern.IncreaseStat();
    }

    /// <summary>Beyond the level cap each level has its own bonus, and levels can also be lost.</summary>
    private static void RebaseBeyondBonus(Hero hero, ExpLevelData data)
    {
        var stats = hero.getStat();
        // The cap is the number of rows in the experience table, so adding a row raises it.
        var cap = Design.GetAllData_ExpTable().Count;
        var (before, after) = ((int)stats.getStat(STAT_Level), data.HeroLevel + data.BeyondLevel);
        if (data.HeroLevel < cap || before < cap || before == after)
            return;

        if (after < before)
        {
            stats.setStat(STAT_Level, after);
            hero.SetOriginalLevel((short)after);
        }

        hero.InitBattlePowerStat(stats.clone());
        var baseStats = (_ID_BaseStat)Design.GetData_Hero(Me.CurrentHeroID)!.BaseStatID;
        foreach (var table in (UnitStat[])[stats, hero.GetStatForBattlePower()!])
        {
            // With a cap of 60, falling from 63 to 60 takes off the bonus for 3 and adds nothing.
            if (before > cap)
                table.AddOrSubBeyondStat(baseStats, before - cap, false);
            if (after > cap)
                table.AddOrSubBeyondStat(baseStats, after - cap, true);
        }
        hero.setStat(stats.clone());
        // Noted before setLevel, so that ShowPowerRise has the earlier power to compare with.
        var power = MainHero.Power;
        hero.setLevel(after, true);
        MainHero.ShowPowerRise(power);
    }
}
