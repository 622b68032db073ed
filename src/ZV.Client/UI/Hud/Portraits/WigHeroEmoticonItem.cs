namespace ZV.UI;

/// <summary>The cell of one emoticon.</summary>
public sealed class WigHeroEmoticonItem : UIReuseScrollViewCell
{
    private Sprite _icon = null!;
    private ImageElement _imgCoolTime = null!;
    private WigHeroEmotion.EmoticonItemCellData? _currentCellData;

    public override int Index => _currentCellData?.Index ?? 0;

    public override void UpdateData(IReuseCellData cellData)
    {
        _currentCellData = (WigHeroEmotion.EmoticonItemCellData)cellData;
        _icon.SpriteName = _currentCellData.pparmData.IconName;
    }

    public void UpdateCoolTime(float factor)
    {
        _imgCoolTime.FillAmount = factor;
        GetComponent<ButtonHandler>()?.UseOffset = factor == 0;
    }

    protected override void OnCreate() =>
        SceneObject.OnTap(() =>
        {
            if (_imgCoolTime.FillAmount == 0)
                _currentCellData?.parent.PlayEmoticon(_currentCellData.pparmData.ID);
        });
}
