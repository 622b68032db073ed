using Shared;

namespace ZV.UI;

public sealed partial class WigItemDetailInfo
{
    private SceneObject _socketTemplate = null!;

    private static string JewelText(int jewelID, int level, bool broken)
    {
        var title = T_WINDOW_ITEM_CONTENTS_ENCHANT_RESULT.Text(level);
        var stats = ItemHelper
            .GetJewelStatInfoList(jewelID, level)
            .Where(stat => IsStat(stat._type))
            .Select(stat => stat.Texts());
        return $"{(broken ? Formats.Unmet($"{title} {T_WINDOW_ITEM_CONTENTS_ENCHANT_BIG_FAIL.Text()}") : title)}\n{string.Join(", ", stats.Select(stat => $"{stat.Name} {stat.Value}"))}";
    }

    private static void _OnTouchSocketIcon(Item owner, Item jewel)
    {
        DetailPopups.CloseGoods(DetailPopups.Have);
        DetailPopups.CloseGoods(DetailPopups.Worn);
        DetailPopups.ShowGoods(
            owner.IsEquipped() ? DetailPopups.Worn : DetailPopups.Have,
            jewel,
            GoodsMode.DM_JEWEL_ITEM,
            Constants.DEPTH_INFO_TOOLTIP
        );
    }

    private void AddSockets(Item item)
    {
        if (!item.IsEquipment || item.DBData.JewelLinkList is not { Count: > 0 } links)
            return;

        AddHeading(T_ITEM_DETAIL_SOCKETS.Text());
        var container = item.State == ItemState.Inven ? Holdings.Bag : Holdings.Warehouse;
        for (var socket = 1; socket <= Sockets.CountOf(item.Data); socket++)
        {
            var link = links.Find(each => each.Socket == socket);
            var remote = item.GetRemoteSocketInfoList()?.Find(each => each.Socket == socket && each.JewelZParamID != 0);
            var line = Add(_socketTemplate);
            var (icon, label) = (line.GetComponentInChildren<Picture>()!, line.GetComponentInChildren<Label>()!);
            var shape = (SocketType)(link?.SocketType ?? 0);
            if (container.GetItemByIdx(link?.ItemIdx ?? 0) is { } jewel)
            {
                icon.ShowIcon(jewel.Data.IconName);
                label.Text = JewelText(jewel.ZParamID, jewel.EnchantLV, Logic.Jewellery.IsBroken(jewel));
                line.OnTap(() => _OnTouchSocketIcon(item, jewel), offset: false);
            }
            else if (remote is not null)
            {
                icon.ShowIcon(Design.GetData_Item(remote.JewelZParamID)?.IconName);
                label.Text = JewelText(remote.JewelZParamID, remote.EnchantLevel, remote.breakcount == 1);
            }
            else if (shape != SocketType.Socket_None)
            {
                icon.ShowIcon(Sockets.IconOf(shape));
            }
            else
            {
                (icon.Enabled, label.Text) = (false, T_ITEM_DETAIL_CLOSED_SOCKET.Text());
            }
        }
    }
}
