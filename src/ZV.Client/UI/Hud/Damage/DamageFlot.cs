namespace ZV.UI;

/// <summary>A number or word that floats over the place where something happened, until its element has faded.</summary>
public sealed class DamageFlot() : ManagedBehaviour(UpdateType.LateUpdate)
{
    private const float Gap = 0.001f;
    private const float SideGap = 8;

    // As long as a number could lie on the next, which goes the same way.
    private const float FreshTime = 0.55f;

    private static readonly Vector2 _digits = new(40, 34);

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

    [Runtime]
    private SceneObject? _element;
    private Vector3 _vPlotPos;
    private Vector3 _offset;
    private Vector3 _aside;
    private Vector2 _free;
    private float _shownAt;
    private Vector3 _start;
    private Vector3 _end;

    public bool IsFresh => this.IsShown() && Time.Now - _shownAt < FreshTime;

    /// <summary>Where its way would begin, in the panel, if the display above did not push it down, as it may push the next one.</summary>
    public Rect Place
    {
        get
        {
            Vector2 size = new((_element?.GetComponent<Label>()?.PrintedSize.X ?? _digits.X) + SideGap, _digits.Y);
            return new(_free - size / 2, size);
        }
    }

    public void ShowMonsterDmg(
        Vector3 anchor,
        int damage,
        bool isCritical,
        bool isFairyAttack,
        bool IsStochasticSkillAttack,
        int elem
    )
    {
        var label = (isFairyAttack, elem > 0, IsStochasticSkillAttack) switch
        {
            (true, _, _) => labelFairyDamage,
            (_, true, _) => isCritical ? labelMonElementalCri : labelMonElementalDamage,
            (_, _, true) => labelStochasticSkillDamage,
            _ => isCritical ? labelMonDamageCri : labelMonDamage,
        };
        if (elem > 0 && !isFairyAttack)
            label.Font = (isCritical ? elementalCriticalFont : elementalDamageFont).ElementAtOrDefault(elem - 1);
        ShowNumber(anchor, label, damage);
    }

    public void ShowHeroDmg(Vector3 anchor, int damage) => ShowNumber(anchor, labelHeroDamage, damage);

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
        texBuffState.Texture = textureName == "" ? null : ResourceManager.Instance.GetUITexture(textureName);
        activeObject(anchor, texBuffState.SceneObject);
    }

    /// <summary>To the right, the left, farther to the right, and so on.</summary>
    public void StepAside(int step)
    {
        var side = step % 2 == 1 ? 1 : -1;
        _aside = Vector3.UnitX * side * ((step + 1) / 2) * Place.Width;
        FollowCamera();
    }

    public override void lateUpdate(float elapsed_time) => FollowCamera();

    public void FollowCamera()
    {
        if ((Hud.WorldCamera, Hud.UICamera) is not ({ } world, { } ui))
            return;
        Transform.Position = ui.ScreenToWorldPoint(world.WorldToScreenPoint(_vPlotPos)) with { Z = 0 };
        Transform.LocalPosition += _offset + _aside;
        _free = Transform.LocalPosition.XY;

        // A tall foe's numbers rise beneath the display, each on a way of its own; where there is no room either, they are left out.
        Transform.LocalScale = Vector3.One;
        StayBelow(ui.ScreenToWorldPoint(new(0, Screen.Height, 0)).Y);
        if (HudFrame.Over(Way()) is not { } frame)
            return;
        StayBelow(frame.Y);
        if (HudFrame.Covers(PlaceAt(_element!.Transform.LocalPosition)))
            Transform.LocalScale = Vector3.Zero;
    }

    private void ShowNumber(Vector3 anchor, Label label, int number)
    {
        label.Text = $"{number}";
        activeObject(anchor, label.SceneObject);
    }

    private void activeObject(Vector3 anchor, SceneObject element)
    {
        (_vPlotPos, _element, _aside, _shownAt) = (anchor, element, Vector3.Zero, Time.Now);
        _offset = element.GetComponent<DamageFlotOffset>() is { } shift
            ? new(shift.offsetX, shift.offsetY, 0)
            : Vector3.Zero;
        (_start, _end) = element.GetComponent<PositionTween>() is { } path ? (path.From, path.To) : default;
        this.SetShown(true);
        element.SetActive(true);
        foreach (var tween in element.GetComponentsInChildren<Tween>())
            tween.Restart();
        element.GetComponentInChildren<AlphaTween>()?.Finished = FinishTweenPos;
        FollowCamera();
    }

    private void StayBelow(float edge) => Transform.Position -= Vector3.UnitY * MathF.Max(0, Way().YMax - edge + Gap);

    private Rect Way() => PlaceAt(_start).Union(PlaceAt(_end));

    private Rect PlaceAt(Vector3 position) =>
        new Rect(position.XY - _digits / 2, _digits).Transformed(Transform.LocalToWorld);

    private void FinishTweenPos()
    {
        _element?.SetActive(false);
        this.SetShown(false);
        ResourceManager.Instance.unloadTexture(texBuffState.Texture);
        texBuffState.Texture = null;
    }
}
