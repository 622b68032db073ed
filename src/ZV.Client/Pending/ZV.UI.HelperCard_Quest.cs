namespace ZV.UI;

public sealed class HelperCard_Quest
{
    public SimpleQuestInfo? GetSimpleInfo() => NotBuilt.Value<SimpleQuestInfo?>();

    public bool IsActivatedProgressFX() => NotBuilt.Value<bool>();
}
