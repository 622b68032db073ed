/*
 * Draws an entry that leads to a shop, or to one tab of it when the ID belongs to an advertising
 * row. Draw fills in the name, picture and description, update keeps the badge in step with the
 * tabs found by Draw, and a tap opens the target.
 */
namespace ZV.UI;

/// <summary>The way into one shop, or a banner for one of its tabs.</summary>
public sealed class RelayShopSlot() : RecordCell<WinRelayShop.RelayShopSlotCellData>(UpdateType.Update)
{
    private Label _nameLabel = null!;
    private Label _descLabel = null!;
    private Picture _imageTexture = null!;
    private BadgeItem _badge = null!;
    private int[] _tabIDs = [];

    [Runtime]
    private Element _card = null!;
    /// <summary>
    /// The name's resting height, taken in OnCreate before Draw can move it, so a reused cell can
    /// return to it.
    /// </summary>
    private float _nameY;

    public bool IsADBanner => Banner is not null;

    /// <summary>
    /// Looked up anew from the bound ID; a row found here is what makes the slot a banner. An
    /// unbound cell asks for ID 0.
    /// </summary>
    private Data_ShopADBase? Banner => Design.GetData_ShopADBase(_currentCellData?.shopBaseID ?? 0);

    public override void update(float elapsed_time) => _badge.SetBadge(SaleTexts.BadgeOfTabs(_tabIDs));

    protected override void Draw(WinRelayShop.RelayShopSlotCellData record)
    {
        var id = record.shopBaseID;
        _tabIDs = [.. Logic.Shop.TabsOf(id)];
        _nameLabel.Text = IsADBanner ? TextInfo.ShopADBase.Name.Of(id) : Names.Shop(id);
        _imageTexture.ShowArt(Banner?.Image ?? Design.GetData_ShopBase(id)?.Image ?? "");
        var desc = IsADBanner ? "" : TextInfo.ShopBase.Desc.Of(id);
        _descLabel.Show(desc is "" ? null : desc);
        // A name without a line below it stands in the middle, beside the picture.
        _nameLabel.Transform.SetLocalPositionY(desc is "" ? -_card.Height / 2 : _nameY);
        // Sets the badge at once, so a reused cell does not show the badge of its last shop until
        // the next update.
        update(0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _card = GetComponent<Element>()!;
        _nameY = _nameLabel.Transform.LocalPosition.Y;
        SceneObject.OnTap(Enter, offset: false);
    }

    private void Enter()
    {
        // A banner leads to the shop and tab named in its row; a plain entry leads to its own shop
        // at tab 0.
        if (_currentCellData is { } record)
            Logic.Shop.OpenShop(
                Banner?.ShopBase ?? record.shopBaseID,
                Banner?.TabNum ?? 0,
                record.currentShopGroupIndex,
                isRefresh: false,
                isShortCutMode: true,
                WinID.RelayShop,
                record.relayShopUniqueID,
                null
            );
    }
}
