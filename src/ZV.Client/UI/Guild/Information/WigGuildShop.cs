namespace ZV.UI;

/// <summary>The player's guild coins, and the way to the shop that takes them.</summary>
public sealed class WigGuildShop : Widget
{
    private Label _lblGuildCoin = null!;
    private SceneObject _btnGuildShop = null!;

    public void Refresh() => _lblGuildCoin.Text = Formats.Grouped(Holdings.Of(CurrencyType.GuildCoin));

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnGuildShop.OnTap(() =>
            Logic.Shop.OpenAt((int)_ID_ShopBase.ShopBase_Normal_Guild_3, 0, Logic.Shop.RelayShopIndex)
        );
    }
}
