/*
 * Shows the hero through an inner viewer, which Init asks for a new hero each time, and puts the
 * equipped wing on that hero.
 */
namespace ZV.UI;

/// <summary>The hero on whom costumes are tried, wings and all.</summary>
public sealed class WigCostumeCharacterViewer : Widget
{
    private WigInvenHeroViewer _wigInvenHeroViewer = null!;

    public Action? OnTouchHeroCallback { get; set; }

    public void Init(Action? initCallback, Action? heroLoadComplete)
    {
        _wigInvenHeroViewer.Init(heroLoadComplete, newCreatehero: true);
        if (Me.WingContainer.GetEquippedWing() is { } wing)
            Logic.Wing.EquipWingObject(
                GetHero(),
                (int)wing.ZParamID,
                (int)Me.WingContainer.DISPLAY_WING_ID,
                Constants.RTT_HERO_LAYER
            );
        // Runs before Init returns and after the wing step, so a caller can dress the hero in it;
        // heroLoadComplete is handed to the inner viewer instead.
        initCallback?.Invoke();
    }

    public void ResetHeroSpecialIdling() => _wigInvenHeroViewer.ResetHeroSpecialIdling();

    public HeroRef GetHero() => _wigInvenHeroViewer.GetHero();

    protected override void OnCreate()
    {
        base.OnCreate();
        _wigInvenHeroViewer.OnTouchHeroCallback = () => OnTouchHeroCallback?.Invoke();
    }
}
