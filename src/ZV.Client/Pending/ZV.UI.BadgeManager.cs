/*
 * Tracks badges as pairs of BadgeType and long value. Being static, it is shared by the whole
 * process, with Init and Destroy marking its lifetime. SaveData takes one type, so saving several
 * types needs several calls.
 */
namespace ZV.UI;

public static class BadgeManager
{
    public static bool Contain(BadgeType type, long value) => NotBuilt.Value<bool>();

    public static void AddBadge(BadgeType type, long value) => NotBuilt.Call();

    public static void RemoveBadge(BadgeType type, long value) => NotBuilt.Call();

    public static int GetDataCount(BadgeType type) => NotBuilt.Value<int>();

    public static List<long> GetDataList(BadgeType type) => NotBuilt.Value<List<long>>();

    public static void SaveData(BadgeType type) => NotBuilt.Call();

    public sealed class EventProbData
    {
        public ZParamData_Ziv.ProbControlType EventType;
        /// <summary>
        /// A new instance starts active unless the creator clears this.
        /// </summary>
        public bool Active = true;
    }

    public static void Init() => NotBuilt.Call();

    public static void Destroy() => NotBuilt.Call();
}
