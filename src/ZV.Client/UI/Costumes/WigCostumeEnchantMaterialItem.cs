/*
 * Shows one material slot with its icon, grade frame, count and selection mark. Filling the slot
 * clears the mark, and a null icon name makes it an empty slot without icon or count.
 */
namespace ZV.UI;

/// <summary>A material of an enchant: how many are held, and how many are needed.</summary>
public sealed class WigCostumeEnchantMaterialItem : Widget
{
    private Picture _imgItemIcon = null!;
    private Label _lblCount = null!;
    private SceneObject _plusButton = null!;
    private Sprite _gradeIcon = null!;
    private Sprite _selectedMark = null!;
    private Action<int>? _onSelectCostumeMaterialSlotCallback;

    public void SetData(string? iconName, int currCount, int requirCount, int grade)
    {
        _imgItemIcon.Enabled = iconName is not null;
        _imgItemIcon.ShowIcon(iconName);
        _lblCount.Text = iconName is null ? "" : Formats.Held(currCount, requirCount, lack: Formats.Lacking);
        _gradeIcon.SpriteName = Formats.FrameOf(grade);
        DeSelect();
    }

    public void SetEmptyData() => SetData(null, 0, 0, 0);

    public void Select() => _selectedMark.Enabled = true;

    public void DeSelect() => _selectedMark.Enabled = false;

    /// <summary>
    /// Keeps the first callback it is given; later calls change nothing.
    /// </summary>
    public void SetSlotSelectCallBack(Action<int> callback) => _onSelectCostumeMaterialSlotCallback ??= callback;

    protected override void OnCreate()
    {
        base.OnCreate();
        _plusButton.OnTap(() =>
        {
            // Has to run before Select: the enchant popup clears the marks of all its slots in
            // this callback, and would otherwise clear the one just set.
            _onSelectCostumeMaterialSlotCallback?.Invoke(Transform.SiblingIndex);
            Select();
        });
    }
}
