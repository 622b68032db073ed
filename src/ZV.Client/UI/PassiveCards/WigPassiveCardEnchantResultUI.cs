namespace ZV.UI;

/// <summary>Lists what each enchant of a card has gained.</summary>
public sealed class WigPassiveCardEnchantResultUI : PassiveCardView
{
    private readonly InterfaceEffect _fxEnchantResultBack = new("FX_UI_PassiveCard_Result", InterfaceEffect.Behind);
    private Sprite _spriteBackground = null!;
    private SceneObject _btnOK = null!;
    private UIReuseGrid _reuseGrid = null!;

    public void SetResult(List<Shared.IntPair> resultList, int initLevel, int enchantGroup)
    {
        _reuseGrid.SetItems(
            resultList.Select(
                (gains, index) =>
                    new PassiveCardResultItemCellData
                    {
                        Level = initLevel + index + 1,
                        EnchantIncrease_1 = gains.First,
                        EnchantIncrease_2 = gains.Second,
                        PassiveEnchantGroup = enchantGroup,
                    }
            )
        );
        _fxEnchantResultBack.Show(_spriteBackground);
    }

    public void Clear() => _reuseGrid.SetItems([]);

    public override void Close()
    {
        base.Close();
        _fxEnchantResultBack.Hide();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnOK.OnTap(Close).AnswerTo(Key.Enter);
    }
}
