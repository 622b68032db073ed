using System.Globalization;
using Shared;
using ZV.UI;

namespace ZV;

// Posts an item, a talisman or a place. A link carries all that another client needs to show it.
public sealed partial class ChatManager
{
    public void SendItemLink(Item item, ChatMsgType chatMsgType) =>
        SendLink(
            new(ItemLinkText(item), ConvertItemLinkString(item.Data, item.EnchantLV), IsPlace: false),
            chatMsgType
        );

    public void SendTalismanLink(TalismanData talismanData, ChatMsgType chatMsgType) =>
        SendLink(new(TalismanLinkText(talismanData), Names.Item(talismanData.ZParamID), IsPlace: false), chatMsgType);

    public void SendPositionLink(int mapID, Vector3 position, ChatMsgType chatMsgType) =>
        SendLink(
            new(PositionLinkText(mapID, position), ConvertPositionLinkString(mapID, position), IsPlace: true),
            chatMsgType
        );

    public void ChangeChatTypeAfterItemLink(ChatMsgType chatMsgType)
    {
        DetailPopups.CloseEquipment();
        WorldScreen.CloseWindow(WinID.Bag);
        WorldScreen.CloseWindow(WinID.Relic);
        if (ChatWindow is not { } window)
            return;

        if (!window.IsActive())
            window.Open();
        window.ChangeChatTypeForce(chatMsgType);
    }

    public void ChangeChatTypeAfterPositionLink(ChatMsgType chatMsgType) =>
        WorldScreen.IfOpen<WinChatting>()?.ChangeChatTypeForce(chatMsgType);

    private static void GoGetTickets(Link link)
    {
        if (link.IsPlace)
            WorldScreen.CloseWindow(WinID.Chatting);
        else
            DetailPopups.CloseEquipment();
        Logic.Shortcut.Execute(Logic.Shortcut.TargetType.Item, [megaphoneTicketItemID]);
    }

    private static string ItemLinkText(Item item)
    {
        var link = LineOf(UserChatMessageType.ItemLink)
            .Add(itemLinkZParmKey, item.ZParamID)
            .Add(itemLinkEnchantLVKey, item.EnchantLV)
            .Add(itemLinkBreakLimitCountKey, item.BreakLimitCount)
            .Add(itemLinkOptionCountKey, item.OptionList.Count);
        foreach (var (i, option) in item.OptionList.Index())
            link.Add(itemLinkOptionLinkIDKey + i, option.ZParamID).Add(itemLinkOptionRatioKey + i, option.Ratio);

        link.Add(itemLinkUniqueOptionCountKey, item.UniqueOptionList.Count);
        foreach (var (i, option) in item.UniqueOptionList.Index())
            link.Add(itemLinkUniqueOptionIDKey + i, option.ZParamID)
                .Add(itemLinkUniqueOptionRatioKey + i, option.Ratio);

        link.Add(itemLinkUniqueSkillCountKey, item.UniqueOptionSkillList.Count);
        foreach (var (i, skill) in item.UniqueOptionSkillList.Index())
            AddSkill(link, i, skill);

        link.Add(itemLinkExtraSocketCountKey, item.DBData.ExtraSocketCount)
            .Add(itemLinkJewelCountKey, item.DBData.JewelLinkList.Count);
        foreach (var (i, socket) in item.DBData.JewelLinkList.Index())
        {
            var jewel = JewelIn(socket);
            link.Add(itemLinkJewelSocketKey + i, socket.Socket)
                .Add(itemLinkJewelZParamIDKey + i, jewel?.ZParamID ?? 0)
                .Add(itemLinkJewelSocketTypeKey + i, socket.SocketType)
                .Add(itemLinkJewelEnchantLevelKey + i, jewel?.EnchantLV ?? 0);
        }

        link.Add(itemLinkGrowthAttributeCountKey, item.GrowthAttributeDataList.Count);
        foreach (var (i, growth) in item.GrowthAttributeDataList.Index())
            link.Add(itemLinkGrowthAttributeIDKey + i, growth.AttrZParamID)
                .Add(itemLinkGrowthAttributeLevelKey + i, growth.GrowthLevel)
                .Add(itemLinkGrowthAttributeExpKey + i, growth.GrowthExp);

        return link.Add(itemLinkSubgradeKey, item.SubGrade)
            .Add(itemLinkAcquireTypeKey, item.AcquireType)
            .Add(itemLinkExtraLevelKey, item.ExtraLevel)
            .ToString();
    }

