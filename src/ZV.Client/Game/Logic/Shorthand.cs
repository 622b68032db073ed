/*
 * Gives controllers short names for shared state and a few common checks. The properties look
 * their object up at each use, so a change of hero or world is seen at once and nothing is kept
 * here. Those that go through World or Manager give null or false while it is missing, whereas the
 * account and the data rows are taken to exist.
 */
using ZV.UI;

namespace ZV.Logic;

/// <summary>What nearly every controller reaches for; import it with <c>using static</c>.</summary>
internal static class Shorthand
{
    public static ZV.Account Me => ZV.Account.Instance;
    /// <summary>
    /// Read through the account each time; a stored copy would miss a change of hero.
    /// </summary>
    public static Shared.HeroData MyHero => Me.CurrentHeroData;
    public static ZParamData_Ziv Rows => ZParam.Instance;
    public static Skill.PropertyContainer? MySkills => World.Instance?.getSkillPropertyContainer();
    public static AutoPlayManager? AutoPlay => World.Instance?.AutoPlayManager;
    /// <summary>
    /// Comparing with true turns a missing Manager into false.
    /// </summary>
    public static bool IsWorldUIReady => Manager.Instance?.IsReadyWorldUI() == true;
    public static GameMode.Type? ModeType => World.Instance?.getCurrentGameModeType();

    /// <summary>The played hero's entry among the account's heroes.</summary>
    public static Shared.HeroSimpleData2? MyListEntry => ListEntryOf(MyHero.ZParamID);

    /// <summary>
    /// Gives null when the account's list has no hero with that id.
    /// </summary>
    public static Shared.HeroSimpleData2? ListEntryOf(int heroID) =>
        Me.CurrentHeroList.Find(hero => hero.ZParamID == heroID);

    /// <summary>
    /// A missing row reads as 0, so callers cannot tell it from a constant that is 0.
    /// </summary>
    public static int Constant(_ID_ShareConstant id) => Rows.GetData_ShareConstant(id)?.Value ?? 0;

    public static T? Mode<T>()
        where T : GameMode.Base => World.Instance?.getGameMode<T>();

    public static HeroRef? HeroAt(int unitIdx) => Items.HeroOf(unitIdx);

    public static void CheckOffers(ZParamData_Ziv.BMActiveType trigger, params object[] arguments) =>
        BMPopupManager.Instance.CheckBMPopup(trigger, arguments);

    /// <summary>
    /// Skipped without a word when the main hero has no unit or no battle power stats.
    /// </summary>
    public static void RecalculatePower() => MainHero.Unit?.GetStatForBattlePower()?.CalculateBattlePower();

    /// <summary>The lines of a row's stat columns, without those that name no stat.</summary>
    public static IEnumerable<ItemStatInfo> StatLines(params (int Stat, int Value)[] columns) =>
        columns
            .Where(column => column.Stat > 0 && column.Stat != (int)STAT_None)
            .Select(column => new ItemStatInfo(column.Stat, column.Value));

    /// <summary>Says so when the currency is at its cap; the text takes the currency's name.</summary>
    public static bool NoticeIfFull(CurrencyType currency, _ID_TextTable title, _ID_TextTable text)
    {
        // A currency without a row counts as not full, since its cap notice could not be named.
        // False means that the caller may go on.
        if (
            CurrencyContainer.GetCostTypeInfo(currency) is not { } row
            || !Me.CurrencyContainer.IsCurrencyFull(currency)
        )
            return false;

        // The currency's name is itself a text id, so it is looked up first and then put into the
        // message.
        Prompts.Notice(title, StringTable.GetString(text, StringTable.GetString(row.Name)));
        return true;
    }

    /// <summary>
    /// True means that the notice was shown and the reward should not be claimed now.
    /// </summary>
    public static bool NoticeIfRewardOverflows(CurrencyType currency) =>
        NoticeIfFull(currency, T_MB_MESSAGE_TITLE_RECEIPT_COSTOVER, T_MB_MESSAGE_DONT_RECEIPT_COSTOVER);
}
