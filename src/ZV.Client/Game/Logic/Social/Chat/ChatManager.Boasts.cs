/*
 * Builds the texts that announce a hero's gains and sends them to the realm or the guild. Each
 * text opens with the message kind and the hero, and the public methods add the fields of their
 * own subject. The work sits in delegates handed to `WhenConnected`, so a text is put together
 * only when it can be sent, which may be after a connection has been made.
 */
using Shared;

namespace ZV;

// Announces the player's remarkable gains. Without a connection a boast is dropped without a word.
public sealed partial class ChatManager
{
    /// <param name="contents">Where the item came from; it chooses the words that the others read.</param>
    public void ChatMessageProud(Item item, int contents) =>
        BoastToRealm(
            _ID_SystemMessage.SystemMessage_ItemAnnounces,
            boast =>
            {
                // Keys and values are paired by position and the longer side is cut off without an
                // error, so `ItemBoastKeys` must match the order and number of the values in
                // `ItemBoastValues`.
                foreach (var (key, value) in ItemBoastKeys.Zip(ItemBoastValues(item, contents)))
                    boast.AddAsIs(key, value);
                // The count goes ahead of the records, because the same three keys repeat for each
                // attribute and their number varies.
                boast.Add(growthAttributeZParamCountKey, item.GrowthAttributeDataList.Count);
                foreach (var growth in item.GrowthAttributeDataList)
                    boast
                        .Add(growthAttributeZParamIDKey, growth.AttrZParamID)
                        .Add(growthAttributeZParamLevelKey, growth.GrowthLevel)
                        .Add(growthAttributeZParamExpKey, growth.GrowthExp);
                return boast.ToString();
            }
        );

    public void ChatMessageProudSpellPattern(int zparamID) =>
        BoastToRealm(
            _ID_SystemMessage.SystemMessage_SpellPattern,
            boast => boast.Add(spellPatternZParmIDKey, zparamID).Terminated()
        );

    /// <param name="percentage">
    /// The appraisal, 1 being the best. It is cut to a tenth of a percent, never rounded up.
    /// </param>
    public void ChatMessageProudPassiveCard(int zparamID, float percentage, int stat_value1, int stat_value2) =>
        BoastToRealm(
            _ID_SystemMessage.SystemMessage_PassiveCard,
            boast =>
                boast
                    .Add(passiveCardZParmIDKey, zparamID)
                    .Add(passiveCardPercentage, (int)(percentage * 1000) / 10.0)
                    .Add(passiveStatValue1, stat_value1)
                    .Add(passiveStatValue2, stat_value2)
                    .Terminated()
        );

    /// <summary>
    /// Goes to the guild, so the audience is the guild's index and not a realm as in the other
    /// boasts.
    /// </summary>
    public void ChatMessageGuildDonationProud(int guildDonationId) =>
        WhenConnected(() =>
            sendBoastingMessage(
                (byte)SystemMessageType.Guild,
                Me.GuildContainer.MyGuildData.GIDX,
                BoastOf(_ID_SystemMessage.SystemMessage_GuildDiaDonation)
                    .Add(guildDonationZParamIDKey, guildDonationId)
                    .Terminated()
            )
        );

    private static ChatFields BoastOf(_ID_SystemMessage kind) =>
        new ChatFields().Add(messageIDKey, (int)kind).Add(heroIDXKey, MyHeroData.HIDX).Add(heroNameKey, MyName);

    /// <summary>
    /// The layout has a fixed length whatever the item holds: an option slot takes two numbers, a
    /// skill value one and a jewel slot four. With three option slots, for instance, an item with
    /// one option writes its two numbers and then four zeros. Adding or moving a value here shifts
    /// all that follow, so the keys must change with it.
    /// </summary>
    private static long[] ItemBoastValues(Item item, int contents)
    {
        // An item without a unique skill gets a blank one, which keeps the skill's places filled.
        var skill = item.UniqueOptionSkillList.FirstOrDefault() ?? new();
        return
        [
            item.ZParamID,
            item.EnchantLV,
            item.BreakLimitCount,
            .. Slots(item.OptionList, BoastOptionSlots, Option),
            item.SubGrade,
            item.AcquireType,
            item.ExtraLevel,
            item.DBData.ExtraSocketCount,
            .. Slots(item.UniqueOptionList, BoastUniqueOptionSlots, Option),
            skill.ZParamID,
            skill.Prop,
            skill.Level,
            skill.elememtal,
            .. Slots(skill.EffectValues, BoastSkillValueSlots, value => [value]),
            .. Slots(item.DBData.JewelLinkList, BoastJewelSlots, Socket),
            contents,
        ];

        static long[] Option(ItemOptionData option) => [option.ZParamID, option.Ratio];

        // A socket whose jewel is not found writes 0 for the jewel's ID and level but keeps its
        // own number and type.
        static long[] Socket(JewelLink socket) =>
            [socket.Socket, JewelIn(socket)?.ZParamID ?? 0, socket.SocketType, JewelIn(socket)?.EnchantLV ?? 0];

        // A slot that the item does not use is written as a blank record: all zeros.
        static IEnumerable<long> Slots<T>(List<T> used, int count, Func<T, long[]> values)
            where T : new() => Enumerable.Range(0, count).SelectMany(i => values(i < used.Count ? used[i] : new()));
    }

    /// <summary>
    /// The item and the hero are read when the delegate runs, so after a wait for the connection
    /// the boast shows their state at that moment.
    /// </summary>
    private void BoastToRealm(_ID_SystemMessage kind, Func<ChatFields, string> finish) =>
        WhenConnected(() => sendBoastingMessage((byte)SystemMessageType.Alliance, MyRealm, finish(BoastOf(kind))));
}
