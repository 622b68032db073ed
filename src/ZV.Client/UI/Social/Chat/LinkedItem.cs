using Shared;
using static ZV.ChatManager;

namespace ZV.UI;

/// <summary>Someone's item, as a link or a boast describes it.</summary>
public sealed record LinkedItem(ItemData Data, List<RemoteSocketInfo> Jewels)
{
    /// <summary>Null for a link that is cut short or promises more than it holds.</summary>
    public static LinkedItem? Parse(string url)
    {
        var link = new LinkReader(url);
        var item = link.IsAt(itemZParmIDKey) ? FromBoast(link) : FromLink(link);
        item.Data.ItemStack = 1;
        item.Data.JewelLinkList = item.Jewels.ConvertAll(jewel => new JewelLink
        {
            Socket = jewel.Socket,
            SocketType = jewel.SocketType,
            ItemIdx = jewel.JewelZParamID,
        });
        return link.IsSound ? item : null;
    }

    private static LinkedItem FromLink(LinkReader link)
    {
        link.Text(userChatMessageTypeKey);
        var data = new ItemData
        {
            ZParamID = link.Number(itemLinkZParmKey),
            EnchantLevel = (short)link.Number(itemLinkEnchantLVKey),
            BreakCount = (byte)link.Number(itemLinkBreakLimitCountKey),
            itemOptionDataList = link.Counted(
                itemLinkOptionCountKey,
                i => Option(link, itemLinkOptionLinkIDKey, itemLinkOptionRatioKey, i)
            ),
            UniqueOptionDataList = link.Counted(
                itemLinkUniqueOptionCountKey,
                i => Option(link, itemLinkUniqueOptionIDKey, itemLinkUniqueOptionRatioKey, i)
            ),
            OptionSkillDataList = link.Counted(itemLinkUniqueSkillCountKey, i => Skill(link, i)),
            ExtraSocketCount = link.Number(itemLinkExtraSocketCountKey),
        };
        var jewels = link.Counted(
            itemLinkJewelCountKey,
            i =>
                Jewel(
                    link,
                    itemLinkJewelSocketKey + i,
                    itemLinkJewelZParamIDKey + i,
                    itemLinkJewelSocketTypeKey + i,
                    itemLinkJewelEnchantLevelKey + i
                )
        );
        data.GrowthAttributeDataList = link.Counted(
            itemLinkGrowthAttributeCountKey,
            i =>
                Growth(
                    link,
                    itemLinkGrowthAttributeIDKey + i,
                    itemLinkGrowthAttributeLevelKey + i,
                    itemLinkGrowthAttributeExpKey + i
                )
        );
        data.SubGrade = (byte)link.Number(itemLinkSubgradeKey);
        data.AcquireType = (byte)link.Number(itemLinkAcquireTypeKey);
        data.ExtraLevel = (short)link.Number(itemLinkExtraLevelKey);
        return new(data, jewels);
    }

    // A boast has a fixed number of slots for everything, with zeros in the unused ones.
    private static LinkedItem FromBoast(LinkReader link)
    {
        static List<T> Used<T>(int slots, Func<int, T> read, Func<T, bool> isUsed) =>
            [.. Enumerable.Range(1, slots).Select(read).Where(isUsed)];

        var data = new ItemData
        {
            ZParamID = link.Number(itemZParmIDKey),
            EnchantLevel = (short)link.Number(itemEnchatnLevelKey),
        };
        if (!link.IsAt(itemBreakCountKey))
            return new(data, []);

        data.BreakCount = (byte)link.Number(itemBreakCountKey);
        data.itemOptionDataList = Used(
            BoastOptionSlots,
            i => Option(link, itemOptionZParamIDKey, itemOptionRatioKey, i),
            option => option.ZParamID != 0
        );
        data.SubGrade = (byte)link.Number(itemSubGrade);
        data.AcquireType = (byte)link.Number(itemAcquireType);
        data.ExtraLevel = (short)link.Number(itemExtraLevel);
        data.ExtraSocketCount = link.Number(itemExtraSocketCount);
        data.UniqueOptionDataList = Used(
            BoastUniqueOptionSlots,
            i => Option(link, itemUniqueOptionZParamIDKey, itemUniqueOptionRatioKey, i),
            option => option.ZParamID != 0
        );
        var skill = new OptionSkillData
        {
            ZParamID = link.Number(itemUniqueSkillZParmIDKey),
            Prop = link.Number(itemUniqueSkillProb),
            Level = (byte)link.Number(itemUniqueSkillLevel),
            elememtal = (byte)link.Number(itemUniqueSkillElemental),
            EffectValues = Used(BoastSkillValueSlots, i => link.Number(itemUniqueSkillValue + i), value => value > 0),
        };
        if (skill.ZParamID != 0)
            data.OptionSkillDataList = [skill];
        var jewels = Used(
            BoastJewelSlots,
            i =>
                Jewel(
                    link,
                    itemJewelSocketKey + i,
                    itemJewelZParamIDKey + i,
                    itemJewelSocketTypeKey + i,
                    itemJewelEnchantLevelKey + i
                ),
            jewel => jewel.Socket != 0
        );
        if (link.IsAt(growthAttributeZParamCountKey))
            data.GrowthAttributeDataList = link.Counted(
                growthAttributeZParamCountKey,
                _ =>
                    Growth(link, growthAttributeZParamIDKey, growthAttributeZParamLevelKey, growthAttributeZParamExpKey)
            );
        return new(data, jewels);
    }

    private static ItemOptionData Option(LinkReader link, string id, string ratio, int i) =>
        new() { ZParamID = link.Number(id + i), Ratio = link.Number(ratio + i) };

    private static OptionSkillData Skill(LinkReader link, int i) =>
        new()
        {
            ZParamID = link.Number(itemLinkUniqueSkillIDKey + i),
            Prop = link.Number(itemLinkUniqueSkillProbKey + i),
            Level = (byte)link.Number(itemLinkUniqueSkillLevelKey + i),
            EffectValues = link.Counted(
                itemLinkUniqueSkillValueCountKey + i,
                j => link.Number($"{itemLinkUniqueSkillValueKey}{i}_{j}")
            ),
            elememtal = (byte)link.Number(itemLinkUniqueSkillElementalKey + i),
            CoolTime = link.Number(itemLinkUniqueSkillCoolTimeKey + i),
        };

    private static RemoteSocketInfo Jewel(LinkReader link, string socket, string id, string type, string level) =>
        new()
        {
            Socket = (byte)link.Number(socket),
            JewelZParamID = link.Number(id),
            SocketType = link.Number(type),
            EnchantLevel = link.Number(level),
        };

    private static GrowthAttributeData Growth(LinkReader link, string id, string level, string exp) =>
        new()
        {
            AttrZParamID = link.Number(id),
            GrowthLevel = (short)link.Number(level),
            GrowthExp = link.Number(exp),
        };
}
