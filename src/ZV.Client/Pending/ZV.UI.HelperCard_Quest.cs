namespace ZV.UI;

public sealed class HelperCard_Quest
{
    public SimpleQuestInfo? GetSimpleInfo() => NotBuilt.Value<SimpleQuestInfo?>();

    public bool IsActivatedProgressFX() => NotBuilt.Value<bool>();

    public static Action<SimpleQuestInfo>? HelperButtonCallback { get; set; }

    public static Action<SimpleQuestInfo>? InvasionButtonCallback { get; set; }
}
