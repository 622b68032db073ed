/*
 * Turns ids and enum values from the game's tables into names, picture names and numbers for the
 * rest of the client. Most methods are a plain switch or a table lookup made afresh on each call,
 * so a changed language shows at the next call. What comes back for an unknown value differs by
 * method: an empty string, Formats.Unknown, 0, or null from GetResourceLocalizationString. Failed
 * lookups of heroes and monsters go through ErrorAndEmpty, which logs before it returns the empty
 * string. The kill-log name also depends on live state, as it compares a unit with the player's
 * current hero.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.DailyOrder;
using static ZParam3.ZParamData_Ziv.FactionRelationType;
using static ZParam3.ZParamData_Ziv.LanguageType;
using DailyOrder = ZParam3.ZParamData_Ziv.DailyOrder;

namespace ZV;

public static partial class Utility
{
    /// <summary>
    /// These three go to Tinted as they stand; relations without a constant get white through
    /// colorToHex instead.
    /// </summary>
    private const string OwnName = "FFFF00FF";
    private const string FoeName = "D99694";
    private const string FriendName = "00B0F0";

    /// <param name="param">For goods, the id of their design row.</param>
    public static string GetCostName(CurrencyType currency_type, int param = 0) =>
        currency_type switch
        {
            CurrencyType.Item => Names.Item(param),
            CurrencyType.Wing => Names.Wing(param),
            CurrencyType.Costume => Names.Costume(param),
            CurrencyType.Fairy => Names.Fairy(param),
            CurrencyType.Ride => Names.Ride(param),
            _ => Names.Currency(currency_type),
        };

    /// <summary>
    /// Adds the day's distance from Day_1st to the first text id, so the seven day texts must keep
    /// consecutive ids in the same order as the enum. The third day, for example, is
    /// T_MAP_NAME_DUNGEON_DAY1ST + 2. Values outside the seven days, which have no such text, give
    /// an empty string.
    /// </summary>
    public static string GetStringByDailyOrder(DailyOrder dailyOrder) =>
        dailyOrder is >= Day_1st and <= Day_7th ? (T_MAP_NAME_DUNGEON_DAY1ST + (dailyOrder - Day_1st)).Text() : "";

    /// <summary>The first day is Sunday.</summary>
    public static bool DayCheck(DailyOrder check, DayOfWeek input) =>
        check switch
        {
            Day_None => true,
            Day_Week => input is >= DayOfWeek.Monday and <= DayOfWeek.Friday,
            Day_Weekend => input is DayOfWeek.Saturday or DayOfWeek.Sunday,
            _ => check - Day_1st == (int)input,
        };

    public static string GetAllianceName(AllianceType alliance) => alliance.Name;

    public static string GetTeamName(TeamCode teamCode) =>
        teamCode switch
        {
            TeamCode._A => T_COMMON_TEAM_NAME_A.Text(),
            TeamCode._B => T_COMMON_TEAM_NAME_B.Text(),
            _ => "",
        };

    /// <summary>
    /// Tries the floor's own name first and falls back to the numbered format. The floor must have
    /// a row even for the numbered form, since a missing row ends the call early.
    /// </summary>
    public static string GetInfinityTowerFloorName(int floor, bool containUnderFloorText = false)
    {
        if (ZParam.GetInfinityBaseInfoData(floor) is not { } row)
        {
            Logger.error("CalculateInfinityStat::현재 층에 맞는 InfinityBase Data를 찾지 못함 : {0}", floor);
            return Formats.Unknown;
        }

        // A floor with a name of its own shows just that name; containUnderFloorText has no effect
        // on it.
        if (row.SetName != 0)
            return StringTable.GetString(row.SetName);

        var format = T_WINDOW_INFINITY_FLOOR_VALUE.Text();
        // The prefix is joined on before formatting, so it becomes part of the format string, and
        // any braces in its text are read as placeholders.
        if (containUnderFloorText)
            format = $"{T_WINDOW_INFINITY_FLOOR_TEXT.Text()} {format}";
        return string.Format(GetCultureInfo(), format, floor);
    }

    /// <summary>The unit's name, coloured by how it stands to the player's hero.</summary>
    public static string GetUnitNameWithColor_ForKillLog(UnitRef unit)
    {
        // World.Instance is read just below, so the world's existence has to be settled first.
        if (!World.Exists)
            return ErrorAndEmpty("World.Instance = null 인데 GetUnitNameWithColor_ForKillLog를 호출했다.");

        var myHero = World.Instance._main_hero;
        // The world can exist while the hero reference is not valid, and without a hero there is
        // nothing to compare the unit with. The unit gets no such check here, so callers must pass
        // one that get() can resolve.
        if (!Ref.check(myHero))
            return ErrorAndEmpty("GetUnitNameWithColor_ForKillLog를 호출했는데 Ref.check( myHero ) = false 이다");

        // The relation is taken from the hero's side. Neutral units share the friendly colour, and
        // ambient enemies share that of other enemies.
        var color = Target.checkRelation(myHero.asUnit(), unit) switch
        {
            FRT_Same => OwnName,
            FRT_Enemy or FRT_Enemy_Ambient => FoeName,
            FRT_Friendly or FRT_Neutral => FriendName,
            _ => colorToHex(Color.White),
        };
        return unit.get().Name.Tinted(color);
    }

    /// <summary>
    /// An unknown hero and a class without an icon end the same way, with a logged error and an
    /// empty string.
    /// </summary>
    public static string GetHeroClassIconNameByHeroID(_ID_Hero heroID) =>
        Logic.HeroClass.Of(heroID)?.Icon ?? ErrorAndEmpty("알수 없는 HeroID 값이 들어왔다. HeroID : {0}", heroID);

    /// <summary>
    /// A missing row and a row whose portrait is null are both logged with the id and give an empty
    /// string.
    /// </summary>
    public static string GetPortraitIcoNameByMonsterID(_ID_Monster monsterID) =>
        Design.GetData_Monster(monsterID)?.Portrait
        ?? ErrorAndEmpty(
            "몬스터 초상화 이름을 가져야와 하는데 MonsterID : {0}는 지파람테이블에 없는 값이다.",
            monsterID
        );

    public static string getHeroElementString(Hero.ElementType element_type) =>
        element_type switch
        {
            Hero.ElementType.Head => Constants.HERO_ELEMENT_NAME_HEAD,
            Hero.ElementType.Face => Constants.HERO_ELEMENT_NAME_FACE,
            Hero.ElementType.Neck => Constants.HERO_ELEMENT_NAME_NECK,
            Hero.ElementType.Chest => Constants.HERO_ELEMENT_NAME_CHEST,
            Hero.ElementType.Boots => Constants.HERO_ELEMENT_NAME_BOOTS,
            Hero.ElementType.Gloves => Constants.HERO_ELEMENT_NAME_GLOVES,
            _ => "",
        };

    /// <summary>The name of a picture or an effect in the player's language.</summary>
    public static string? GetResourceLocalizationString(_ID_ResourceLocalization id)
    {
        // Null covers both a design table that is not there yet and an id without a row, so
        // callers have to handle null before they load anything by this name.
        if (Design?.GetData_ResourceLocalization(id) is not { } row)
            return null;

        // Korean is the default case: a language value without its own arm here gets the Korean
        // column. A new language needs an arm as well as a column.
        return (LanguageType)Config.LanguageType switch
        {
            LT_English => row.English,
            LT_TraditionalChinese => row.TraditionalChinese,
            LT_SimpleChinese => row.SimpleChinese,
            LT_Japanese => row.Japanese,
            LT_Russian => row.Russian,
            LT_French => row.French,
            LT_German => row.German,
            LT_Thai => row.Thai,
            _ => row.Korean,
        };
    }

    /// <summary>The number by which analytics know a difficulty.</summary>
    public static int GetXRLGradeID(_ID_TextTable DifficultyTextID) =>
        DifficultyTextID switch
        {
            T_DUNGEON_DIFFICULT_NORMAL => 1,
            T_DUNGEON_DIFFICULT_HARD => 2,
            T_DUNGEON_DIFFICULT_NIGHTMARE => 3,
            T_DUNGEON_DIFFICULT_HELL => 4,
            T_TrialCave_DIFFICULT_1 => 101,
            T_TrialCave_DIFFICULT_2 => 102,
            T_TrialCave_DIFFICULT_3 => 103,
            T_TrialCave_DIFFICULT_4 => 104,
            T_TrialCave_DIFFICULT_5 => 105,
            T_TrialCave_DIFFICULT_6 => 106,
            T_TrialCave_DIFFICULT_7 => 107,
            T_TrialCave_DIFFICULT_8 => 108,
            T_TrialCave_DIFFICULT_9 => 109,
            T_TrialCave_DIFFICULT_10 => 110,
            T_TrialCave_DIFFICULT_11 => 111,
            _ => 0,
        };

    /// <summary>
    /// Returns a value so that it can stand on the right of ?? or in a return statement, which
    /// keeps logging and fallback in one expression.
    /// </summary>
    private static string ErrorAndEmpty(string format, params object[] args)
    {
        Logger.error(format, args);
        return "";
    }
}
