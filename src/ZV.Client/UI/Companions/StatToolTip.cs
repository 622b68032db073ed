namespace ZV.UI;

/// <summary>Says at which grade a stat opens. A touch on its background hides it.</summary>
public sealed class StatToolTip : Component
{
    private SceneObject _background = null!;
    private Label _desc = null!;

    public void SetStatInfo(int openGrade, _ID_TextTable openMessage, _ID_TextTable evolutionMessage) =>
        _desc.Text =
            openGrade == 1
                ? openMessage.Text()
                : evolutionMessage.Text(Logic.Ride.GetTexGradeColor(openGrade), Logic.Ride.GetGradeName(openGrade));

    public void _Close() => this.SetShown(false);

    protected override void OnCreate() => _background.OnTap(_Close, offset: false);
}
