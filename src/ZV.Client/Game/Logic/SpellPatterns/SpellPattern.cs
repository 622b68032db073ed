using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// Pages of stones that the server rolls anew. The receiver takes their stats off before a page changes and adds them
/// after.
/// </summary>
public static class SpellPattern
{
    private const string LockNoticePreference = "SpellPattern_Warning";
    private const int GradeSumRowsPerPage = 1000;

    private static readonly BMActiveType[] _pageOffers =
    [
        BMActiveType.BM_LevelUpSpellpattern,
        BMActiveType.BM_LevelUPESpellpattern,
        BMActiveType.BM_LevelUPWSpellpattern,
    ];

    private static List<SpellPatternData> Pages => Me.CurrentHeroSpellPatternData;

    /// <summary>The level that the page before must reach.</summary>
    public static int OpeningLevelOf(int page) =>
        Constant(
            page == 2 ? _ID_ShareConstant.PATTERN_PAGE_02_OPEN_LEVEL : _ID_ShareConstant.PATTERN_PAGE_03_OPEN_LEVEL
        );

    public static bool IsPageOpen(int page) =>
        page == 1
        || Pages.ElementAtOrDefault(page - 2) is { } before
            && PatternProgress.Of(page - 1, before.AccEXP)?.Row.Level >= OpeningLevelOf(page);

    /// <summary>What a page gives for the grades of its stones together.</summary>
    public static Data_SpellPatternGradeSum? GradeBonusOf(int page, int gradeSum) =>
        Design.GetData_SpellPatternGradeSum(page * GradeSumRowsPerPage + gradeSum);

    public static void ReqGetSpellPatternData(Action? callback) =>
        Server.ReqGetSpellPatternData(Prompts.Awaiting(() => callback?.Invoke()));

    public static void SetSpellPatternDatas(List<SpellPatternData> spellPatternData) =>
        Me.CurrentHeroSpellPatternData = spellPatternData;

    public static void ReplacePatternData(SpellPatternData spellPatternData)
    {
        var place = spellPatternData.PageNum - 1;
        if (place < 0 || place > Pages.Count)
            return;

        if (place == Pages.Count)
            Pages.Add(spellPatternData);
        else
            Pages[place] = spellPatternData;
        if (place < _pageOffers.Length)
            BMPopupManager.Instance?.CheckBMPopup(_pageOffers[place], spellPatternData.Stones);
    }

    public static void ReqTurnSpellPatternData(byte page, SpellPatternCost costType, Action? callback)
    {
        if (MyHero is null)
            return;

        var powerBefore = MainHero.Power;
        Server.ReqTurnSpellPattern(
            page,
            costType,
            Prompts.Awaiting<List<ItemData>, List<CostData>>(
                (items, costs) =>
                {
                    if (items.Count > 0)
                        Items.updateItems(items, goodItemPopup: false);
                    if (costs.Count > 0)
                        Items.updateCurrency(costs, XRL_ACTION_SPELL_PATTERN);
                    RefreshWindow(true);
                    MainHero.ShowPowerRise(powerBefore);
                    callback?.Invoke();
                }
            )
        );
    }

    public static void ReqLockSpellPatternData(byte page, byte index, bool isLock, Action? callback) =>
        Server.ReqLockSpellPattern(
            page,
            index,
            isLock,
            Prompts.Awaiting<Error_SpellPattern>(result =>
            {
                if (result == Error_SpellPattern.SUCCESS)
                {
                    foreach (
                        var stone in Pages.ElementAtOrDefault(page - 1)?.Stones.Where(stone => stone.Index == index)
                            ?? []
                    )
                        stone.IsLock = !stone.IsLock;
                    RefreshWindow(false);
                }
                else if (!Enum.IsDefined(result))
                {
                    Logger.error("ReqLockSpellPattern 요청실패했는데 예상외의 에러타입, {0}", result);
                }

                if (Preferences.GetInt(LockNoticePreference, 0) == 0)
                {
                    Prompts.Notice(T_SPELLPATTERN_FIXED, T_WINDOW_SPELLPATTERN_USE_NOTICE_FIXED);
                    Preferences.SetInt(LockNoticePreference, 1);
                }
                callback?.Invoke();
            })
        );

    public static void RefreshWindow(bool isChange)
    {
        var window = WorldScreen.IfOpen<WinSpellPattern>();
        window?.Refresh(isChange);
        if (isChange)
            window?.SetButtonDisableForFX();
    }

    public static void IncreaseStat() => ChangeStats(add: true);

    public static void DecreaseStat() => ChangeStats(add: false);

    private static void ChangeStats(bool add)
    {
        foreach (var (place, page) in Pages.Index())
        {
            foreach (
                var row in page
                    .Stones.Select(stone => Design.GetData_SpellPattern(stone.ZParamID))
                    .OfType<Data_SpellPattern>()
            )
                MainHero.Change(MainHero.LinesOf(row.StatIDs.Zip(row.StatValues)), add);
            if (GradeBonusOf(place + 1, page.HighestGradeSum) is { } sum)
                MainHero.Change(MainHero.LinesOf(sum.StatIDs.Zip(sum.StatValues)), add);
        }
        MainHero.Recalculate();
    }
}
