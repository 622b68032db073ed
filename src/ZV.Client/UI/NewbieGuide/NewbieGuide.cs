/*
 * Decides when a beginner's hint applies and draws its highlight. CheckActiveCondition compares
 * the hero's level and the game mode with the guide's limits and stores the answer in
 * IsActiveGuide. Subclasses look up a button with Below in Update and pass it to Frame, which
 * makes one highlight on first use and then moves, resizes and toggles it. DeactiveNewbieGuide
 * destroys that highlight and forgets the target.
 */
namespace ZV.UI;

/// <summary>A hint for a new hero: a highlight over one button, which blocks nothing.</summary>
public abstract class NewbieGuide
{
    protected const int ButtonMargin = 40;

    private const int LastLevel = 10;

    protected SceneObject? _fxHighlight;
    protected SceneObject? _targetObject;

    public enum FXType
    {
        Circle_Potion,
        Circle_AutoBattle,
        Rectangle,
        Line,
    }

    public bool IsActiveGuide { get; private set; }

    /// <summary>
    /// With no current hero the level is int.MaxValue, which fails the LastLevel test and leaves
    /// the guide inactive.
    /// </summary>
    protected static int Level => Me.CurrentHeroData?.Level ?? int.MaxValue;

    /// <summary>The only mode in which the guide applies, if there is one.</summary>
    protected virtual GameMode.Type? Mode => null;

    public virtual void Init() { }

    public bool CheckActiveCondition() => IsActiveGuide = Level <= LastLevel && (Mode is null || Mode == ModeType);

    public virtual void Update(float elapsed_time) { }

    public virtual void DeactiveNewbieGuide()
    {
        _fxHighlight.OrNull()?.Destroy();
        _fxHighlight = _targetObject = null;
    }

    protected static SceneObject? CreateHighlightFX(FXType type, SceneObject target)
    {
        var shape = type switch
        {
            FXType.Circle_Potion => "Circle_Posion",
            FXType.Circle_AutoBattle => "Circle_AutoBattle",
            FXType.Rectangle => "Ractangle",
            _ => "Line",
        };
        return target.LoadLayout($"{Manager.UIPrefabPath}/UIPrefab_NewbieGuide_Highlight_{shape}");
    }

    protected static SceneObject? Below(Component? root, string name) =>
        root == null ? null : Utility.findChild(root.SceneObject, name, includeInactive: true);

    protected static bool MayEnter(_ID_DungeonInfo dungeon) =>
        Design.GetData_DungeonInfo(dungeon) is not null
        && Me.DungeonManager.EnterableDungeonPortalCheck(dungeon, Level, null);

    /// <summary>Puts the guide's highlight around the target's touch area, or hides it.</summary>
    protected void Frame(
        SceneObject? target,
        bool shown = true,
        FXType type = FXType.Rectangle,
        int margin = ButtonMargin
    )
    {
        // A missing target, or one without a TouchBox, returns before anything changes, so an
        // existing highlight keeps its place and visibility.
        if (target == null || target.GetComponent<TouchBox>() is not { } box)
            return;
        // The type counts only when the highlight is created, since later calls reuse the object.
        _fxHighlight = _fxHighlight.OrNull() ?? CreateHighlightFX(type, target);
        if (_fxHighlight is not { } highlight)
            return;

        highlight.SetActive(shown);
        if (highlight.Transform.Parent != target.Transform)
            highlight.Transform.SetParent(target.Transform, keepWorldPose: false);
        highlight.Transform.LocalPosition = new(box.Center, 0);
        // The margin is added once per axis, so a 100 by 60 box with a margin of 40 gives 140 by
        // 100. Inactive children are searched because the highlight may just have been hidden.
        if (highlight.GetComponentInChildren<Sprite>(includeInactive: true) is { } line)
            line.SetSize((int)box.Size.X + margin, (int)box.Size.Y + margin);
    }
}
