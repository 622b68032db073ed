using System.Globalization;
using static ZV.ChatFields;
using BoastOrigin = ZV.Logic.BoastOrigin;

namespace ZV;

// Puts boasts and structured notices into words. The texts are given keys as well as values, from which they build
// their links.
public sealed partial class ChatManager
{
    private const int BoastHeadFields = 3;

    private static readonly string[] _growthKeys =
    [
        growthAttributeZParamIDKey,
        growthAttributeZParamLevelKey,
        growthAttributeZParamExpKey,
    ];

    /// <summary>A boast is written by another player's client; one that makes no sense becomes an empty line.</summary>
    public void ConvertProudContentsToSystemMessage(ref ChatData destChatData)
    {
        var line = destChatData;
        var fields = line.srcMessage.Split(Separator);
        (line.senderName, line.refHeroIdx) = ("", 0);
        if (fields.Length == 1)
            return;

        if (
            fields[1].Contains(heroIDXKey)
            && long.TryParse(Text(fields[1], heroIDXKey), CultureInfo.InvariantCulture, out var hero)
        )
            line.refHeroIdx = hero;
        if (fields is [_, _, var name, ..] && name.Contains(heroNameKey))
            line.senderName = Shared.PlayerText.Literal(Text(name, heroNameKey));

        line.srcMessage = (_ID_SystemMessage)Number(fields[0], messageIDKey) switch
        {
            _ID_SystemMessage.SystemMessage_ManagementTool => Text(fields[1], noticeKey),
            _ID_SystemMessage.SystemMessage_GetItem_For_Client => DescribeGain(fields),
            _ID_SystemMessage.SystemMessage_ItemAnnounces => DescribeItem(line, fields),
            _ID_SystemMessage.SystemMessage_SpellPattern => DescribePattern(line, fields),
            _ID_SystemMessage.SystemMessage_PassiveCard => DescribeCard(line, fields),
            _ID_SystemMessage.SystemMessage_GuildDiaDonation => DescribeDonation(line, fields),
            _ => line.srcMessage,
        };
    }

    private static string DescribeGain(string[] fields) =>
        fields is [_, var id, var enchant, var amount, ..] && KnownItem(Number(id, itemZParmIDKey)) is { } item
            ? T_SYSTEM_MESSAGE_CLIENT_GETITEM.Text(
                itemZParmIDKey,
                item.ID,
                itemEnchatnLevelKey,
                Number(enchant, itemEnchatnLevelKey),
                GradeColor(item),
                Names.Item(item.ID),
                Number(amount, itemAmountKey)
            )
            : "";

    private static string DescribeItem(ChatData line, string[] fields)
    {
        if (fields.Length < BoastHeadFields + ItemBoastKeys.Length)
            return "";

        var values = new OrderedDictionary<string, int>();
        foreach (var (key, field) in ItemBoastKeys.Zip(fields.Skip(BoastHeadFields)))
        {
            var value = ToInt(field.Replace(key, ""));
            values[key] = key is itemSubGrade or itemAcquireType ? (byte)value : value;
        }
        values.Remove(fromContentsKey, out var origin);
        if (
            KnownItem(values[itemZParmIDKey]) is not { } item
            || ItemBoastText(origin, item.Grade, values[itemSubGrade]) is not { } text
        )
            return "";

        var growth =
            item.Grade >= ItemHelper.ImmortalGrade ? GrowthOf(fields[(BoastHeadFields + ItemBoastKeys.Length)..]) : [];
        return BoastText(
            text,
            line,
            [
                .. values.SelectMany(pair => new object[] { pair.Key, pair.Value }),
                .. growth,
                GradeColor(item),
                Names.Item(item.ID),
            ]
        );
    }

    private static object[] GrowthOf(string[] fields)
    {
        static string Field(string field, string key) => key + Number(field, key);

        return fields is [var count, .. var attributes]
            ?
            [
                Field(count, growthAttributeZParamCountKey),
                string.Join(
                    Separator,
                    attributes.Select((field, i) => Field(field, _growthKeys[i % _growthKeys.Length]))
                ),
            ]
            : ["", ""];
    }

