namespace ZV.UI;

/// <summary>Lists what a package holds.</summary>
public sealed class ShopPreviewPackage : OneTimePopup, IBackShieldHelper, IConnectListner
{
    private const int DetailAbove = 10;
    private Label _labelPreviewName = null!;
    private Label _labelPreviewDesc = null!;
    private SceneObject _objBtnOK = null!;
    private SceneObject _prefabProduct = null!;
    private Picture _texPackageIcon = null!;
    private Grid _grid = null!;

    public void Init(string packageIconName, string packageName, string desc)
    {
        Manager.RecalculatePanelDepth(SceneObject);
        _texPackageIcon.ShowIcon(packageIconName);
        (_labelPreviewName.Text, _labelPreviewDesc.Text) = (packageName, desc);
    }

    public void AddContentsProduct(CurrencyType packageCurrency, int rewardType, int rewardParam, int amount)
    {
        var type = CurrencyContainer.ConvertToCurrencyType((CostType)rewardType, rewardParam);
        if (GoodsLook.Of(type, rewardParam) is not { } look)
            return;

        var row = _grid.AddRow(_prefabProduct);
        var isItem = type == CurrencyType.Item;
        row.Part<Picture>("TextureProduct").ShowIcon(look.Icon);
        row.Part<Label>(Constants.LABEL_NAME).Text = isItem
            ? look.Name.Tinted(Formats.GradeHex(look.Grade))
            : look.Name;
        row.Part<Label>("LabelAmount").Text = $"x {Formats.Grouped(amount)}";
        if (isItem)
            row.OnTap(
                "ButtonItemTex",
                () => ItemHelper.ShowSimpleView(type, rewardParam, amount, depth: this.PanelDepth + DetailAbove)
            );
        _grid.Reposition();
    }

    public UIBackShield.DisplayInfo? GetDisplayInfo() => new() { Depth = this.PanelDepth };

    public void OnReconnectedGameServer() => Close();

    public void OnDisconnectedGameServer() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        _prefabProduct.SetActive(false);
        _objBtnOK.OnTap(Close).AnswerTo(Key.Enter);
    }
}
