/*
 * Fills a grid with one card per costume and keeps a single card marked as selected. Init builds
 * the cards, hooks their taps and marks the starting one; a tap reports the card's index and
 * costume ID through the callback and then moves the mark. The methods that take an index read the
 * list Init last built, so Init has to run before them.
 */
namespace ZV.UI;

/// <summary>The scrolling grid of costume cards.</summary>
public class WigCostumeCardItemList : Widget
{
    [Runtime]
    private List<WigCostumeCardItem> _listChildCostumeCardItem = [];

    private readonly InterfaceEffect _fxCostumeCardSelect = new(InterfaceEffect.Selection);
    private Grid _grid = null!;
    private ScrollView _scrollview = null!;
    private WigCostumeCardItem _costumeCardItem = null!;

    public Action<int, int>? OnSelectCostumeCardItemCallback { get; set; }

    public void Init(List<CostumeCardItemData> listCostumeCard, int selectItemIdx)
    {
        _listChildCostumeCardItem = _grid.Fill(
            _costumeCardItem,
            listCostumeCard.Index(),
            (card, entry) =>
            {
                var (i, data) = entry;
                card.SceneObject.Name = $"Card{i}";
                card.SetData(data);
                card.SceneObject.OnTap(
                    () =>
                    {
                        OnSelectCostumeCardItemCallback?.Invoke(i, data.zparamData.ID);
                        // The mark is set again even if the callback did nothing, as when the
                        // window ignores a tap on the card already selected.
                        _SelectCostumeCard(i);
                    },
                    offset: false
                );
            }
        );
        _scrollview.ResetPosition();
        _SelectCostumeCard(selectItemIdx);
    }

    public void UpdataCostumeCard(int idx, CostumeCardItemData card) => _listChildCostumeCardItem[idx].SetData(card);

    public Element? GetWidget() => GetComponentInChildren<Sprite>();

    public Vector3 GetCardWorldPosion(int index) => _listChildCostumeCardItem[index].Transform.Position;

    /// <summary>
    /// One effect instance serves all the cards, so it is destroyed before it is shown on another.
    /// An index that matches no card, such as -1, turns every selector off and leaves no effect.
    /// </summary>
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
