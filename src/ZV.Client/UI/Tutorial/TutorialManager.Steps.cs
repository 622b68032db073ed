/*
 * Draws and removes what one tutorial step puts on the screen. _ShowStep takes one of two ways: a
 * step without a target starts a timer that update runs down, while a step with one blocks
 * touches, finds the target and waits for a tap on the effect. Either way the objects are
 * collected in _stepObjects, which FollowTarget moves and _Clear destroys. _Clear must run before
 * the next step is drawn, or the old objects would stay and follow the new target.
 */
namespace ZV.UI;

// What one step draws: the dimmed screen, its hole and the pointer.
public sealed partial class TutorialManager
{
    private const string TUTORIAL_PREFAB_PATH_MASK_CIRCLE = $"{Manager.UIPrefabPath}/UIPrefab_Tutorial_Mask_Circle";
    private const string TUTORIAL_PREFAB_PATH_MASK_RACTANGLE =
        $"{Manager.UIPrefabPath}/UIPrefab_Tutorial_Mask_Ractagle";
    private const int MASK_PADDING = 8;
    private const int CircleSize = 100;

    [Runtime]
    private readonly List<SceneObject> _stepObjects = [];

    [Runtime]
    private SceneObject? _targetObject;

    /// <summary>
    /// Gives movement back, or halts the hero if the step forbids it. The hero is then warped to
    /// the interaction point only when farther from the gimmick than its stop radius; a gimmick or
    /// point that is not found leaves the hero in place.
    /// </summary>
    private static void _WarpCheck_InteractionTutorial(TutorialStepData step)
    {
        if (!step.DontMove)
        {
            Control?.EnableMove();
            return;
        }
        if (MyHero is not { } hero)
            return;

        Control?.stop();
        Control?.DisableMove();
        if (
            step.GimmickName != ""
            && GimmickManager.Instance.GetGimmick<Gimmick>(step.GimmickName) is { } gimmick
            && Vector3.Distance(hero.getPosition(), gimmick.Transform.Position) > gimmick.GetInteractionStopRadius()
            && AreaManager.Instance.getArea<Area_Point>(step.InteractionPoint) is { } point
        )
            hero.getMoveAgent()?.warp(point.Transform.Position);
    }

    private static SceneObject? _FindTargetObejct(TutorialStepData step)
    {
        var path = step.StepTargetData.TargetPath;
        if (string.IsNullOrEmpty(path))
        {
            Logger.error("targetPath가 null이다, TalkID = {0}", step.TalkID);
            return null;
        }

        var segments = path.Split('/');
        var reached = Scenes.Find(segments[0]);
        // Each name is sought beneath the object reached so far, hidden ones included. A name
        // equal to that of the current object is passed over, and once nothing is found the result
        // stays null.
        foreach (var segment in segments.Skip(1))
        {
            if (reached == null)
                Logger.error("해당경로에서 transform 을 찾지 못했다, {0}/{1}", path, segment);
            else if (reached.Name != segment)
                reached = Utility.findChild(reached, segment, includeInactive: true);
        }
        return reached;
    }

    private void _ShowStep(TutorialStepData step)
    {
        if (step.StepFXType != StepFxType.NonTarget)
        {
            PointAtTarget(step);
            return;
        }

        // Windows shrink towards their title bar as the canvas narrows.
        var top = Vector3.UnitY * Canvas.Height / 2;
        var place = new Vector3(step.FXPositionOffset_X, step.FXPositionOffset_Y, 0);
        // Scales the distance from the top edge. On a canvas 720 high with a width ratio of 0.75,
        // a place at (100, 160) moves to (75, 210), since 360 - 200 * 0.75 is 210. A canvas wider
        // than the design changes nothing.
        AddEffect(step)?.Transform.LocalPosition = top + (place - top) * Math.Min(1, Canvas.Width / Canvas.DesignWidth);
        (_currElapsedTime, _hasLetGo) = (0, false);
        // Touches reach the screen while the hint is shown, as it ends by time and not by a tap on
        // it; update swallows them again once FXDuration is up.
        SwallowTouches(false);
    }

