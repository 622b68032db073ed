/*
 * One button of a dungeon strip, showing either its number or a lock, with a frame that depends on
 * selection. Init binds it to a dungeon and a position; the owning list then drives selection,
 * lock and badge.
 */
namespace ZV.UI;

/// <summary>A numbered button of the dungeon strip.</summary>
public sealed class DungeonListScrollItem : Component
{
    private Label _dungeonNumber = null!;
    private Sprite _frame = null!;
    private Sprite _lockImg = null!;
    private BadgeItem? _badge = null;
    private _ID_DungeonInfo _deungeonID;

    /// <summary>
    /// Zero-based, while the label shows one more: index 0 reads as 1. It stays -1 until Init.
    /// </summary>
    public int Index { get; private set; } = -1;

    public void Init(_ID_DungeonInfo dungeonID, int index, Action<_ID_DungeonInfo> onClickCallback)
    {
        (_deungeonID, Index, _dungeonNumber.Text) = (dungeonID, index, Formats.Grouped(index + 1));
        SceneObject.OnTap(() => onClickCallback(dungeonID), offset: false);
    }

    public _ID_DungeonInfo GetDungeonID() => _deungeonID;

    public void SetSelect(bool selected) =>
        (_frame.SpriteName, _lockImg.SpriteName) = selected
            ? ("window_select_12", "button_lock_on_2")
            : ("button_tap_8", "button_lock_on");

    public void SetLock(bool locked) => (_lockImg.Enabled, _dungeonNumber.Enabled) = (locked, !locked);

    public void SetBadge(bool isNew) => _badge?.SetBadge(isNew: isNew);
}
