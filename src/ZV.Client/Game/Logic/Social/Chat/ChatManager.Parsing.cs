using System.Globalization;
using ZV.UI;
using static Shared.PlayerText;
using static ZV.ChatFields;

namespace ZV;

// Turns another player's line into what is shown. The text is theirs: anything may be in it.
public sealed partial class ChatManager
{
    private const string LinkOpening = "[url=";

    public enum UserChatMessageType
    {
        Noraml,
        ItemLink,
        PositionLink,
        SpellPatternLink,
        PassiveCardLink,
        TalismanLink,
    }

    /// <summary>False for a malformed line, or a link to something that this client does not know.</summary>
    public bool ParseUserChatMessage(ChatData destChatData)
    {
        var whole = destChatData.srcMessage;
        if (whole.Split(Separator, 2) is not [var head, var body])
            return false;

        var kind = (UserChatMessageType)Number(head, userChatMessageTypeKey);
        if (!Enum.IsDefined(kind))
        {
            destChatData.srcMessage = Literal(whole);
            return true;
        }
        if (kind == UserChatMessageType.Noraml)
            return ParsePlainLine(destChatData, body);

        // A bracket in a field would end the link early, and what follows would be markup.
        if (whole.Contains(']') || LinkLabel(kind, body) is not { } label)
            return false;

        destChatData.srcMessage = $"{LinkOpening}{whole}]{label}[-]";
        return true;
    }

    /// <summary>The kind of a line that has been parsed.</summary>
    public UserChatMessageType GetUserChatMessageType(ref ChatData chatData)
    {
        const string Opening = $"{LinkOpening}{userChatMessageTypeKey}:";
        var head = chatData.srcMessage.Split(Separator)[0];
        return (UserChatMessageType)(
            head.StartsWith(Opening, StringComparison.Ordinal) ? ToInt(head[Opening.Length..]) : 0
        );
    }

    public string GetMessageColor(ChatMsgType type) =>
        type is >= ChatMsgType.MEGAPHONE and <= ChatMsgType.NOTICE
            ? Config.ChatTypeColors[(type == ChatMsgType.NOTICE ? ChatMsgType.SYSTEM : type) - ChatMsgType.MEGAPHONE]
            : Formats.White;

    public string GetChannelString(ChatMsgType type) =>
        type switch
        {
            ChatMsgType.MEGAPHONE => T_WINDOW_CHAT_MEGAPHONE.Text(),
            ChatMsgType.ALLIANCE => T_WINDOW_CHAT_ALLIANCE.Text(),
            ChatMsgType.FIELD => T_WINDOW_CHAT_FIELD.Text(),
            ChatMsgType.WHISPER => T_WINDOW_CHAT_WHISPER.Text(),
            ChatMsgType.PARTY => T_WINDOW_CHAT_PARTY.Text(),
            ChatMsgType.GUILD => T_WINDOW_CHAT_GUILD.Text(),
            ChatMsgType.SYSTEM or ChatMsgType.NOTICE => T_WINDOW_CHAT_SYSTEM.Text(),
            _ => "",
        };

    private static bool ParsePlainLine(ChatData line, string body)
    {
        if (body.Split(Separator, 3) is not [var language, var macro, var message])
            return false;

        line.languageType = Text(language, languageTypeKey);
        var isMacro =
            int.TryParse(Text(macro, generalChatMacroKey), CultureInfo.InvariantCulture, out var index) && index >= 0;
        var key = normalMessageKey + ":";
        line.srcMessage =
            isMacro ? TextInfo.MacroChat.Text.Of(index)
            : message.StartsWith(key, StringComparison.Ordinal) ? Literal(message[key.Length..])
            : Literal(message);
        return true;
    }

    private static string? LinkLabel(UserChatMessageType kind, string body) =>
        (kind, body.Split(Separator, 4)) switch
        {
            (UserChatMessageType.ItemLink, [var id, var enchant, ..]) when LinkedItem(id) is { } item =>
                ConvertItemLinkString(item, Number(enchant, itemLinkEnchantLVKey)),
            (UserChatMessageType.PositionLink, [var map, var x, var y, var z]) => ConvertPositionLinkString(
                Number(map, positionLinkMapIDKey),
                new(Real(x, positionLinkXKey), Real(y, positionLinkYKey), Real(z, positionLinkZKey))
            ),
            (UserChatMessageType.SpellPatternLink, [var id, ..])
                when Design.GetData_SpellPattern(LoneID(id, spellPatternZParmIDKey)) is { } pattern =>
                ConvertSpellPatternLinkString(pattern),
            (UserChatMessageType.PassiveCardLink, [var id, ..])
                when Design.GetData_PassiveCardInfo(LoneID(id, passiveCardZParmIDKey)) is { } card =>
                ConvertPassiveCardLinkString(card),
            (UserChatMessageType.TalismanLink, [var id, _, var grade, _]) when LinkedItem(id) is { } item => Names
                .Item(item.ID)
                .Tinted(ItemHelper.GetItemGradeToColorHex(Number(grade, itemLinkSubgradeKey))),
            _ => null,
        };

    private static Data_Item? LinkedItem(string field) => Design.GetData_Item(Number(field, itemLinkZParmKey));

    // These keys end in a colon, and some writers add another.
    private static int LoneID(string field, string key) => ToInt(Text(field, key).TrimStart(':'));
}
