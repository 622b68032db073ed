namespace ZV.UI;

/// <summary>The level-up banner. The dungeon results show it too.</summary>
public sealed class LevelupContainer : Behaviour
{
    private const int BASE_AWAKE_LEVELUP_WIDTH = 406;
    private const int AWAKE_LEVELUP_WIDTH_TYPE1 = 460;
    private const int AWAKE_LEVELUP_WIDTH_TYPE2 = 500;
    private const int BASE_LEVELUP_WIDTH = 350;
    private const int LEVELUP_WIDTH_TYPE1 = 380;
    private const int LEVELUP_WIDTH_TYPE2 = 420;

    private Picture _textureLevelup_img_1 = null!;
    private Picture _textureLevelup_img_2 = null!;
    private Picture _textureAwakenLevelup_img = null!;
    private SceneObject _objLevelupFX = null!;
    private SceneObject _objBeyondLevelupFX = null!;

    public void ShowLevelup() =>
        Show(isAwakening: false, isBeyond: Me.CurrentHeroTotalLevel > Logic.Heroes.TopOrdinaryLevel);

    public void ShowAwakenLevelup() => Show(isAwakening: true, isBeyond: false);

    private static void ShowImage(Picture image, int width, bool shown)
    {
        image.ShowLocalized(_ID_ResourceLocalization.RL_LevelUp);
        image.Width = width;
        image.SetShown(shown);
    }

    private void Show(bool isAwakening, bool isBeyond)
    {
        var (awakenWidth, width) = (LanguageType)Config.LanguageType switch
        {
            LanguageType.LT_Russian => (AWAKE_LEVELUP_WIDTH_TYPE2, LEVELUP_WIDTH_TYPE2),
            LanguageType.LT_German => (AWAKE_LEVELUP_WIDTH_TYPE1, LEVELUP_WIDTH_TYPE1),
            _ => (BASE_AWAKE_LEVELUP_WIDTH, BASE_LEVELUP_WIDTH),
        };
        ShowImage(_textureLevelup_img_1, width, !isAwakening);
        ShowImage(_textureLevelup_img_2, width, !isAwakening);
        ShowImage(_textureAwakenLevelup_img, awakenWidth, isAwakening);

        _objLevelupFX.SetActive(false);
        _objBeyondLevelupFX.SetActive(false);
        (isBeyond ? _objBeyondLevelupFX : _objLevelupFX).SetActive(true);
        _objLevelupFX
            .GetComponent<RenderQueueModifier>()
            ?.m_target = isAwakening ? _textureAwakenLevelup_img : _textureLevelup_img_2;
    }
}