    private void PointAtTarget(TutorialStepData step)
    {
        SwallowTouches(true);
        _WarpCheck_InteractionTutorial(step);
        if (_FindTargetObejct(step) is not { } target)
        {
            Logger.error("튜토리얼 타켓UI를 찾을수없어 자동 스킵합니다. {0}", step.StepTargetData.TargetPath);
            _ClickSkip();
            return;
        }

        _targetObject = target;
        // A circle gets the fixed size of 100. Otherwise a touch box of 200 by 60, drawn at half
        // this object's scale, gives 108 by 38: the padding is added once per axis. A target
        // without a touch box is left with 8 by 8.
        var isRound = step.StepFXType == StepFxType.Circle;

        // In a narrow window the target itself is drawn smaller.
        var size = isRound
            ? new(CircleSize)
            : (target.GetComponent<TouchBox>()?.Size ?? Vector2.Zero)
                * (target.Transform.WorldScale.X / Transform.WorldScale.X)
                + new Vector2(MASK_PADDING);
        if (
            AddStepObject(isRound ? TUTORIAL_PREFAB_PATH_MASK_CIRCLE : TUTORIAL_PREFAB_PATH_MASK_RACTANGLE)
                ?.GetComponent<TutorialMaskController>() is
            { } mask
        )
        {
            mask.SetSize((int)size.X, (int)size.Y);
            mask.SetAlpha(step.FrameAlpha * DEFAULT_MASK_ALPHA_VALUE);

            // The mask dims everything around its hole, so the plain sheet makes way.
            _mainMaskFrame?.Enabled = false;
        }
        else
        {
            Logger.error("TutorialManager의 fxMaskObject가 null 이다!!!");
        }

        var effect = AddEffect(step);
        if (effect?.GetComponent<Element>() is { } highlight)
            highlight.SetSize((int)size.X, (int)size.Y);
        // _Clear comes first so that it cannot destroy what the click or the callback draws for
        // the next step. It also empties _targetObject, which is why the captured target is used
        // here.
        effect?.OnTap(() =>
        {
            _Clear();
            target.OrNull()?.Send("OnClick");
            StepCompleteCallback?.Invoke();
        });
        // Must come before the turning below, which reads the position that this gives the effect.
        FollowTarget();

        // Turned round at the right and at the bottom, where the hand would point from beyond the screen's edge.
        if (effect?.Transform.Position is { } place)
            effect.Transform.LocalScale = new(place.X > 0 ? -1 : 1, place.Y < 0 ? -1 : 1, 1);
    }

    private void FollowTarget()
    {
        if (_targetObject == null)
            return;

        var place = _targetObject.Transform;
        // The centre of the touch box is used unless the element is already pivoted at its centre.
        // A target with a box but no Element takes the box's centre too, since null differs from
        // Pivot.Center.
        var anchor =
            _targetObject.GetComponent<TouchBox>() is { } box
            && _targetObject.GetComponent<Element>()?.Pivot != Pivot.Center
                ? place.TransformPoint(new(box.Center, 0))
                : place.Position;
        foreach (var stepObject in _stepObjects)
            stepObject.Transform.Position = anchor;
    }

    private SceneObject? AddEffect(TutorialStepData step)
    {
        var effect = AddStepObject(Me.TutorialContainer.GetFXPath(step.StepFXType));
        if (effect == null)
            Logger.error("TutorialManager의 fxObject가 null 이다!!!");
        return effect;
    }

    /// <summary>
    /// Whatever is added here is moved by FollowTarget and destroyed by _Clear; a layout that fails
    /// to load is not listed.
    /// </summary>
    private SceneObject? AddStepObject(string path)
    {
        var made = Attach(path);
        if (made != null)
            _stepObjects.Add(made);
        return made;
    }

    private void _Clear()
    {
        foreach (var stepObject in _stepObjects)
        {
            stepObject.SetActive(false);
            stepObject.Destroy();
        }
        _stepObjects.Clear();
        (_targetObject, _currElapsedTime) = (null, null);
        _mainMaskFrame?.Enabled = true;
    }
}
