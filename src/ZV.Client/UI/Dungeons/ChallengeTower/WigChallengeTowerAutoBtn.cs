/*
 * Lets the player pick between going on to the next floor and repeating this one. The choice is
 * kept outside the widget, in AutoChoice, which the floor menu reads on entering, so the marks are
 * redrawn from it on opening and after each tap.
 */
using static ZV.Logic.ChallengeTower;
using static ZV.UI.DungeonResult_Single;

namespace ZV.UI;

/// <summary>Chooses what happens by itself after a floor.</summary>
public sealed class WigChallengeTowerAutoBtn : WigExplained
{
    private SceneObject _nextBtn = null!;
    private SceneObject _nextBtnIcon = null!;
    private SceneObject _repeatBtn = null!;
    private SceneObject _repeatBtnIcon = null!;

    public override void OnOpenWindowDone() => ShowMarks();

    protected override void OnCreate()
    {
        base.OnCreate();
        _nextBtn.OnTap(() => Switch(ChallengeTowerAuto.Next));
        _repeatBtn.OnTap(() => Switch(ChallengeTowerAuto.Restart));
    }

    private void Switch(ChallengeTowerAuto choice)
    {
        // Tapping the active choice again clears it to None.
        AutoChoice = AutoChoice == choice ? ChallengeTowerAuto.None : choice;
        ShowMarks();
    }

    private void ShowMarks()
    {
        _nextBtnIcon.SetActive(AutoChoice == ChallengeTowerAuto.Next);
        _repeatBtnIcon.SetActive(AutoChoice == ChallengeTowerAuto.Restart);
    }
}
