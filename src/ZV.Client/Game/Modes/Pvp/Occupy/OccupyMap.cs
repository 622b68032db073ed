/*
 * Shared base for maps whose minimap moves between the HUD, the battle window, the result screen
 * and the catapult selection. Each ChangeMinimapRoot method first asks SwitchTo whether the place
 * differs, then hangs the one minimap under the new root. Leaving the HUD goes through
 * TakeFromHud, which hides the empty frame, and the return to the HUD shows it again. Unit and
 * gimmick events are passed on to the minimap and ignored while there is none. Subclasses decide
 * what a click on a strategy object does.
 */
using ZV.UI;

namespace ZV.GameMode;

/// <summary>A map with strategy objects and a movable minimap: the occupation war and its lesson.</summary>
public abstract class OccupyMap(Type type) : RVR(type)
{
    public const string ResultLayout = "UIPrefab_OccupyResult";
    protected const int GatesPerRealm = 2;
    private const float CatapultMinimapScale = 0.85f;

    private MinimapState _minimapState;

    protected static WigRvRMiniMap_Occupy? Frame => WorldScreen.Widget<WigRvRMiniMap_Occupy>();

    /// <summary>
    /// Builds a new filtered list at each access, so a caller that needs it repeatedly should keep
    /// the result.
    /// </summary>
    protected static List<Gimmick_Strategy> StandingObjects =>
        GimmickManager
            .Instance.GetGimmickList<Gimmick_Strategy>()
            .FindAll(gimmick => gimmick.GetGimmickType() != GimmickType.AncientPower);

    public override void prepare()
    {
        Logic.GameModeCommon.resetSkillChargeCount();
        // The button class holds this callback statically, so the map prepared last receives the
        // clicks. It leads to the subclass through the abstract method.
        WigRVRStrategyButton.ClickGimmickCallback = _GimmickClickCallback;
    }

    /// <summary>
    /// Heroes always go to the minimap, but an NPC only if the player can interact with it.
    /// </summary>
    public override void unitAppear(UnitRef unit)
    {
        if (unit.InWorld() is Hero)
            Minimap?.AddHeroObject(unit.asHero());
        else if (unit.InWorld() is Npc npc && npc.IsInteractionNpc())
            Minimap?.AddNpcObject(unit.asNpc());
    }

    /// <summary>
    /// Only the player's own death matters: it closes the catapult mode and the battle window,
    /// which would otherwise stay open over a dead hero.
    /// </summary>
    public override void unitDead(UnitRef unit)
    {
        if (!IsMyHero(unit))
            return;

        Logic.RVROccupy.CloseCatapultMode();
        Logic.RVROccupy.CloseRVRWindow();
    }

    /// <summary>
    /// The index as text is the mark's key; HideMinimapObject_EnemyUnit must build the same text to
    /// find it.
    /// </summary>
    public override void ShowMinimapObject_EnemyUnit(long unitIdx, float time) =>
        Minimap?.ShowEnemyHeroObject($"{unitIdx}", time);

    public override void HideMinimapObject_EnemyUnit(long unitIdx) => Minimap?.HideEnemyheroObjec($"{unitIdx}");

    public override void ShowGimmickClicked(int gimmickIdx, int gimmickZParamId, bool isEnemy) =>
        Minimap?.ShowGimmcikClickEffect(gimmickIdx, gimmickZParamId, isEnemy);

    public override void HideGimmcikClickEffect(int gimmickIdx, int gimmickZParamId) =>
        Minimap?.HideGimmcikClickEffect(gimmickIdx, gimmickZParamId);

    /// <summary>
    /// The icon depends on the pair of holder and pinned side. Ours with Neutral gives
    /// Allied_Occupied, and Neutral with Enemys gives Enemy_Unoccupied. Opposed pairs, such as Ours
    /// with Enemys, match no arm above the last and are shown as Neutral.
    /// </summary>
    public override void ChangeGimmickIcon(
        int gimmickIdx,
        int gimmickZParamId,
        GimmickUnionType gimmickUnionType,
        GimmickUnionType pinnedUnionType
    ) =>
        Minimap?.ChangeGimmickIcon(
            gimmickIdx,
            gimmickZParamId,
            (gimmickUnionType, pinnedUnionType) switch
            {
                (GimmickUnionType.Ours, not GimmickUnionType.Enemys) => Occypy_State.Allied_Occupied,
                (GimmickUnionType.Enemys, not GimmickUnionType.Ours) => Occypy_State.Enemy_Occupied,
                (GimmickUnionType.Neutral, GimmickUnionType.Ours) => Occypy_State.Allied_Unoccupied,
                (GimmickUnionType.Neutral, GimmickUnionType.Enemys) => Occypy_State.Enemy_Unoccupied,
                _ => Occypy_State.Neutral,
            }
        );

