/*
 * Shows two pictures as one icon at a unit's tag, with UnitOverlay.lateUpdate handling position
 * and visibility. Init binds the tag and SetIcon supplies the pictures, each with its own choice
 * of spinning. Show and Hide set a flag that takes effect at the next update.
 */
namespace ZV.UI;

/// <summary>Two images over a unit's head, which tell that a hero is still loading.</summary>
public sealed class UnitNameTagIcon : UnitOverlay
{
    private const float CheckInterval = 0.22f;
    private const int MyHeroDepth = 100;

    private Picture _loadingImg = null!;
    private Picture _loadingImg2 = null!;
    private bool _isForceHide;
    private bool _myHero;

    protected override bool IsWanted => !_isForceHide;

    /// <summary>
    /// The mask is built at first use and then kept; 0 stands for not built yet. Other heroes block
    /// this icon as well as scenery.
    /// </summary>
    private static int COLLISION_LAYERS =>
        field != 0 ? field : field = SceneryLayers | Layers.Mask("Lightmapped_hi", "Hero");

    public void Init(bool myHero, int tagIdx)
    {
        _myHero = myHero;
        _cameraCheckInterval = CheckInterval;
        _baseData = UnitTagManager.Instance.GetUnitTagBase(tagIdx);
        // The player's own icon is raised by 100, and its second picture by one more: two pictures
        // at depth 5 become 105 and 106.
        if (myHero)
            (_loadingImg.Depth, _loadingImg2.Depth) = (
                _loadingImg.Depth + MyHeroDepth,
                _loadingImg2.Depth + MyHeroDepth + 1
            );
    }

    public void SetIcon(string iconPath, bool rotationAni, string iconPath2, bool rotationAni2)
    {
        SetImage(_loadingImg, iconPath, rotationAni);
        SetImage(_loadingImg2, iconPath2, rotationAni2);
    }

    public void Show() => _isForceHide = false;

    public void Hide() => _isForceHide = true;

    /// <summary>
    /// The player's own icon skips the ray and stays in view.
    /// </summary>
    protected override bool _cameraCheck() => !_myHero && IsBehind(COLLISION_LAYERS);

    protected override void ShowDistance(float scale, float alpha) =>
        (Transform.LocalScale, _loadingImg.Alpha, _loadingImg2.Alpha) = (new(scale), alpha, alpha);

    private static void SetImage(Picture image, string path, bool rotates)
    {
        image.ShowOrHide(path);
        // A picture without a tween is left still.
        image.GetComponent<RotationTween>()?.Enabled = rotates;
    }
}
