/*
 * Shows a material through the inherited slot, adds a grade frame and a selection mark, and
 * reports taps on the slot or its plus button with the current material's id.
 */
namespace ZV.UI;

/// <summary>A promotion material that can be selected to look up its sources.</summary>
public sealed class WingMaterialSlot : WingMaterialSlot_Simple
{
    private Sprite? _slot = null;
    private SceneObject _plusBtn = null!;
    private SceneObject _selectImg = null!;
    private Action<int>? _onSelectMaterialCallback;

    public void SetMaterial(int itemId, int needAmount, Action<int>? callback)
    {
        // The first callback that isn't null is kept, so a slot filled again with another item
        // goes on reporting to it.
        _onSelectMaterialCallback ??= callback;
        _slot?.SpriteName = Formats.FrameOf(Design.GetData_Item(itemId)?.Grade ?? 0);
        SetMaterial(itemId, needAmount);
    }

    public int GetMaterialItemID() => _materialID;

    public void Select() => _selectImg.SetActive(true);

    public void Deselect() => _selectImg.SetActive(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(Report, offset: false);
        _plusBtn.OnTap(Report);
    }

    private void Report() => _onSelectMaterialCallback?.Invoke(_materialID);
}
