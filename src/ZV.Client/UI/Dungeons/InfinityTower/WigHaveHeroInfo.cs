/*
 * Draws a hero's portrait, level, name and role. A HIDX of 0 marks a class that the account lacks,
 * which is shown grey, locked and without a level. The tap handler is registered once and calls
 * whatever callback the latest SetInfo stored.
 */
namespace ZV.UI;

/// <summary>The card of one of the account's heroes, or of a class that it lacks.</summary>
public sealed class WigHaveHeroInfo : Component
{
    private Picture _portrait = null!;
    private Label _heroLevel = null!;
    private Label _heroName = null!;
    private Label _ability = null!;
    private Sprite? _spriteLockIcon = null;
    private Action? _touchCallback;

    public bool ActiveHero { get; private set; }

    public void SetInfo(Shared.HeroSimpleData2 hero, Action? touched)
    {
        (ActiveHero, _touchCallback) = (hero.HIDX != 0, touched);
        _portrait.ShowPortrait(hero.ZParamID, hero.SecondClassID);
        _portrait.Gray = !ActiveHero;
        _spriteLockIcon?.Enabled = !ActiveHero;
        // The hero in play takes its level from Me instead of the passed data. For others the two
        // levels are added: 60 and 5 show 65.
        var level = hero.ZParamID == (int)Me.CurrentHeroID ? Me.CurrentHeroTotalLevel : hero.Level + hero.BeyondLevel;
        (_heroLevel.Text, _heroName.Text) = (ActiveHero ? $"{level}" : "", hero.HeroName);
        _ability.Text = (_ID_Hero)hero.ZParamID switch
        {
            _ when !ActiveHero => T_WINDOW_HALLOFHERO_SEAL.Text(),
            _ID_Hero.H_Warrior => T_RVR_OCCUPY_CLASS_TANKER.Text(),
            _ID_Hero.H_Assassin => T_RVR_OCCUPY_CLASS_ATTACKER.Text(),
            _ID_Hero.H_Mage => T_RVR_OCCUPY_CLASS_HEALER.Text(),
            _ID_Hero.H_Gunslinger => T_RVR_OCCUPY_CLASS_SUPPORTER.Text(),
            _ => "",
        };
    }

    protected override void OnCreate() => SceneObject.OnTap(() => _touchCallback?.Invoke(), offset: false);
}
