/*
 * Applies news about the strategy objects to the objects themselves and then to the minimap and
 * the player's hero. Each Received method looks the object up by its index and id, updates it
 * first, and only then refreshes what is drawn from it. The lesson has no server behind these
 * objects, so PlayState and PlayHitPoints feed the same Received methods with the player's own
 * unit. Restore applies a snapshot to a player who enters, without the announcements that live
 * updates make.
 */
using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.Logic;

// The strategy objects: who works on them, who holds them and how whole they are.
public static partial class RVROccupy
{
    /// <summary>
    /// A duration long enough to act as no limit: the enemy's marker is taken away when its work is
    /// cancelled or completed, not by time.
    /// </summary>
    private const float UntilHidden = 9999;

    private static bool IsTutorial => ModeType == GameMode.Type.RVROccupyTutorial;

    /// <summary>
    /// Refused with a log entry in the lesson, where callback is then not called.
    /// </summary>
    public static void Req_Obj_Handling_Action(
        int gimmickIdx,
        int gimmickZParamId,
        Obj_Handing_Action actionType,
        Action<ErrorResult>? callback
    )
    {
        if (IsTutorial)
            Logger.error("임시에러로그 튜토리얼모드에서도 이함수 호출되면 안된다. ~~~~");
        else
            GameMode.GimmickWork.Request(gimmickIdx, gimmickZParamId, actionType, callback);
    }

    /// <summary>A hero who carries supplies can neither jump, dodge nor ride.</summary>
    public static void SetSupplyBuff(bool active)
    {
        // The jump and dodge buttons take an enable flag and so get the inverse of active, while
        // the ride button takes a lock flag and gets it unchanged.
        var buttons = WorldScreen.Controls;
        buttons?.SetEnableJumpButton(!active);
        buttons?.SetEnableSpecialMoveButton(!active);
        WorldScreen.Widget<WigRideQuickButton>()?.LockRideBtn(active);
    }

    public static void Received_Gimmick_HitUpdate(
        int gimmickIdx,
        int gimmickZParamId,
        int unitIdx,
        int addHitPoint,
        int currHitPoint
    )
    {
        if (Find(gimmickIdx, gimmickZParamId) is not { } gimmick)
            return;

        // Every kind of object gets its new hit points here; what follows concerns the ancient
        // power alone.
        gimmick.HitPointUpdate(unitIdx, addHitPoint, currHitPoint);
        if (gimmick.GetGimmickType() != GimmickType.AncientPower)
            return;

        if (War is not { } war)
        {
            Logger.error(
                "Received_Gimmick_HitUpdate가 왔는데 World의 게임모드가 GameMode.RVR_Occupy가 아니다({0})",
                ModeType
            );
        }
        else if (currHitPoint >= 1)
        {
            // One hit point or more means the ancient power is present: it joins the mode's list
            // and the player is told.
            war.AddAnceintPower(gimmick);
            Prompts.Tell(T_RVR_WARNING_ANCIENT_POWER_AWAKEN);
            if (MyHero is { } hero)
                SoundHelper.startSound(Constants.OCCUPY_ANCIENTPOWER_SHOW_SOUND_NAME, hero.getPosition());
        }
        else
        {
            war.DelAnceintPower(gimmick);
            // The power is gone, so a hero still researching is told to stop; the hero's other
            // states are left alone.
            if (MyHero?.getStateType() == UnitState.Type.Research)
                MyHero.getCurrentState().message(UnitState.Message.ResearchCancel, gimmickIdx);
        }
    }

    public static void Received_Obj_StateUpdate(
        int gimmickIdx,
        int gimmickZParamId,
        int unitIdx,
        byte factionType,
        Obj_Handing_State handingState,
        int remainSec
    )
    {
        if (Find(gimmickIdx, gimmickZParamId) is not { } gimmick)
            return;

        // Has to precede the bonus and the redraw, as Redraw reads the holder back from the
        // object.
        gimmick.StateUpdate(unitIdx, (FactionGroupType)factionType, handingState, remainSec);
        if (gimmick is Gimmick_BasePoint)
            Battle?.SetOurGimmickBonus();
        Redraw(gimmick);
    }

