/*
 * Shows one text at a time at a point in the world. The public methods choose a label or picture
 * and pass it to activeObject, which stores the anchor, switches the element on and restarts its
 * tweens. lateUpdate projects the anchor through the world camera into the UI camera, so the text
 * keeps to its place while the view moves. When the fade ends, FinishTweenPos hides the element
 * and this object, and DamageFlotter takes the hidden object as free for reuse.
 */
namespace ZV.UI;

/// <summary>
/// A number or word that floats over the place where something happened, until its element has faded.
/// </summary>
public sealed class DamageFlot() : ManagedBehaviour(UpdateType.LateUpdate)
{
    private Label labelMonDamage = null!;
    private Label labelMonDamageCri = null!;
    private Label labelMonElementalDamage = null!;
    private Label labelMonElementalCri = null!;
    private Label labelFairyDamage = null!;
    private Label labelStochasticSkillDamage = null!;
    private Label labelHeroDamage = null!;
    private Label labelMyHeroRecover = null!;
    private Label labelMyHeroRecover_Drain = null!;
    private Label labelOtherHeroRecoverNear = null!;
    private Label labelOtherHeroRecoverFar = null!;
    private SceneObject texMonEvade = null!;
    private SceneObject texHeroEvade = null!;
    private SceneObject texMonResist = null!;
    private SceneObject texHeroResist = null!;
    private Picture texBuffState = null!;
    private List<Font> elementalDamageFont = [];
    private List<Font> elementalCriticalFont = [];

    /// <summary>
    /// The element now on show, kept so that FinishTweenPos can switch it off before this object is
    /// reused for another kind of text.
    /// </summary>
    [Runtime]
    private SceneObject? _element;
    private Vector3 _vPlotPos;
    private Vector3 _offset;

    public void ShowMonsterDmg(
        Vector3 anchor,
        int damage,
        bool isCritical,
        bool isFairyAttack,
        bool IsStochasticSkillAttack,
        int elem
    )
    {
        // The first match wins: fairy, then element, then stochastic skill. A critical stochastic
        // hit with elem 3 therefore uses labelMonElementalCri. Fairy and stochastic labels have no
        // critical form.
        var label = (isFairyAttack, elem > 0, IsStochasticSkillAttack) switch
        {
            (true, _, _) => labelFairyDamage,
            (_, true, _) => isCritical ? labelMonElementalCri : labelMonElementalDamage,
            (_, _, true) => labelStochasticSkillDamage,
            _ => isCritical ? labelMonDamageCri : labelMonDamage,
        };
        // Elements count from 1 and the fonts from 0, so elem 1 takes the first font; an elem
        // beyond the list yields null. A fairy hit is left out because its label keeps its own
        // font.
        if (elem > 0 && !isFairyAttack)
            label.Font = (isCritical ? elementalCriticalFont : elementalDamageFont).ElementAtOrDefault(elem - 1);
        ShowNumber(anchor, label, damage);
    }

    public void ShowHeroDmg(Vector3 anchor, int damage) => ShowNumber(anchor, labelHeroDamage, damage);

    /// <summary>
    /// Drain matters just for the player's own heals and nearness just for those of others; the
    /// switch ignores the flag that does not apply.
    /// </summary>
    public void showHeal(Vector3 anchor, int heal, bool isMy, bool isNear, bool isDrain) =>
        ShowNumber(
            anchor,
            (isMy, isDrain, isNear) switch
            {
                (true, true, _) => labelMyHeroRecover_Drain,
                (true, false, _) => labelMyHeroRecover,
                (_, _, true) => labelOtherHeroRecoverNear,
                _ => labelOtherHeroRecoverFar,
            },
            heal
        );

    public void showEvade(Vector3 anchor, bool isMy) => activeObject(anchor, isMy ? texHeroEvade : texMonEvade);

    public void showResist(Vector3 anchor, bool isMy) => activeObject(anchor, isMy ? texHeroResist : texMonResist);

    public void ShowBuffState(Vector3 anchor, string textureName)
    {
        texBuffState.ShowArt(textureName);
        activeObject(anchor, texBuffState.SceneObject);
    }

    public override void lateUpdate(float elapsed_time)
    {
        if ((Hud.WorldCamera, Hud.UICamera) is not ({ } world, { } ui))
            return;

        Transform.Position = ui.ScreenToWorldPoint(world.WorldToScreenPoint(_vPlotPos)) with { Z = 0 };
        // The offset does not add up over the frames, because the line above sets the position
        // anew first.
        Transform.LocalPosition += _offset;
    }

    private void ShowNumber(Vector3 anchor, Label label, int number)
    {
        label.Text = $"{number}";
        activeObject(anchor, label.SceneObject);
    }

    private void activeObject(Vector3 anchor, SceneObject element)
    {
        (_vPlotPos, _element) = (anchor, element);
        // An element without a DamageFlotOffset resets the shift to zero, or the shift of the text
        // shown before would linger.
        _offset = element.GetComponent<DamageFlotOffset>() is { } shift
            ? new(shift.offsetX, shift.offsetY, 0)
            : Vector3.Zero;
        this.SetShown(true);
        element.SetActive(true);
        foreach (var tween in element.GetComponentsInChildren<Tween>())
            tween.Restart();
        // Assigning instead of adding keeps handlers from piling up on reuse. An element needs an
        // AlphaTween below it, as its end is what hides the text and frees this object.
        element.GetComponentInChildren<AlphaTween>()?.Finished = FinishTweenPos;
        // Places the text at once, so it does not appear where the last one stood.
        lateUpdate(0);
    }

    private void FinishTweenPos()
    {
        _element?.SetActive(false);
        this.SetShown(false);
        texBuffState.ReleaseIcon();
    }
}
