namespace ZV.UI;

/// <summary>Lists what each enchant of a card has gained.</summary>
public sealed class WigPassiveCardEnchantResultUI : PassiveCardView
{
    private const string BackgroundEffect = "FX/Prefabs/FXUI/FX_UI_PassiveCard_Result";

    private Sprite _spriteBackground = null!;
    private SceneObject _btnOK = null!;
    private UIReuseGrid _reuseGrid = null!;

    [Runtime]
    private SceneObject? _fxEnchantResultBack;

    public void SetResult(List<Shared.IntPair> resultList, int initLevel, int enchantGroup)
    {
        _reuseGrid.SetItems(
            resultList.Select(
                (gains, index) =>
                    new PassiveCardResultItemCellData
                    {
                        Index = index,
                        Level = initLevel + index + 1,
                        EnchantIncrease_1 = gains.First,
                        EnchantIncrease_2 = gains.Second,
                        PassiveEnchantGroup = enchantGroup,
                    }
            )
        );
        _fxEnchantResultBack?.SetActive(true);
    }

    public void Clear() => _reuseGrid.SetItems([]);

    public override void Close()
    {
        base.Close();
        _fxEnchantResultBack?.SetActive(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnOK.OnTap(Close);
        _fxEnchantResultBack = FXUIHelper.GetFxUI(
            BackgroundEffect,
            _spriteBackground.Transform,
            _spriteBackground,
            0,
            -1
        );
        _fxEnchantResultBack?.SetActive(false);
    }
}
