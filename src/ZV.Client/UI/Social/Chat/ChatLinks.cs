/*
 * Turns the text of a touched chat link into a popup or a route. Follow finds out the kind of link
 * and passes it to one method per kind, which reads the fields, checks them against the design
 * data and only then shows something. Position links end in Navigate, which other code can also
 * call directly with a place of its own.
 */
using Shared;
using static ZV.ChatManager;

namespace ZV.UI;

/// <summary>Shows what a touched link stands for. A link that is broken, or names nothing known, is ignored.</summary>
internal static class ChatLinks
{
    public static void Follow(string url, ChatData line)
    {
        var link = new LinkReader(url);
        // A link that does not begin with a kind counts as Noraml and can still be recognised by
        // the id key at its front. A kind that no branch below handles does nothing.
        var kind = link.IsAt(userChatMessageTypeKey + ":")
            ? (UserChatMessageType)link.Number(userChatMessageTypeKey)
            : UserChatMessageType.Noraml;
        // The item parser gets the whole url again, not the reader, which may already have read
        // the kind.
        if (kind == UserChatMessageType.ItemLink || link.IsAt(itemZParmIDKey))
            ShowItemTooltip(LinkedItem.Parse(url));
        else if (link.IsAt(spellPatternZParmIDKey))
            ShowSpellPatternTooltip(link.Number(spellPatternZParmIDKey));
        else if (link.IsAt(passiveCardZParmIDKey))
            ShowPassiveCardToolTip(link);
        else if (kind == UserChatMessageType.SpellPatternLink)
            ShowSpellPatternTooltip(link.Number(itemLinkZParmKey));
        else if (kind == UserChatMessageType.PositionLink)
            GoTo(link, line.isMine ? MyHeroData.HIDX : line.refHeroIdx);
        else if (kind == UserChatMessageType.TalismanLink)
            ShowTalisman(link);
    }

    /// <summary>Guides the hero to where another is or was, unless that is in a foreign guild's territory.</summary>
    public static void Navigate(int mapID, Vector3 position, string name, long heroIdx, bool follow)
    {
        var map = (_ID_Map)mapID;
        // Only these two maps depend on whose position it is; for others heroIdx is not looked at.
        if (
            map is _ID_Map.WM_GuildTerritory_01 or _ID_Map.WM_B_GuildTerritory_01
            && !Logic.Map.IsValidGuildTerritory(heroIdx)
        )
            Prompts.Tell(T_SYSTEM_MESSAGE_IMPOSSIBLE_MOVE);
        else
            Logic.Map.SetNavigator(map, position, name, 1, follow);
    }

    private static void GoTo(LinkReader link, long sharer)
    {
        var mapID = link.Number(positionLinkMapIDKey);
        var position = new Vector3(
            link.Real(positionLinkXKey),
            link.Real(positionLinkYKey),
            link.Real(positionLinkZKey)
        );
        // IsSound is asked after all reads, so that it covers every field. One test serves three
        // coordinates, because a NaN or infinity in any of them carries into the sum of squares. A
        // huge value fails as well: 1e20 squared exceeds what a float holds.
        if (!link.IsSound || !float.IsFinite(position.LengthSquared()) || Design.GetData_Map(mapID) is null)
            return;
        // A hero already on the way to that map keeps the present route, even if the link points
        // to another spot there.
        if (AutoPlay?.IsHeadingFor((_ID_Map)mapID) == true)
            return;

        Navigate(mapID, position, Names.Map(mapID), sharer, follow: false);
    }

    private static void ShowItemTooltip(LinkedItem? linked)
    {
        // Parse gives null for a link it cannot read. The id is looked up before an Item is built
        // from the data.
        if (linked is null || Design.GetData_Item(linked.Data.ZParamID) is null)
            return;

        var item = new Item(linked.Data);
        item.GetPeridoInfo()?.ForTooltip = true;
        item.SetRemoteItemDataList(linked.Jewels);
        ItemHelper.ShowItemDetailView(item, null, WinID.NONE, Constants.DEPTH_ITEM_TOOLTIP, null);
    }

    private static void ShowSpellPatternTooltip(int zparamID)
    {
        // The data is checked first, so an unknown id opens no box.
        if (
            Design.GetData_SpellPattern(zparamID) is null
            || Prompts.Show<MessageBoxSpellPatternInfo>(eMessageBox.SpellPatternInfo) is not { } box
        )
            return;

        box.Init(new SpellPatternStone { ZParamID = zparamID });
        box.SetButtons(box.ClaerFX, box.ClaerFX);
    }

    private static void ShowPassiveCardToolTip(LinkReader link)
    {
        var id = link.Number(passiveCardZParmIDKey);
        // These texts are read before IsSound is asked, so a fault in any of them also stops the
        // box.
        var (percentage, value1, value2) = (
            link.Text(passiveCardPercentage),
            link.Text(passiveStatValue1),
            link.Text(passiveStatValue2)
        );
        if (link.IsSound && Design.GetData_PassiveCardInfo(id) is not null)
            Prompts.Show<MessageBoxPassiveCardInfo>(eMessageBox.PassiveCardInfo)?.Init(id, percentage, value1, value2);
    }

    private static void ShowTalisman(LinkReader link)
    {
        // The members are read from the link in the order written here, so moving one changes the
        // order of the reads.
        var talisman = new TalismanData
        {
            StackCount = 1,
            ZParamID = link.Number(itemLinkZParmKey),
            EnchantLevel = (short)link.Number(itemLinkEnchantLVKey),
            TalismanLvGroup = (byte)link.Number(itemLinkSubgradeKey),
            TalismanIndex = link.Number(itemIdxKey),
            TalismanOptionDataList = link.Counted(
                itemLinkOptionCountKey,
                _ => new TalismanOptionData
                {
                    OptionIndex = link.Number(itemLinkOptionLinkIDKey),
                    Ratio = link.Number(itemLinkOptionRatioKey),
                }
            ),
        };
        // The talisman is built from whatever was read and is thrown away here if any read failed.
        if (link.IsSound)
            TalismanDetailInfo.Show(talisman, TalismanDetailInfo.DISPLAY_MODE.DM_NONE);
    }
}
