/*
 * Shows one currency's icon, count and charge button for a window that drives it. InitTexture has
 * to run before SetCurrencyCount, since it reads from the cost row whether the charge button may
 * show, and the count call applies that.
 */
namespace ZV.UI;

/// <summary>A purse that its window fills and hooks by itself.</summary>
public sealed class UIHaveCurrencyItem : Component
{
    private CurrencyType _currencyType = CurrencyType.None;
    private Picture? _textureIcon = null;
    private Label _labelCurrencyCount = null!;
    private Sprite? _spriteChargeButton = null;
    private bool _isShoBaseEnable;

    public CurrencyType GetCurrencyType() => _currencyType;

    public void InitTexture()
    {
        // Without a row the icon and the flag stay as they were.
        if (CurrencyContainer.GetCostTypeInfo(_currencyType) is not { } row)
            return;

        _textureIcon?.ShowIcon(row.Icon);
        _isShoBaseEnable = row.ShopBase != 0;
    }

    public void SetCurrencyCount(int count)
    {
        _spriteChargeButton?.SetShown(_isShoBaseEnable);
        _labelCurrencyCount.Text = Formats.Grouped(count);
    }

    public bool GetEnableCharge() => _spriteChargeButton != null && _isShoBaseEnable;

    public Sprite? GetChargeButton() => _spriteChargeButton;

    public Vector3 GetIconCenterPosition() => _textureIcon?.Transform.Position ?? Vector3.Zero;
}
