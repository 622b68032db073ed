/*
 * Draws one stage button with its number, lock and badge. SetData has to come before SelectButton,
 * because the elite flag it stores decides which sprite is used.
 */
namespace ZV.UI;

/// <summary>A stage's numbered button.</summary>
public sealed class WigEventDungeonStageButtonItem : Component
{
    private const string NotSelected = "80808080";

    private Sprite _imgBack = null!;
    private SceneObject _Lock = null!;
    private Label _lblStageNum = null!;
    private BadgeItem _badgeItem = null!;
    private bool _isEliteStage;

    public void SetData(int stageIdx, bool bEliteStage) =>
        (_lblStageNum.Text, _isEliteStage) = ($"{stageIdx}", bEliteStage);

    /// <summary>
    /// An elite stage keeps its sprite and shows selection by tint alone; other stages change both.
    /// </summary>
    public void SelectButton(bool selected)
    {
        _imgBack.SpriteName =
            _isEliteStage ? "button_tap_6"
            : selected ? "window_select_3"
            : "button_tap_1";
        _imgBack.Tint = selected ? Formats.White : NotSelected;
    }

    /// <summary>
    /// The lock takes the place of the number, so only one of them is visible.
    /// </summary>
    public void SetLock(bool locked) => _Lock.ShowInsteadOf(_lblStageNum.SceneObject, locked);

    public void SetBadge(BadgeState state) => _badgeItem.SetBadge(state);
}
