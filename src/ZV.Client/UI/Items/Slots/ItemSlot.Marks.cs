/*
 * Switches the marks that lie over a slot's icon. Most setters turn a single object on or off and
 * ignore one that the slot lacks. The marks for worn, locked and hero class go through
 * ShowSmallMark, which also lays out their grid again. The state is not stored separately: the
 * IsChecked, IsLocked and GetDimmed queries read it from the scene objects, and a missing object
 * reads as false.
 */
namespace ZV.UI;

// The small marks over the icon: chosen, worn, locked, forbidden and so on.
public partial class ItemSlot
{
    private const int TalismanColumns = 4;

    private SceneObject? _obj_check = null;
    private SceneObject? _obj_check_2 = null;
    private SceneObject? _obj_select = null;
    private SceneObject? _obj_statIncrement = null;
    private SceneObject? _obj_max = null;
    private SceneObject? _obj_lock = null;
    private SceneObject? _obj_dim = null;
    private SceneObject? _crossedOut = null;
    private SceneObject? _obj_custom = null;
    private SceneObject? _obj_NowEquip = null;
    private SceneObject? _obj_PeriodEnd = null;
    private SceneObject? _obj_talisman = null;
    private List<SceneObject> _obj_talisman_pieces = [];
    private Picture? _texture_class = null;
    private Grid? _icon_grid = null;
    private BadgeItem? _badge = null;

    public void SetChecked(bool isChecked) => _obj_check?.SetActive(isChecked);

    public void SetChecked_2(bool isChecked) => _obj_check_2?.SetActive(isChecked);

    public override void SetCellChecked(bool isChecked) => SetChecked(isChecked);

    public override void SetSelected(bool selected) => _obj_select?.SetActive(selected);

    public void SetDimmed(bool dimmed) => _obj_dim?.SetActive(dimmed);

    public void SetCustom(bool active) => _obj_custom?.SetActive(active);

    public void SetPeriodEnd(bool end) => _obj_PeriodEnd?.SetActive(end);

    public void SetBadge(BadgeState state) => _badge?.SetBadge(state);

    public void SetNowEquip(bool visible) => ShowSmallMark(_obj_NowEquip, visible);

    public void SetLock(bool active) => ShowSmallMark(_obj_lock, active);

    public bool IsChecked() => _obj_check?.ActiveSelf == true;

    public bool IsChecked_2() => _obj_check_2?.ActiveSelf == true;

    public bool IsLocked() => _obj_lock?.ActiveSelf == true;

    public bool GetDimmed() => _obj_dim?.ActiveSelf == true;

    /// <summary>
    /// The number is written even while hidden, so clearing the mark also sets it back to 0.
    /// </summary>
    public void SetStatIncrement(bool active, int value = 0)
    {
        _obj_statIncrement?.SetActive(active);
        _obj_statIncrement?.GetComponentInChildren<Label>(includeInactive: true)?.Text = Formats.Grouped(value);
    }

    /// <summary>Marks the class of hero that may use the item.</summary>
    public void SetClass(bool active, _ID_Hero heroType = 0)
    {
        // Null when switched off or when the hero type has no class entry; the mark is then hidden
        // and its texture left alone.
        var mark = active ? Logic.HeroClass.Of(heroType)?.Mark : null;
        ShowSmallMark(_texture_class?.SceneObject, mark is not null);
        if (mark is null || _texture_class is null)
            return;

        var previous = _texture_class.Texture;
        _texture_class.Texture = ResourceManager.Instance.GetIcon(mark);
        // Unloaded only after the picture has been given its new texture.
        ResourceManager.Instance.unloadTexture(previous);
    }

    /// <summary>Shows the room that a talisman takes on the board.</summary>
    public void SetTalismanPieces(int width, int height)
    {
        _obj_talisman?.SetActive(width != 0 || height != 0);
        // Pieces are numbered row by row, four to a row. A talisman 2 wide and 2 high lights
        // pieces 0, 1, 4 and 5.
        for (var i = 0; i < _obj_talisman_pieces.Count; i++)
            _obj_talisman_pieces[i].SetActive(i % TalismanColumns < width && i / TalismanColumns < height);
    }

    private void ShowSmallMark(SceneObject? mark, bool shown)
    {
        // Leaves early when nothing changes, which spares the grid a new layout.
        if (mark is null || mark.ActiveSelf == shown)
            return;

        mark.SetActive(shown);
        _icon_grid?.Reposition();
    }

    /// <summary>
    /// Returns the marks to their hidden state, so that a reused slot shows none from its last
    /// item. The talisman board is not included; SetTalismanPieces(0, 0) hides that.
    /// </summary>
    private void ClearMarks()
    {
        _obj_max?.SetActive(false);
        SetChecked(false);
        SetChecked_2(false);
        SetSelected(false);
        SetStatIncrement(false);
        SetDimmed(false);
        SetCustom(false);
        SetBadge(BadgeState.Hide);
        SetNowEquip(false);
        SetClass(false);
        SetLock(false);
        SetPeriodEnd(false);
    }
}
