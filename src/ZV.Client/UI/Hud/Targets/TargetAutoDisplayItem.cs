/*
 * Draws one enemy hero's card and lets a tap take or drop that hero as the target. Setup fills the
 * card from the values passed in and keeps the hero reference. From then on lateUpdate refreshes
 * only the health bar from that reference, so distance, level and name stand still until the next
 * Setup.
 */
namespace ZV.UI;

/// <summary>A nearby enemy hero's card. A tap targets them, or lets them go.</summary>
public sealed class TargetAutoDisplayItem() : ManagedBehaviour(UpdateType.LateUpdate)
{
    private const string DistanceColor = "FFFF00";

    private static readonly Dictionary<_ID_Hero, (string Base, string First, string Second)> _portraits = new()
    {
        [_ID_Hero.H_Warrior] = ("enemy_warrior", "enemy_2ndClass_01", "enemy_2ndClass_02"),
        [_ID_Hero.H_Assassin] = ("enemy_assassin", "enemy_2ndClass_03", "enemy_2ndClass_04"),
        [_ID_Hero.H_Mage] = ("enemy_wizard", "enemy_2ndClass_05", "enemy_2ndClass_06"),
        [_ID_Hero.H_Gunslinger] = ("enemy_gunslinger", "enemy_2ndClass_07", "enemy_2ndClass_08"),
    };

    private readonly SpriteHPAnimation _hpAnimation = new();
    private readonly InterfaceEffect _objCooldownFX = new(InterfaceEffect.Ready, 20);
    private Label _labelDistance = null!;
    private Label _labelLevel = null!;
    private Label _labelName = null!;
    private Sprite _spritePortrait = null!;
    private Sprite _spritePortrait_Ani = null!;
    private Sprite _spriteTarget = null!;
    private Sprite _spriteHPBar = null!;
    private Sprite _spriteHPBar_Ani = null!;
    private Sprite _spriteCrown = null!;
    private HeroRef? _targetHero;

    public bool IsTarget { get; private set; }

    public void Setup(
        _ID_Hero heroID,
        int secondClassID,
        float distance,
        long currHP,
        long maxHP,
        int level,
        string name,
        HeroRef hero,
        bool isTarget,
        bool hasCrown
    )
    {
        // A reference that fails the check leaves the whole card, with its former hero, unchanged.
        if (!Ref.check(hero))
            return;

        _targetHero = hero;
        // A class without an entry in the table keeps the sprites set before.
        if (_portraits.TryGetValue(heroID, out var portraits))
        {
            _spritePortrait_Ani.SpriteName = portraits.Base;
            // The animated copy shows the base class while this one shows the second class: a
            // warrior whose SubNumber is 1 gets enemy_2ndClass_01, and one without a second class
            // row gets enemy_warrior.
            _spritePortrait.SpriteName = Design.GetData_SecondClass(secondClassID)?.SubNumber switch
            {
                null => portraits.Base,
                1 => portraits.First,
                _ => portraits.Second,
            };
        }
        // Rounded to whole metres, so 12.4 reads 12m. The tint covers the number but not the unit.
        _labelDistance.Text = $"{MathF.Round(distance)}".Tinted(DistanceColor) + "m";
        _labelLevel.Text = $"{level}";
        _labelName.Text = name;
        _hpAnimation.Restart(_spriteHPBar, _spriteHPBar_Ani, currHP, maxHP);
        SetActiveTarget(isTarget);
        SetActiveCrown(hasCrown);
    }

    public void SetActiveTarget(bool active)
    {
        IsTarget = active;
        _spriteTarget.SetShown(active);
        _labelName.Tint = active ? Formats.Rival : Formats.White;
    }

    public void SetActiveCrown(bool active) => _spriteCrown.SetShown(active);

    public void Reset()
    {
        SetActiveTarget(false);
        SetActiveCrown(false);
        this.SetShown(false);
    }

    public void ShowDisaplyAni()
    {
        _spritePortrait_Ani.SetShown(true);
        _objCooldownFX.Play(this, _spritePortrait_Ani, parent: _spritePortrait.Transform);
        Array.ForEach(_spritePortrait_Ani.GetComponents<Tween>(), tween => tween.Restart());
        // Assigned rather than added, so repeated plays do not stack up handlers on the same
        // tween.
        _spritePortrait_Ani.GetComponent<ScaleTween>()?.Finished = () => _spritePortrait_Ani.SetShown(false);
    }

    public override void lateUpdate(float elapsed_time)
    {
        if (_targetHero.InWorld() is { } hero)
            _hpAnimation.UpdateHP(hero.getHP(), hero.getMaxHP());
    }

    protected override void OnCreate() => SceneObject.OnTap(Tap, offset: false);

    private void Tap()
    {
        // The tap does nothing when the target is no longer living, when the player has no hero,
        // or while Taunt is on the player's hero.
        if (_targetHero.Living() is null || MyHeroRef is not { } me || Hud.HeroHas(_ID_Buff.BUFF_Taunt))
            return;

        var targets = !IsTarget;
        if (targets)
            Logic.Targeting.SetTouchTarget(me, _targetHero!);
        else
            Hud.DropTarget();
        // The flag flips at once instead of waiting for the next Setup, so a quick second tap does
        // the opposite of the first.
        IsTarget = targets;
    }
}
