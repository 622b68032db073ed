namespace ZV.UI;

/// <summary>The scrolling grid of costume cards.</summary>
public class WigCostumeCardItemList : Widget
{
    public Action<int, int>? OnSelectCostumeCardItemCallback;

    private readonly List<WigCostumeCardItem> _listChildCostumeCardItem = [];
    private readonly InterfaceEffect _fxCostumeCardSelect = new(InterfaceEffect.Selection);
    private Grid _grid = null!;
    private ScrollView _scrollview = null!;
    private SceneObject _costumeCardItem = null!;

    public void Init(List<CostumeCardItemData> listCostumeCard, int selectItemIdx)
    {
        _grid.Transform.DestroyChildren();
        _listChildCostumeCardItem.Clear();
        foreach (var (i, data) in listCostumeCard.Index())
        {
            var card = _costumeCardItem.CopyAs<WigCostumeCardItem>(_grid.Transform);
            card.SceneObject.Name = $"Card{i}";
            card.SetData(data);
            card.SceneObject.OnTap(
                () =>
                {
                    OnSelectCostumeCardItemCallback?.Invoke(i, data.zparamData.ID);
                    _SelectCostumeCard(i);
                },
                offset: false
            );
            _listChildCostumeCardItem.Add(card);
        }
        _grid.Reposition();
        _scrollview.ResetPosition();
        _SelectCostumeCard(selectItemIdx);
    }

    public void UpdataCostumeCard(int idx, CostumeCardItemData card) => _listChildCostumeCardItem[idx].SetData(card);

    public Element? GetWidget() => GetComponentInChildren<Sprite>();

    public Vector3 GetCardWorldPosion(int index) => _listChildCostumeCardItem[index].Transform.Position;

    private void _SelectCostumeCard(int index)
    {
        _fxCostumeCardSelect.Destroy();
        foreach (var (i, card) in _listChildCostumeCardItem.Index())
        {
            Utility.findChild(card.SceneObject, "Selector", includeInactive: true)?.SetActive(i == index);
            if (i == index)
                _fxCostumeCardSelect.Show(card.GetComponent<Sprite>()!);
        }
    }
}