    public override MinimapState GetMinimapState() => _minimapState;

    /// <summary>
    /// Forgets the place without moving anything, so the next ChangeMinimapRoot call hangs the
    /// minimap again even if it names the same place.
    /// </summary>
    public override void ResetMinimapRoot() => _minimapState = MinimapState.None;

    public override void ChangeMinimapRoot_HUD()
    {
        // SwitchTo records the new place even if a lookup below fails, so the error is logged once
        // per change and not per call.
        if (!SwitchTo(MinimapState.HUD))
            return;

        if (Frame is not { } frame)
        {
            Logger.error("점령전 기본 미니맵위치로 돌아가려는데 WigRVRMiniMap_Occupy = null 이다.");
        }
        else if (Minimap is null)
        {
            Logger.error("점령전 기본 미니맵위치로 돌아가려는데 WigRVRMiniMap_Basic = null 이다.");
        }
        else if (frame.GetMinimapRootTransform() is not { } root)
        {
            Logger.error("점령전 기본 미니맵위치로 돌아가려는데 WigRVRMiniMap_Occupy에서 가져온 미니맵 루트가 널이다.");
        }
        else
        {
            // TakeFromHud hid the frame when the minimap left.
            frame.SetShown(true);
            HangMinimap(root, HudMinimapScale);
        }
    }

    public override void ChangeMinimapRoot_WinRVR()
    {
        if (!SwitchTo(MinimapState.Window))
            return;

        if (WorldScreen.Window<WinRVROccupy>() is { } window)
            TakeFromHud(window.GetMinimapRootTransform(), 1);
        else
            Logger.error("전투 현황창을 열었는데 메인UI에서 WinRVROccupy를 찾을 수 없다.");
    }

    /// <summary>
    /// Uses the same MinimapState.Window as ChangeMinimapRoot_WinRVR, so SwitchTo treats the two as
    /// one place.
    /// </summary>
    public override void ChangeMinimapRoot_OccupyResult()
    {
        if (!SwitchTo(MinimapState.Window) || WorldScreen.OnTop<RVROccupyResult>() is not { } screen)
            return;

        TakeFromHud(screen.GetMinimapRootTransform(), 1);
        Minimap?.HideWhenOccupyResultShow();
    }

    public override void ChangeMinimapRoot_Catapult()
    {
        if (!SwitchTo(MinimapState.Catapult))
            return;

        if (WorldScreen.Widget<WigRVROccupyCatapultSelect>() is { } selection)
            TakeFromHud(selection.GetMinimapRootTransform(), CatapultMinimapScale);
        else
            Logger.error("투석기 탑승UI를 열었는데 메인UI에서 WigRVROccupyCatapultSelect를 찾을 수 없다.");
    }

    protected abstract void _GimmickClickCallback(Gimmick? clicked);

    /// <summary>
    /// Joins both numbers, so index 12 with parameter 7 gives 12_7. The separator keeps 1 and 27
    /// apart from 12 and 7.
    /// </summary>
    protected static string HandleOf(Gimmick gimmick) => $"{gimmick.GetGimmickIdx()}_{gimmick.GetGimmickZParamID()}";

    protected static void Mark(Gimmick_Strategy gimmick) =>
        Minimap?.AddRVR_Gimmick_Occupy(
            HandleOf(gimmick),
            gimmick.getTransform(),
            gimmick.GimmickID,
            gimmick.IsOurStateUnionType()
        );

    protected static void ClearLabelIcons(Unit unit) => Ui?.UnitLabelManager?.ClearIcon(unit.UnitTagIdx);

    private static void TakeFromHud(Transform root, float scale)
    {
        Frame?.SetShown(false);
        HangMinimap(root, scale);
    }

    /// <summary>False when the minimap is there already.</summary>
    private bool SwitchTo(MinimapState state)
    {
        // Compared before the state is overwritten. From None to HUD gives true, and a second call
        // with HUD gives false.
        var moves = _minimapState != state;
        _minimapState = state;
        return moves;
    }
}
