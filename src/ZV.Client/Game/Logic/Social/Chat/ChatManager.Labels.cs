using ZV.UI;

namespace ZV;

// What a link reads as. The small chat on the main screen shows it without colour.
public sealed partial class ChatManager
{
    public const string postionLinkColorCode = "92D050";
    public const string nameColorCode = "92D050";
    public const string passiveCardSuperiorColorCode = "E2260C";

    public static string ConvertItemLinkString_MiniChat(Data_Item itemData, int enchantLV) =>
        enchantLV > 0 ? $"[+{enchantLV} {Names.Item(itemData.ID)}]" : $"[{Names.Item(itemData.ID)}]";

    public static string ConvertItemLinkString(Data_Item itemData, int enchantLV) =>
        ConvertItemLinkString_MiniChat(itemData, enchantLV).Tinted(GradeColor(itemData));

    public static string ConvertPositionLinkString_MiniChat(int mapID, Vector3 position) => $"[{Names.Map(mapID)}]";

    public static string ConvertPositionLinkString(int mapID, Vector3 position) =>
        ConvertPositionLinkString_MiniChat(mapID, position).Tinted(postionLinkColorCode);

    public static string ConvertSpellPatternLinkString_MiniChat(Data_SpellPattern patternData) =>
        $"[{Names.SpellPattern(patternData.ID)}]";

    public static string ConvertSpellPatternLinkString(Data_SpellPattern patternData) =>
        ConvertSpellPatternLinkString_MiniChat(patternData).Tinted(GradeColor(patternData));

    public static string ConvertPassiveCardLinkString_MiniChat(Data_PassiveCardInfo passiveCardData) =>
        $"[{Names.PassiveCard(passiveCardData.Index)}]";

    public static string ConvertPassiveCardLinkString(Data_PassiveCardInfo passiveCardData) =>
        ConvertPassiveCardLinkString_MiniChat(passiveCardData).Tinted(passiveCardSuperiorColorCode);

    private static string GradeColor(Data_Item item) =>
        Config.TxtGradeColors[ItemHelper.GetItemGradeNumberZeroBase((ItemGrade)item.Grade)];

    private static string GradeColor(Data_SpellPattern? pattern) =>
        Config.TxtGradeColors[Math.Clamp(pattern?.Grade / 2 ?? 0, 0, Config.TxtGradeColors.Count - 1)];
}
