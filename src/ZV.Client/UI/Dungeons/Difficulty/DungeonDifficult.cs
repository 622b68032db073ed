/*
 * Draws a difficulty button whose rank, lock and opening condition depend on each other. OnCreate
 * sets name and icon from _difficult and starts with the lock shown. Opened and SetRank then
 * record the state, and Select, which reads both, decides whether the condition takes the lock's
 * place. Call Select after the other two.
 */
namespace ZV.UI;

/// <summary>The button of one difficulty: its rank, or its lock and what opens it.</summary>
public sealed class DungeonDifficult : Component
{
    private Difficulty _difficult = Difficulty.NotSelect;
    private Sprite _difficultIcon = null!;
    private Label _difficultyName = null!;
    private Sprite _selectMark = null!;
    private SceneObject _limitedGO = null!;
    private Label _openCondition = null!;
    private Sprite? _spriteRank = null;
    private Sprite _spriteLock = null!;
    private BadgeItem? _badge = null;
    private Action<Difficulty>? _clickCallback;
    private bool _isOpened = true;

    public enum Difficulty
    {
        /// <summary>
        /// Normal must stay 0: the value is added to the text id of Normal, whose followers must be
        /// in this order, and one more than it numbers the icon. Hard is 1 and gets
        /// icon_difficulty_02.
        /// </summary>
        NotSelect = -1,
        Normal,
        Hard,
        Nightmare,
        Hell,
    }

    public static string GetDifficultyName(Difficulty difficulty) =>
        difficulty is >= Difficulty.Normal and <= Difficulty.Hell
            ? (T_DUNGEON_DIFFICULT_NORMAL + (int)difficulty).Text()
            : "";

    public Difficulty GetDifficult() => _difficult;

    public bool IsOpened() => _isOpened;

    public void SetClickCallback(Action<Difficulty>? callback) => _clickCallback = callback;

    public void SetOpenCondition(IEnumerable<string> openConditionList) =>
        _openCondition.Text = string.Join('\n', openConditionList);

    public void SetBadge(bool active) => _badge?.SetBadge(isNew: active);

    public void Opened(bool opened)
    {
        _isOpened = opened;
        _limitedGO.SetActive(!opened);
        GetComponent<ButtonHandler>()?.SetUsable(opened, explains: true);
        // Only ever turns the lock on; hiding it is left to Select and SetRank.
        _spriteLock.Enabled |= !opened;
    }

    public void Select(bool isSelected)
    {
        var hasRank = _spriteRank?.Enabled == true;
        _selectMark.Enabled = isSelected;
        // The condition shows only on a selected, closed button without a rank, and then replaces
        // the lock. Any other button without a rank keeps its lock, even an open one.
        _openCondition.Enabled = isSelected && !hasRank && !_isOpened;
        _spriteLock.Enabled = !hasRank && !_openCondition.Enabled;
    }

    public void SetRank(ClearRankType rank, bool enabelDungeon)
    {
        if (_spriteRank is null)
            return;

        // Goes first because it sets Enabled, read below. A dungeon within reach but never cleared
        // shows button_lock_off, a cleared one no lock, and one out of reach button_lock_on.
        _spriteRank.ShowRank(rank);
        (_spriteLock.Enabled, _spriteLock.SpriteName) = (
            !enabelDungeon || !_spriteRank.Enabled,
            enabelDungeon ? "button_lock_off" : "button_lock_on"
        );
    }

    protected override void OnCreate()
    {
        (_difficultyName.Text, _difficultIcon.SpriteName) = (
            GetDifficultyName(_difficult),
            $"icon_difficulty_{(int)_difficult + 1:00}"
        );
        _spriteLock.Enabled = true;
        _spriteRank?.Enabled = false;
        SceneObject.OnTap(() => _clickCallback?.Invoke(_difficult), offset: false).SetExceptionWidget(_selectMark);
    }
}
