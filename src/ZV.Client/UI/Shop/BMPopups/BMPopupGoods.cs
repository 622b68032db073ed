namespace ZV.UI;

/// <summary>What an offer holds, in the arrangement that its row names.</summary>
public sealed class BMPopupGoods : Component
{
    private Label _titleLabel = null!;
    private Label _subTitleLabel = null!;
    private Picture _backgroundImage = null!;
    private SceneObject _typeGroup = null!;

    public void SetPopupGoodsInfo(Data_BMPopup bmPopupData)
    {
        var row = bmPopupData;
        _titleLabel.Text = TextInfo.BMPopup.TitleName.Of(row.ID);
        _subTitleLabel.Text = TextInfo.BMPopup.subTitleName.Of(row.ID);
        _backgroundImage.ShowArt(row.imgBackground);
        foreach (var child in _typeGroup.Transform.Children)
            child.SetShown(child.SceneObject.Name == row.Type);
        if (_typeGroup.Transform.Children.LastOrDefault(child => child.IsShown()) is not { } chosen)
        {
            Logger.error(
                "{0} 이름을 가진 GameObject가 PopupGoods 하위에 존재하지 않는다. Shop.xlsx -> BMPopup 참조",
                row.Type
            );
            return;
        }

        TextColumn[] names =
        [
            TextInfo.BMPopup.Goods1_Name,
            TextInfo.BMPopup.Goods2_Name,
            TextInfo.BMPopup.Goods3_Name,
            TextInfo.BMPopup.Goods4_Name,
            TextInfo.BMPopup.Goods5_Name,
        ];
        foreach (
            var (i, label) in chosen
                .GetComponentsInChildren<Label>(includeInactive: true)
                .Where(label => label.SceneObject.Name.Contains("Label"))
                .Index()
        )
            label.Text = i < names.Length ? names[i].Of(row.ID) : "";
        foreach (
            var (picture, icon) in chosen
                .GetComponentsInChildren<Picture>(includeInactive: true)
                .Where(picture => picture.SceneObject.Name.Contains("Icon"))
                .Zip(row.Goods_Icons)
        )
            picture.ShowIcon(icon);
    }
}
