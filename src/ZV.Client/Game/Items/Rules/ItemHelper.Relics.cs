namespace ZV;

// How long a relic takes to open, and what opening it at once costs.
public static partial class ItemHelper
{
    public static int GetRelicNeedTimeHour(int relicID) => RelicInfo(relicID)?.OpenHour ?? 0;

    public static int GetRelicNeedTimeSeconds(int relicID) =>
        GetRelicNeedTimeHour(relicID) * (int)TimeSpan.SecondsPerHour;

    public static int GetRelicOpenNeedCost(int relicID) => RelicInfo(relicID)?.OpenAmount ?? 0;

    /// <summary>The price of opening a relic now; it falls with the time left.</summary>
    public static int GetCurrentNeedCost(int relicID, float remainSeconds) =>
        GetRelicNeedTimeSeconds(relicID) is > 0 and var seconds
            ? (int)((float)GetRelicOpenNeedCost(relicID) / seconds * remainSeconds) + 1
            : 0;

    private static Data_RelicOpenInfo? RelicInfo(int relicID)
    {
        var row = Design.GetData_RelicOpenInfo(relicID);
        if (row is null)
            Logger.error(
                "아이템 툴팁->초시간 구하는 함수에서 유물 데이터 찾으려는데 아이템 아이디 : {0} 의 데이터가 없다. 테이블을 확인하라.",
                relicID
            );
        return row;
    }
}