    public static void Received_Obj_Handling_Action(
        int unitIdx,
        int gimmickIdx,
        int gimmickZParamId,
        Obj_Handing_Action actionType
    )
    {
        var gimmick = PvpMatch.StrategyObject(gimmickIdx, gimmickZParamId);
        // The object handles the event even if the battle mode turns out to be missing below.
        gimmick?.HandleEvent(unitIdx, actionType);
        if (Battle is not { } battle)
        {
            Logger.error("기믹 핸들링 업데이트가 왔는데 게임모드가 GameMode.RVR이 아닌 {0}이다", ModeType);
            return;
        }

        if (actionType is Obj_Handing_Action.CANCEL or Obj_Handing_Action.COMPLATE)
        {
            // Receives the worker's index for every unit that stops, not just for the player's
            // own.
            GameMode.GimmickWork.EndOwnWork(unitIdx, actionType);
            if (gimmick is Gimmick_BasePoint)
                battle.HideGimmcikClickEffect(gimmickIdx, gimmickZParamId);
            battle.HideMinimapObject_EnemyUnit(unitIdx);
        }
        else if (
            actionType == Obj_Handing_Action.START
            && gimmick != null
            && MyHero is not null
            && UnitWith(unitIdx) is { } worker
        )
        {
            // Worked out once because it decides both the colour side of the click effect and
            // whether the worker is shown on the minimap.
            var isEnemy = IsEnemy(worker);
            // A worker who is neither an enemy nor on our side causes no click effect.
            if (gimmick is Gimmick_BasePoint && (isEnemy || IsOnOurSide(worker)))
                battle.ShowGimmickClicked(gimmickIdx, gimmickZParamId, isEnemy);
            // Starting work gives an enemy's position away, except at a catapult supply. The
            // marker stays until the CANCEL or COMPLATE branch hides it.
            if (isEnemy && gimmick.GetGimmickType() != GimmickType.CatapultSupply)
                battle.ShowMinimapObject_EnemyUnit(unitIdx, UntilHidden);
        }
    }

    /// <summary>
    /// In the lesson, stands in for the server's notice that the player's hero changed an object's state.
    /// </summary>
    internal static void PlayState(
        Gimmick gimmick,
        Obj_Handing_State state,
        int remainSec = 0,
        FactionGroupType? faction = null
    ) =>
        Received_Obj_StateUpdate(
            gimmick.GetGimmickIdx(),
            gimmick.GetGimmickZParamID(),
            Me.CurrentUnitIdx,
            (byte)(faction ?? Me.CurrentFactionType),
            state,
            remainSec
        );

    /// <summary>
    /// The lesson's counterpart to a hit point notice. A total of 0, as sent when a catapult is
    /// left, empties the object.
    /// </summary>
    internal static void PlayHitPoints(Gimmick gimmick, int added, int total) =>
        Received_Gimmick_HitUpdate(
            gimmick.GetGimmickIdx(),
            gimmick.GetGimmickZParamID(),
            Me.CurrentUnitIdx,
            added,
            total
        );

    /// <summary>
    /// Same lookup as PvpMatch.StrategyObject, but it logs a miss; use it where the server names an
    /// object that ought to exist.
    /// </summary>
    private static Gimmick_Strategy? Find(int gimmickIdx, int gimmickID)
    {
        var gimmick = PvpMatch.StrategyObject(gimmickIdx, gimmickID);
        if (gimmick == null)
            Logger.error("점령전 기믹리스트에 없는 기믹검색함, idx:{0}/ZParamId:{1}", gimmickIdx, gimmickID);
        return gimmick;
    }

    /// <summary>
    /// Called for each entry of the snapshot. An unknown object is skipped silently, and 0 is
    /// passed as the added hit points because the total is being set, not changed by a hit.
    /// </summary>
    private static void Restore(GimmickSimpleData data)
    {
        if (PvpMatch.StrategyObject(data.GimmickIdx, data.ZParamID) is not { } gimmick)
            return;

        gimmick.HitPointUpdate(data.handingObjIdx, 0, data.nHitPoint);
        gimmick.StateUpdate(
            data.handingObjIdx,
            (FactionGroupType)data.OccupyAllianceType,
            data.handingState,
            data.remain
        );
        Redraw(gimmick);
    }

    /// <summary>
    /// Ancient powers are left out, as they come and go through the hit point updates instead of
    /// changing an icon.
    /// </summary>
    private static void Redraw(Gimmick_Strategy gimmick)
    {
        if (gimmick.GetGimmickType() == GimmickType.AncientPower)
            return;

        if (Battle is { } battle)
            battle.ChangeGimmickIcon(
                gimmick.GetGimmickIdx(),
                gimmick.GetGimmickZParamID(),
                gimmick.GetStateUnionType(),
                gimmick.GetPinnedUnionType()
            );
        else
            Logger.error("mode 가 null");
    }
}
