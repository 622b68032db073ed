namespace ZV.UI;

/// <summary>Dims the screen around the spot that a tutorial step points at.</summary>
public sealed class TutorialMaskController : Component
{
    private CutOut _imgGradation = null!;

    public void SetSize(int width, int height) => _imgGradation.SetSize(width, height);

    public void SetAlpha(float alpha) => _imgGradation.Alpha = alpha;
}
