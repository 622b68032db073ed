/*
 * Shows one quest and reports button presses through two static callbacks, which pass the quest
 * info so a shared handler can tell cards apart.
 */
namespace ZV.UI;

public sealed class HelperCard_Quest : HelperCard
{
    public SimpleQuestInfo? GetSimpleInfo() => NotBuilt.Value<SimpleQuestInfo?>();

    public bool IsActivatedProgressFX() => NotBuilt.Value<bool>();

    public static Action<SimpleQuestInfo>? HelperButtonCallback { get; set; }

    public static Action<SimpleQuestInfo>? InvasionButtonCallback { get; set; }

    public enum HelperType
    {
        DungeonAuto,
        Main,
        Sub,
        Daily,
        Repeat,
        Event,
        Guild,
    }

    /// <summary>
    /// Reads as DungeonAuto, value 0, until assigned, so set it before relying on the category.
    /// </summary>
    public HelperType helperType { get; set; }

    public void HelperInfoUpdate(string title, string desc, SimpleQuestInfo info, bool moveByPortal) => NotBuilt.Call();
}
