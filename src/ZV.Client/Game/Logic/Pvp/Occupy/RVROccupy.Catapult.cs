/*
 * Leads from boarding a catapult to the shot and back out. OpenCatapultSelectMode opens the
 * selection widget, which holds the boarded catapult while the player picks a base;
 * OpenCatapultFireMode then replaces it with the aiming widget, and Req_Occupy_BombAttack does the
 * firing. In a real war the server must accept the shot first, while the lesson fires at once and
 * plays the reload itself through PlayState. CloseCatapultMode can be called from either step and
 * puts the minimap back on the HUD.
 */
using Shared;
using ZV.UI;
using EffectProcessType = ZV.Skill.Object.EffectProcessType;

namespace ZV.Logic;

// Boarding a catapult, choosing a base on the minimap, aiming and firing.
public static partial class RVROccupy
{
    private const int TutorialReloadSeconds = 10;
    private const string TutorialDummies = "Tutorial_Dummy";

    private static WigRVROccupyCatapultSelect? Selection => WorldScreen.Widget<WigRVROccupyCatapultSelect>();
    private static WigRVROccupyCatapultFire? Aiming => WorldScreen.Widget<WigRVROccupyCatapultFire>();

    public static void OpenCatapultSelectMode(Gimmick_Catapult catapult)
    {
        CloseAiming();
        Selection?.Close();
        Selection?.Open(catapult);
        Battle?.ChangeMinimapRoot_Catapult();
    }

    public static void OpenCatapultFireMode(Gimmick_Catapult catapult, SceneObject clickedGimmickGO, float areaRadius)
    {
        Battle?.ResetMinimapRoot();
        Selection?.Close();
        CloseAiming();
        Aiming?.Open(catapult, clickedGimmickGO, areaRadius, IsTutorial);
        if (IsTutorial)
            Event.Register.Instance.ChangeVariableAndPostMessage(TutorialDummies, 1);
    }

    public static void CloseCatapultMode()
    {
        // CloseAiming returns true only if the widget was enabled, so leaving without having aimed
        // does not play the sound here.
        if (CloseAiming() && MyHero is { } hero)
            SoundHelper.startSound(Constants.OCCUPY_CATAPULT_DISMOUNT, hero.getPosition());
        // Must run before Selection is closed below, because the boarded catapult is read from
        // that widget.
        if (Selection?.GetCatapultGimmick() is { } boarded)
            SoundHelper.startSound(Constants.OCCUPY_CATAPULT_DISMOUNT, boarded.getPosition());
        Selection?.Close();
        if (Battle is not { } battle || battle.IsGameEnd())
            return;

        battle.ChangeMinimapRoot_HUD();
        if (!IsTutorial)
            return;

        // From here on the lesson does the server's part: it sets the dummy variable back to 0,
        // then clears the state and hit points of each catapult our side has pinned that still has
        // at least 1 hit point.
        Event.Register.Instance.ChangeVariableAndPostMessage(TutorialDummies, 0);
        foreach (var catapult in GimmickManager.Instance.GetGimmickList<Gimmick_Catapult>())
        {
            if (!catapult.IsOurPinnedUnionType() || catapult.GetHitPoint() < 1)
                continue;

            PlayState(catapult, Obj_Handing_State.NONE);
            PlayHitPoints(catapult, 0, 0);
        }
    }

    public static void Req_Occupy_BombAttack(Gimmick_Catapult catapult, Vector3 position, Action<bool>? resultCallback)
    {
        if (!IsTutorial)
        {
            // Nothing is cast until the server reports SUCCESS; with another result the callback
            // gets false and the catapult does not fire.
            Server.Req_Occupy_BombAttack(
                catapult.GetGimmickIdx(),
                catapult.GetGimmickZParamID(),
                position,
                (result, _, _, _) =>
                {
                    if (result == ErrorResult.SUCCESS)
                        Fire(catapult, position, EffectProcessType.Server);
                    resultCallback?.Invoke(result == ErrorResult.SUCCESS);
                }
            );
            return;
        }

        Fire(catapult, position, EffectProcessType.Self);
        resultCallback?.Invoke(true);
        // Shows the catapult as boarded for 10 seconds, the same span as the timer below that
        // returns it to NONE.
        PlayState(catapult, Obj_Handing_State.BOARD, TutorialReloadSeconds);
        CoroutineDelegate.Instance.startTimer(
            TutorialReloadSeconds,
            () =>
            {
                // Ten seconds pass before this runs, and the catapult may be gone by then.
                if (catapult != null)
                    PlayState(catapult, Obj_Handing_State.NONE);
            }
        );
    }

    public static void Received_BombAttack(int unitIdx, int gimmickIdx, int gimmickZParamId, Vector3 attackPos)
    {
        (PvpMatch.StrategyObject(gimmickIdx, gimmickZParamId) as Gimmick_Catapult)?.Attack();
        // The bomb is cast even if the catapult was not found; only an unknown gunner prevents it.
        CastBomb(UnitWith(unitIdx), attackPos);
    }

    private static bool CloseAiming()
    {
        if (Aiming is not { } aiming || !aiming.IsEnable())
            return false;

        aiming.Close();
        return true;
    }

    /// <summary>
    /// Without a hero CastBomb returns null and the bomb steps are skipped, but the catapult still
    /// plays its attack.
    /// </summary>
    private static void Fire(Gimmick_Catapult catapult, Vector3 position, EffectProcessType judge)
    {
        var bomb = CastBomb(MyHero, position);
        bomb?.setEffectProcessType(judge);
        bomb?.delegateTargetCollecting();
        catapult.OrNull()?.Attack();
    }

    private static Skill.Object? CastBomb(Unit? gunner, Vector3 position)
    {
        if (gunner is null)
            return null;

        var caster = new UnitRef(gunner);
        return Skill.Executor.execute(
            caster,
            CastingInfo.createForceTarget(caster, null, position, Vector3.Zero),
            _ID_Skill.SKILL_RVR_Occupy_ArtilleryFire,
            startCoolTime: true,
            stop_moving: true,
            EffectProcessType.None,
            0,
            null
        );
    }
}
