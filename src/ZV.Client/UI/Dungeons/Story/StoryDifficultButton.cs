/*
 * Shows one difficulty of a story chapter: its name, required level, and rank or lock. Show fills
 * it from the design row and the player's progress, and Select only switches the marker.
 */
namespace ZV.UI;

/// <summary>A difficulty of the chosen chapter, with its rank or its lock.</summary>
public sealed class StoryDifficultButton : Component
{
    private const float LockedAlpha = 0.55f;

    private SceneObject _select = null!;
    private Label _difficultyName = null!;
    private Label _reqLevel = null!;
    private Sprite _rank = null!;
    private Sprite _lockIcon = null!;

    public void Select(bool selected) => _select.SetActive(selected);

    public void Show(_ID_DungeonInfo id)
    {
        if (Design.GetData_DungeonInfo(id) is not { } dungeon)
            return;

        var unlocked = DungeonEntry.IsUnlocked(id);
        _reqLevel.Text = T_TEXT_LEVEL_TEXT_DEFAULT.Text(dungeon.OpenHeroLevel);
        // The required level appears only while the hero is below it.
        _reqLevel.Enabled = MyHeroData.Level < dungeon.OpenHeroLevel;
        // Must precede the lock icon, which is shown only when the rank sprite is not enabled.
        _rank.ShowRank(Me.DungeonManager.GetClearRankType(id));
        (_lockIcon.Enabled, _lockIcon.SpriteName) = (!_rank.Enabled, unlocked ? "button_lock_off" : "button_lock_on");
        _difficultyName.Alpha = unlocked ? 1 : LockedAlpha;
    }
}
