/*
 * The deathmatch setters act on the deathmatch offset, which can be reached only while that mode
 * is on. SetDeathmatchTarget stores the opponent for FrameFighters, which keeps the anchor on the
 * own hero until EnableDeathmatchCameraUpdate and from then on between the two.
 * SetDeathmatchAround goes back to the own hero. The rest serves the result shots: clearing the
 * screen, turning to a side and bringing the UI back.
 */
using ZV.UI;

namespace ZV;

// The deathmatch view and the result shots.
public sealed partial class CameraAnchor
{
    private bool _updateDeathmatch;

    /// <summary>
    /// Null in every other mode, even if such an offset exists.
    /// </summary>
    private CameraOffset_Deathmatch? DeathmatchOffset =>
        _mode == CameraMode.Deathmatch ? GetCameraOffset<CameraOffset_Deathmatch>() : null;

    public void SetDeathmatchTarget(UnitRef targetUnit)
    {
        if (targetUnit.InWorld() is not { } opponent)
            return;

        // Kept even when the mode is wrong and the call below only logs, so FrameFighters can
        // still find the opponent.
        _view_object = targetUnit;
        DeathmatchOffsetFor("데스매치 타겟을 설정했는데")?.SetTargetTrans(opponent.getRootTransform());
    }

    public bool HasDeathMatchTarget() => DeathmatchOffset?.GetTargetTrans() != null;

    public void SetDeathmatchRotationDirection(Vector3 direction, bool clockwise)
    {
        var offset = DeathmatchOffsetFor("데스매치 회전방향을 설정했는데");
        offset?.SetInitDirection(direction);
        offset?.SetRotationDirection(clockwise);
    }

    public void SetDeathmatchAround()
    {
        if (DeathmatchOffsetFor("데스매치 카메라 Around 모드를 실행 하려는데") is not { } offset)
            return;

        offset.StartAround();
        // Reached only in deathmatch mode; after a failed attempt the flag keeps its value.
        _updateDeathmatch = false;
    }

    public void SetDeathmatchBattle(bool immediately) =>
        DeathmatchOffsetFor("데스매치 카메라 Battle 모드를 실행 하려는데")?.StartBattle(immediately);

    /// <summary>From now on the anchor stands between the fighters rather than on the own hero.</summary>
    public void EnableDeathmatchCameraUpdate() => _updateDeathmatch = true;

    public void SetGameClearFail() => DeathmatchOffset?.SetGameClearFail();

    public void SetFocusDirectionAtCombatResult(CameraOffset_DungeonFinish.FOCUS_DIRECTION direction) =>
        GetCameraOffset<CameraOffset_DungeonFinish>()?.SetFocusingDirection(direction);

    /// <summary>Brings back what a result shot has cleared away.</summary>
    public void RestoreUI()
    {
        WorldScreen.Main?.Show();
        Ui?.UnitLabelManager?.ShowAll();
        Ui?.QuestMarkManager?.ShowAll();
        ShowEnemies(true);
        // Restores more than HideUI takes away: callers that have also hidden the enemies or
        // disabled the control get both back here.
        Control?.enable();
    }

    internal static void HideUI()
    {
        WorldScreen.Main?.Hide();
        Ui?.UnitLabelManager?.HideAll();
        Ui?.QuestMarkManager?.HideAll();
        Ui?.SimpleTargetManager?.Clear(true);
    }

    internal static void ShowEnemies(bool show) =>
        Here?.EnemyRootGO.OrNull()?.GetComponent<UnitTopRoot>()?.Activation(show);

    /// <summary>
    /// Logs the caller's attempt and returns null, which callers must allow for. DeathmatchOffset
    /// is the silent way to ask.
    /// </summary>
    private CameraOffset_Deathmatch? DeathmatchOffsetFor(string attempt)
    {
        if (DeathmatchOffset is null)
            Logger.error("{0} CameraAnchor에서 CameraOffset_Deathmatch을 가져오는데 실패했다.", attempt);
        return DeathmatchOffset;
    }

    private void FrameFighters(CameraValues values)
    {
        if (MyHero is not { } hero)
            return;

        if (!_updateDeathmatch)
        {
            // Makes the hero's position a fixed target and jumps there, so this has to be repeated
            // for the anchor to keep up with the hero.
            setFollowTarget(hero.getPosition(), true);
            return;
        }

        // Without an opponent the anchor and the values stay as they were.
        if (_view_object.InWorld() is not { } opponent)
            return;

        // The limit keeps the own hero in view when the opponent runs off: with a maximum of 10
        // and fighters 16 apart, the gap is 10 and the anchor stands 5 from the hero. The camera's
        // distance equals the gap, and its angle goes from the minimum at 0 to the maximum at 10.
        var gap = Vector3.ClampLength(opponent.getPosition2D() - hero.getPosition2D(), Config.PVPCameraMaxDist);
        values.TargetToDist = gap.Length();
        values.AngleFromHorizon = Maths.Lerp(
            Config.PVPCameraMinAngleFromHorizon,
            Config.PVPCameraMaxAngleFromHorizon,
            values.TargetToDist / Config.PVPCameraMaxDist
        );
        GlideTo(hero.getPosition2D() + gap / 2 + Vector3.Up * _offset_y, values.FollowSpeed);
    }
}