    private static _ID_TextTable? ItemBoastText(int origin, int grade, int subGrade) =>
        ((BoastOrigin)origin, grade) switch
        {
            (BoastOrigin.ShopBox or BoastOrigin.ShopBoxPlus, ItemHelper.ImmortalGrade) => T_SM_ITEM_GET_SHOP_STAR7,
            (BoastOrigin.ShopBox, ItemHelper.CelestialGrade) => T_SM_ITEM_GET_SHOP_STAR8,
            (BoastOrigin.Promotion, ItemHelper.ImmortalGrade) => T_SM_ITEM_GET_UPGRADE_STAR7,
            (BoastOrigin.Promotion, ItemHelper.CelestialGrade) when subGrade == (int)ESG_Celestial_Unique =>
                T_SM_ITEM_GET_UPGRADE_STAR8_UNIQUE,
            (BoastOrigin.Promotion, ItemHelper.CelestialGrade) => T_SM_ITEM_GET_UPGRADE_STAR8,
            (BoastOrigin.UniqueSixStars, _) => T_SM_ITEM_GET_MAKE_STAR6_UNIQUE,
            (BoastOrigin.UniqueSevenStars, _) => T_SM_ITEM_GET_MAKE_STAR7_UNIQUE,
            (BoastOrigin.UniqueEightStars, _) => T_SM_ITEM_GET_MAKE_STAR8_UNIQUE,
            (BoastOrigin.PlusExchange, _) => T_SM_ITEM_GET_EXCHANGE_STAR6_PLUS,
            (BoastOrigin.JewelEnchant, _) => T_SYSTEM_MESSAGE_SERVER_JEWELL_ENCHANT_SUCCESS,
            _ => null,
        };

    private static string DescribePattern(ChatData line, string[] fields)
    {
        if (fields is not [_, _, _, var field, ..])
            return "";

        var id = Number(field, spellPatternZParmIDKey);
        var pattern = Design.GetData_SpellPattern(id);
        if (pattern is null)
            Logger.error("ConvertProudContentsToSystemMessage::잘못된 SpellPatternID : {0}", id);
        return BoastText(
            T_SM_SPELLPATTERN_GET_GRADE,
            line,
            spellPatternZParmIDKey,
            id,
            GradeColor(pattern),
            Names.SpellPattern(id)
        );
    }

    private static string DescribeCard(ChatData line, string[] fields)
    {
        if (fields is not [_, _, _, var card, var appraisal, var first, var second, ..])
            return "";

        var id = Number(card, passiveCardZParmIDKey);
        if (Design.GetData_PassiveCardInfo(id) is null)
            Logger.error("ConvertProudContentsToSystemMessage::잘못된 PassiveCardID : {0}", id);

        var percentage = Text(appraisal, passiveCardPercentage);
        var summary = T_SM_PASSIVE_CARD_NOTICE_SPEC_FORMAT.Text(
            SharedConstants.PASSIVE_CARD_SET_LEVEL,
            T_PASSIVE_CARD_SUPERIOR_NAME.Text(),
            percentage,
            Names.PassiveCard(id)
        );
        return BoastText(
            T_SYSTEM_MESSAGE_PASSIVECARD_GET_BEST,
            line,
            passiveCardZParmIDKey,
            id,
            passiveCardPercentage,
            percentage,
            passiveStatValue1,
            Text(first, passiveStatValue1),
            passiveStatValue2,
            Text(second, passiveStatValue2),
            passiveCardSuperiorColorCode,
            summary
        );
    }

    private static string DescribeDonation(ChatData line, string[] fields)
    {
        var donation = (_ID_GuildDonationInfo)Number(
            fields.ElementAtOrDefault(BoastHeadFields) ?? "",
            guildDonationZParamIDKey
        );
        if (
            donation is not (_ID_GuildDonationInfo.Guild_Donation_Dia_02 or _ID_GuildDonationInfo.Guild_Donation_Dia_03)
        )
            return line.srcMessage;

        line.messageType = ChatMsgType.GUILD;
        return BoastText(
            donation == _ID_GuildDonationInfo.Guild_Donation_Dia_03
                ? T_SYSTEM_MESSAGE_GUILD_DONATION2
                : T_SYSTEM_MESSAGE_GUILD_DONATION1,
            line
        );
    }

    private static Data_Item? KnownItem(int id)
    {
        var item = Design.GetData_Item(id);
        if (item is null)
            Logger.error("ConvertProudContentsToSystemMessage::잘못된 itemID : {0}", id);
        return item;
    }

    private static string BoastText(_ID_TextTable text, ChatData line, params object[] arguments)
    {
        try
        {
            return text.Text([heroIDXKey, line.refHeroIdx, nameColorCode, line.senderName, .. arguments]);
        }
        catch (FormatException)
        {
            // The sender named a text that wants more arguments than an item of this grade has.
            return "";
        }
    }
}
