/*
 * Works out the stats that wings give the player's hero and keeps the hero's totals in step. Each
 * Apply method hands Reapply a record from the container and a function that builds the lines due
 * now, and Reapply exchanges one for the other. The records must match what the hero really
 * carries, since they decide what is subtracted next time. Change a record alone only when the
 * hero's stats are known to differ from it, as after a map load.
 */
namespace ZV.Logic;

// Three families of stats. The container remembers what each put on the hero, so that the same values come off again.
public static partial class Wing
{
    /// <summary>The new hero has none of the old one's stats, so they are forgotten and not subtracted.</summary>
    public static void ApplyStatAfterMapLoading()
    {
        // Every record has to be empty before its first Reapply. A leftover line of 50 would lower
        // the new hero by 50 before the new lines are added.
        Me.WingContainer.ClearAppliedTotalWingLevelEffect();
        Me.WingContainer.ClearAppliedEquipWingEffect();
        Me.WingContainer.ClearAppliedPossessionEffect();
        ApplyTotalWingLevelEffect(showEffect: false);
        ApplyEquipWingEffect(showEffect: false);
        ApplyPossessionEffect(showEffect: false);
    }

    public static void ApplyEquipWingEffect(bool showEffect) =>
        Reapply(Me.WingContainer.GetEquipWingEffect(), EquipStats, showEffect);

    public static void ApplyTotalWingLevelEffect(bool showEffect) =>
        Reapply(Me.WingContainer.GetTotalWingLevelEffect(), TotalLevelStats, showEffect);

    public static void ApplyPossessionEffect(bool showEffect) =>
        Reapply(Me.WingContainer.GetPossessionEffect(), PossessionStats, showEffect);

    /// <summary>Brings the record in line with the wings, without touching the hero's stats.</summary>
    public static void RecordStats()
    {
        // The next Reapply subtracts these values, so the hero must already carry them by other
        // means when this is called. The possession record is left alone.
        Me.WingContainer.GetEquipWingEffect().Replace(EquipStats());
        Me.WingContainer.GetTotalWingLevelEffect().Replace(TotalLevelStats());
    }

    public static void CalcStatAndShowBattlePowerFX(int prevBattlePower, bool isShowBattlePowerFX)
    {
        // Power has to be recalculated before the rise is shown, because prevBattlePower was read
        // before the stats changed.
        MainHero.Recalculate();
        if (isShowBattlePowerFX)
            MainHero.ShowPowerRise(prevBattlePower);
    }

    /// <summary>Every tier reached counts, not only the highest.</summary>
    public static IEnumerable<(int Stat, int Value)> BonusesFor(int wings) =>
        Design
            .GetAllData_WingBonus()
            .Values.Where(tier => tier.WingPossession <= wings)
            .SelectMany(tier => tier.BonusOptions.Zip(tier.BonusOptionValues));

    private static void Reapply<T>(List<T> applied, Func<IEnumerable<T>> current, bool showEffect)
        where T : WingStatInfo
    {
        // Without a hero the record stays untouched, so it does not list stats that nobody
        // received.
        if (MyHero is null)
            return;

        // The old lines come off while the record still holds them, and only then is it rewritten.
        // With 30 recorded and 45 due, the hero loses 30 and gains 45. Rewriting first would take
        // off 45 and add 45, leaving the old 30 in place for good.
        var before = MainHero.Power;
        MainHero.Change(StatsOf(applied), add: false);
        applied.Replace(current());
        MainHero.Change(StatsOf(applied), add: true);
        CalcStatAndShowBattlePowerFX(before, showEffect);
    }

    /// <summary>
    /// Locked equip lines stay in the record but do not reach the hero. The same filter serves
    /// adding and removing, so a line that was skipped going on is also skipped coming off.
    /// </summary>
    private static IEnumerable<ItemStatInfo> StatsOf(IEnumerable<WingStatInfo> lines) =>
        lines
            .Where(line => line.StatType != 0 && line is not WingStatInfo_Equip { IsOpen: false })
            .Select(line => new ItemStatInfo(line.StatType, line.Value));

    /// <summary>
    /// Builds new lines instead of recording the wing's own, so that a later change to the wing,
    /// such as a line opening, cannot alter what Reapply has to subtract. With no wing worn the
    /// result is empty and the old lines simply come off.
    /// </summary>
    private static IEnumerable<WingStatInfo_Equip> EquipStats() =>
        Me.WingContainer.GetEquippedWing()
            ?.GetWingEquipStatInfoList()
            .Select(line => new WingStatInfo_Equip
            {
                StatType = line.StatType,
                Value = line.Value,
                OpenGrade = line.OpenGrade,
                IsOpen = line.IsOpen,
            })
        ?? [];

    private static IEnumerable<WingStatInfo_TotalEffect> TotalLevelStats()
    {
        // A total of 0 is an ordinary state, so it leaves before the lookup that would log an
        // error.
        if (Me.WingContainer.GetTotalWingLevel() == 0)
            return [];
        if (GetCurrentWingStatEffect() is not { } band)
        {
            Logger.error(
                "날개 총합스탯 적용중 총합레벨 : {0} 에 해당하는 지파람 데이터를 찾을 수 없다.",
                Me.WingContainer.GetTotalWingLevel()
            );
            return [];
        }
        // Stats and values are paired by position, and the shorter list sets the end. A stat of 0
        // may pass here, as StatsOf drops it later.
        return band.EffectStats.Zip(
            band.EffectStatValues,
            (stat, value) =>
                new WingStatInfo_TotalEffect
                {
                    StatType = (_ID_StatInfo)stat,
                    Value = value,
                    LevelEffecStep = band.LevelEffectStep,
                }
        );
    }

    private static IEnumerable<WingStatInfo_PossessionEffect> PossessionStats()
    {
        // With tiers at 2 and 5 wings, a count of 5 yields the lines of both. A stat named in both
        // appears twice, and both values are added.
        var count = Me.WingContainer.PossessionCount();
        return BonusesFor(count)
            .Where(bonus => bonus.Stat != 0)
            .Select(bonus => new WingStatInfo_PossessionEffect
            {
                StatType = (_ID_StatInfo)bonus.Stat,
                Value = bonus.Value,
                PossessionCount = count,
            });
    }
}
