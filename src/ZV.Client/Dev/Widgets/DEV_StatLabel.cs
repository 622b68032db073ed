namespace ZV.UI;

/// <summary>The controls of a row that edits a stat. What they do is up to the screen that uses it.</summary>
public sealed class DEV_StatLabel : Component
{
    public Label statName = null!;
    public Label statValue = null!;
    public TextInput statInput = null!;
    public Sprite BackGround = null!;
    public Slider SliderForPercentage = null!;
    public SceneObject BtnConfirm = null!;
    public SceneObject BtnUndoStat = null!;
    public SceneObject BtnMaxStat = null!;
    public SceneObject BtnOneSkill = null!;
}
