namespace ZV.UI;

/// <summary>A question or a result with an amount of some currency.</summary>
public sealed class MessageBoxUseCost : MessageBox
{
    private static readonly (float Y, int Height) _textAlone = (57, 200);
    private static readonly (float Y, int Height) _textOverWarning = (87, 111);

    public Label costLabel = null!;
    public Picture costIcon = null!;
    public Label subLabel = null!;
    public Table costTable = null!;
    public SceneObject warning = null!;

    /// <param name="desc">May name the currency as {0}.</param>
    /// <param name="costCheck">Shows the amount in red when the player has less.</param>
    public void init(CurrencyType currencyType, int amount, string desc, bool costCheck = true, string? subText = "")
    {
        var row = CurrencyContainer.GetCostTypeInfo(currencyType);
        // Not a format: the text may already hold a player's name, braces and all.
        init(row?.Icon, amount, desc.Replace("{0}", Names.Currency(currencyType)), subText);
        if (costCheck)
            SetCostTextColor(Formats.MetColor(Holdings.Of(currencyType) >= amount));
    }

    public void init(string? textureName, int amount, string desc, string? subText = "")
    {
        costIcon.ShowIcon(textureName);
        costLabel.Text = Formats.Grouped(amount);
        setDesc(desc);
        subLabel.Text = subText ?? "";
        subLabel.SetShown(!string.IsNullOrEmpty(subText));
        costTable.Reposition();
    }

    public void SetWarning(string warningDesc, bool active = true)
    {
        var (y, height) = active ? _textOverWarning : _textAlone;
        objectDesc.Transform.SetLocalPositionY(y);
        objectDesc.GetComponent<Element>()!.Height = height;
        warning.SetActive(active);
        warning.GetComponentInChildren<Label>(includeInactive: true)!.Text = warningDesc;
    }

    public void SetCostTextColor(Color color) => costLabel.Color = color;

    protected override void OnCreate()
    {
        base.OnCreate();
        SetWarning("", false);
    }
}
