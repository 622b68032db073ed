using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.GameClearType;

namespace ZV.GameMode;

/// <summary>
/// Turns a run's result, which holds totals, into what the result screen shows. Use it before the result is applied.
/// </summary>
internal static class RunReport
{
    private const int EventModeID = 281;

    // Events that the sample game does not have.
    private const int FirstScoredByVictory = 797772;
    private const int LastScoredByVictory = 797775;

    public static DungeonResult.Data Describe(
        GameResult result,
        int levelBefore,
        int awakenLevelBefore,
        List<ItemData> drops
    )
    {
        var data = new DungeonResult.Data
        {
            DungeonID = result.DungeonZParamID,
            PlayTime = result.ClearTime,
            GainExp = Math.Max(result.AcquireExp, 0),
            GainBeyondExp = Math.Max(result.AcquireBeyondExp, 0),
            GainGold = result.AcquireGold,
            GainTowerPoint = result.AcquirePoint,
            CurrentLv = levelBefore,
            CurrentAwakenLv = awakenLevelBefore,
            IsPreMaxLevel = levelBefore >= Logic.Account.GetHeroMaxLevel(),
            HeroName = MyHeroData.HeroName,
            Rank = (ClearRankType)result.RankType,
            IsTimeOver = Outcome(result) == GCT_TimeOver,
            GainRewardList = [.. result.CostDatas.Select(cost => GainOf(cost.CostSet)).OfType<CostSet>()],
            GainItemList = [.. result.UpdateItems.Select(item => item.AsGain(item.GainOverBag()))],
            ResultItemList = result.UpdateItems,
        };
        var after = result.ExpLevelData;
        (data.StartExp, data.BoundExp) = Logic.LevelProgress.At(
            levelBefore,
            after.HeroExp - data.GainExp,
            after.BeyondExp - data.GainBeyondExp,
            after.AwakenExp - data.GainExp
        );
        (data.DisplayType, data.NewRecord) = Verdict(result);

        if (Design.GetData_DungeonInfo(result.DungeonZParamID) is { EnterCost: >= 1 } dungeon)
        {
            var ticket = DungeonEntry.TicketOf(dungeon);
            (data.CurrentRemainCurrency, data.EnterCurrencyIconName) = (
                Holdings.Of(ticket),
                CurrencyContainer.GetCostTypeInfo(ticket)?.Icon ?? ""
            );
        }
        if (Outcome(result) is GCT_Cleared or GCT_NewRecord or GCT_QuickClear)
            drops.ForEach(drop => AddDrop(data.GainItemList, drop));
        return data;
    }

    /// <summary>After a time-over the server leaves the hero's level blank.</summary>
    public static void FillInLevel(ExpLevelData level)
    {
        var hero = MyHeroData;
        level.HeroExp = Or(level.HeroExp, hero.Exp);
        level.BeyondExp = Or(level.BeyondExp, hero.BeyondExp);
        level.HeroLevel = Or(level.HeroLevel, hero.Level);
        level.BeyondLevel = Or(level.BeyondLevel, hero.BeyondLevel);
        level.ObjectIdx = Or(level.ObjectIdx, Me.CurrentUnitIdx);

        static T Or<T>(T value, T fallback)
            where T : INumber<T> => T.IsZero(value) ? fallback : value;
    }

    public static void LogScore(GameResult result)
    {
        if (
            result.DungeonZParamID
            is (>= FirstScoredByVictory and <= LastScoredByVictory)
                or (int)_ID_DungeonInfo.DM_InfiniteTower_01
        )
            LogScore(result.DungeonZParamID, Outcome(result) is GCT_Cleared or GCT_Win ? 1 : 0, EventModeID);
        else
            LogScore(result.DungeonZParamID, result.RankType);
    }

    public static void LogScore(int dungeonID, int score, int? modeID = null)
    {
        if (Design.GetData_DungeonInfo(dungeonID) is { } row)
            XRLLog.Score(
                modeID ?? row.Mode_id,
                row.Submode_id,
                row.Name == 0 ? "0" : Names.Dungeon(dungeonID),
                Utility.GetXRLGradeID((_ID_TextTable)row.DifficultyText),
                score,
                "0",
                0
            );
    }

    private static GameClearType Outcome(GameResult result) => (GameClearType)result.ClearType;

    private static (DungeonResult.DisplayType, bool IsRecord) Verdict(GameResult result) =>
        Outcome(result) switch
        {
            GCT_Cleared => (DungeonResult.DisplayType.Clear, BeatsRecord(result)),
            GCT_NewRecord when result.UpdateItems.Count + result.CostDatas.Count > 0 => (
                DungeonResult.DisplayType.Clear,
                true
            ),
            GCT_NewRecord or GCT_GiveUp or GCT_TimeOver => (DungeonResult.DisplayType.Fail, false),
            _ => (DungeonResult.DisplayType.Clear, false),
        };

    private static bool BeatsRecord(GameResult result) =>
        Me.DungeonManager.GetEnterableDungeonInfo((_ID_DungeonInfo)result.DungeonZParamID) is { } best
        && (result.ClearTime < best.clearMsTime || (int)best.clearRank < result.RankType);

    /// <summary>Null for gold and skill points, which are not listed.</summary>
    private static CostSet? GainOf(CostSet total)
    {
        var currency = CurrencyContainer.ConvertToCurrencyType(total);
        return total.Type == (int)CostType.CT_SkillPoint || currency == CurrencyType.Gold
            ? null
            : total.Copy(gain => gain.Amount -= Holdings.Of(currency));
    }

    /// <summary>A drop of a kind that is listed already counts as one, whatever its size.</summary>
    private static void AddDrop(List<ItemData> gains, ItemData drop)
    {
        if (gains.Find(gain => gain.ZParamID == drop.ZParamID) is { } same)
            same.ItemStack++;
        else
            gains.Add(drop);
    }
}
