/*
 * Draws what member and applicant rows have in common: portrait, name, level, power and badge.
 * Derived rows call ShowHero from Draw, which also records whom the row now stands for.
 */
using Shared;

namespace ZV.UI;

/// <summary>The row of a member or an applicant.</summary>
public abstract class GuildHeroCell<T> : RecordCell<T>
    where T : IReuseCellData
{
    private Picture imgHero = null!;
    private Label lblHeroName = null!;
    private Label lblHeroLevel = null!;
    private Label lblHeroCombatPower = null!;
    private SceneObject _btnHeroMenu = null!;
    private BadgeItem _badge = null!;

    /// <summary>
    /// Starts as an empty record rather than null, so handlers can read it before the first draw.
    /// </summary>
    protected GuildMemberData Shown { get; private set; } = new();

    protected void ShowHero(GuildMemberData record, BadgeType seen)
    {
        Shown = record;
        var hero = record.HeroDisplayData;
        imgHero.ShowPortrait(hero.HeroZParamID, hero.SecondClassID);
        (lblHeroName.Text, lblHeroLevel.Text) = (hero.HeroName, $"{hero.HeroLevel}");
        lblHeroCombatPower.Text = Formats.Grouped(record.BattlePower);
        _badge.SetBadge(isNew: !BadgeManager.Contain(seen, hero.HIDX));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Hooked once, but Shown is read at the moment of the tap, so a reused row opens the menu
        // of the hero it shows now.
        _btnHeroMenu.OnTap(() => Logic.Guild.ShowSubMenu(Shown));
    }
}