    private static void AddSkill(ChatFields link, int i, OptionSkillData skill)
    {
        link.Add(itemLinkUniqueSkillIDKey + i, skill.ZParamID)
            .Add(itemLinkUniqueSkillProbKey + i, skill.Prop)
            .Add(itemLinkUniqueSkillLevelKey + i, skill.Level)
            .Add(itemLinkUniqueSkillValueCountKey + i, skill.EffectValues.Count);
        foreach (var (j, value) in skill.EffectValues.Index())
            link.Add($"{itemLinkUniqueSkillValueKey}{i}_{j}", value);
        link.Add(itemLinkUniqueSkillElementalKey + i, skill.elememtal)
            .Add(itemLinkUniqueSkillCoolTimeKey + i, skill.CoolTime);
    }

    private static Item? JewelIn(JewelLink socket) =>
        socket.ItemIdx == Constants.INVALID_ITEM_IDX ? null : Holdings.Bag.GetItemByIdx(socket.ItemIdx);

    private static string TalismanLinkText(TalismanData talisman)
    {
        var link = LineOf(UserChatMessageType.TalismanLink)
            .Add(itemLinkZParmKey, talisman.ZParamID)
            .Add(itemLinkEnchantLVKey, talisman.EnchantLevel)
            .Add(itemLinkSubgradeKey, talisman.TalismanLvGroup)
            .Add(itemIdxKey, talisman.TalismanIndex)
            .Add(itemLinkOptionCountKey, talisman.TalismanOptionDataList.Count);
        foreach (var option in talisman.TalismanOptionDataList)
            link.Add(itemLinkOptionLinkIDKey, option.OptionIndex).Add(itemLinkOptionRatioKey, option.Ratio);
        return link.Add(itemLinkBreakLimitCountKey, 0).Terminated();
    }

    private static string PositionLinkText(int mapID, Vector3 position)
    {
        static string Short(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

        return LineOf(UserChatMessageType.PositionLink)
            .Add(positionLinkMapIDKey, mapID)
            .Add(positionLinkXKey, Short(position.X))
            .Add(positionLinkYKey, Short(position.Y))
            .Add(positionLinkZKey, Short(position.Z))
            .ToString();
    }

    private void SendLink(Link link, ChatMsgType channel)
    {
        if (IsBan())
            TellBan();
        else if (channel == ChatMsgType.MEGAPHONE && Holdings.CountOf(megaphoneTicketItemID) < 1)
            Prompts.Ask(T_COMMON_NOTICE, T_WINDOW_CHAT_NOT_ENOUGH_MEGAPHONE_TICKET, () => GoGetTickets(link));
        else if (channel == ChatMsgType.MEGAPHONE)
            Confirm(
                T_WINDOW_CHAT_MEGAPHONE,
                link.IsPlace ? T_WINDOW_CHAT_MEGAPHONE_POSITION_LINK_DESC : T_WINDOW_CHAT_MEGAPHONE_ITEM_LINK_DESC,
                link.Label
            );
        else if (channel == ChatMsgType.WHISPER && destWhisperHeroIdx != 0)
            Confirm(
                T_WINDOW_CHAT_WHISPER,
                link.IsPlace ? T_WINDOW_CHAT_WHISPER_POSITION_LINK_DESC : T_WINDOW_CHAT_WHISPER_ITEM_LINK_DESC,
                $"[{destWhisperHeroName}]".Tinted(nameColorCode),
                link.Label
            );
        else
            Post();

        void Confirm(_ID_TextTable title, _ID_TextTable question, params object[] arguments) =>
            Prompts.Ask(title, question.Text(arguments), Post, yes: T_COMMON_CONFIRM, no: T_COMMON_CANCEL);

        void Post()
        {
            if (!TryPost(link.Text, channel))
                return;
            if (link.IsPlace)
                ChangeChatTypeAfterPositionLink(channel);
            else
                ChangeChatTypeAfterItemLink(channel);
        }
    }

    private bool TryPost(string line, ChatMsgType channel)
    {
        switch (channel)
        {
            case ChatMsgType.MEGAPHONE:
                ChatMessageMegaphone(line, false);
                return true;
            case ChatMsgType.ALLIANCE:
                ChatMessageNormal(line, false);
                return true;
            case ChatMsgType.FIELD:
                ChatMessageField(line, false);
                return true;
            case ChatMsgType.WHISPER:
                ChatMessageWhisper(line, false);
                return destWhisperHeroIdx != 0;
            case ChatMsgType.PARTY:
                return ChatMessageParty(line, false);
            case ChatMsgType.GUILD:
                return ChatMessageGuild(line, false);
            default:
                return false;
        }
    }

    private sealed record Link(string Text, string Label, bool IsPlace);
}
