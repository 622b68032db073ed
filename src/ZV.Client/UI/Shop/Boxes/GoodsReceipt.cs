namespace ZV.UI;

/// <summary>A box that shows what the player has just got.</summary>
public abstract class GoodsReceipt : MessageBox
{
    protected Picture _goodsIcon = null!;
    protected Label _goodsInfoLabel = null!;
    protected Label _goodsName = null!;

    protected void ShowGoods(string name, string? icon, string info)
    {
        (_goodsName.Text, _goodsInfoLabel.Text) = (name, info);
        _goodsIcon.ShowIcon(icon);
    }
}
