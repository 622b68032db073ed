/*
 * Plays the occupation war's lesson with the client in the server's place. A click goes to
 * StrategyWork, which calls Obj_Handling_Action for the start and again when the casting bar ends
 * or is broken; each call plays the object's new state at once. Repairs of altars and stables take
 * time, so they wait in _gimmickStateUpdateList, which update advances until each one reports that
 * it is done.
 */
using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;
using static ZV.Logic.RVROccupy;

namespace ZV.GameMode;

/// <summary>
/// The lesson in the occupation war: a field whose strategy objects answer the hero without the server.
/// </summary>
public sealed class RVROccupyTutorial() : OccupyMap(Type.RVROccupyTutorial)
{
    private const float RepairSeconds = 0.5f;

    /// <summary>
    /// Holds at most one repair per object, because _Obj_StateUpdate_ByTimer turns away an object
    /// already listed.
    /// </summary>
    private readonly List<GimmickStateUpdateInfo> _gimmickStateUpdateList = [];
    private GimmickType _currentToturialGimmick;

    private static int FullSupply => SharedConstants.RVR_OCCUPY_CATAPULT_SUPPLY_COUNT;

    /// <summary>The quest in which the hero learns to supply a catapult.</summary>
    internal static int CatapultLesson =>
        Realms.Own((int)_ID_QuestMain_Verere.QT_A_02008, (int)_ID_QuestMain_Zedezure.QT_B_02008);

    /// <summary>
    /// Without a current main quest, null is compared with a number, which gives false.
    /// </summary>
    private static bool IsCatapultLesson =>
        Me.QuestContainer.FindCurrentMainQuest()?.GetQuestZParamID() == CatapultLesson;

    /// <summary>
    /// Remembers the object's type, not the object, so IsTutorialGimmick accepts others of the same
    /// type too. A name that finds nothing leaves the earlier type in place.
    /// </summary>
    public void RegistTutorialGimmick(string gimmickName)
    {
        if (GimmickManager.Instance.GetGimmick<Gimmick_Strategy>(gimmickName) is { } gimmick)
            _currentToturialGimmick = gimmick.GetGimmickType();
    }

    public void UnregistTutorialGimmick() => _currentToturialGimmick = GimmickType.None;

    /// <summary>
    /// The test against None keeps an object without a type from matching after
    /// UnregistTutorialGimmick has set the field to None.
    /// </summary>
    public bool IsTutorialGimmick(GimmickType gimmickType) =>
        gimmickType != GimmickType.None && gimmickType == _currentToturialGimmick;

    /// <summary>Does what the server would; nothing is ever refused.</summary>
    public void Obj_Handling_Action(
        int gimmickIdx,
        int gimmickZParamId,
        Obj_Handing_Action actionType,
        Action<ErrorResult>? callback
    )
    {
        // The end of a work is passed on as if the server had announced it, before the object's
        // own state changes and even if the object is not found. A start is not announced here.
        if (actionType is Obj_Handing_Action.CANCEL or Obj_Handing_Action.COMPLATE)
            Received_Obj_Handling_Action(Me.CurrentUnitIdx, gimmickIdx, gimmickZParamId, actionType);

        if (GimmickManager.Instance.FindGimmick<Gimmick_Strategy>(gimmickIdx, gimmickZParamId) is { } gimmick)
        {
            if (actionType == Obj_Handing_Action.START)
                Start(gimmick);
            else if (actionType == Obj_Handing_Action.COMPLATE)
                Complete(gimmick);
            else if (actionType == Obj_Handing_Action.CANCEL)
                PlayState(gimmick, Obj_Handing_State.NONE);
        }
        // Answered within the same call and after the state has been played, so StrategyWork
        // begins casting straight away. An object that is not found also gets SUCCESS; the closing
        // calls from StrategyWork pass no callback.
        callback?.Invoke(ErrorResult.SUCCESS);
    }

    public override void update(float elapsed_time)
    {
        // Goes backwards because RemoveAt moves later entries down, and a forward loop would then
        // skip one.
        for (var i = _gimmickStateUpdateList.Count - 1; i >= 0; i--)
        {
            if (_gimmickStateUpdateList[i].Advance(elapsed_time))
                _gimmickStateUpdateList.RemoveAt(i);
        }
    }

    public override void clear()
    {
        Minimap?.ResetMinimapObject();
        ResetMinimapRoot();
        Logic.GameModeCommon.resetSkillChargeCount();
    }

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.RVROccupyTutorial, true, completeCallback);

    public override void mapLoadCompleted()
    {
        Frame?.SetActiveScoreContianer(false);
        Frame?.SetActiveWindowOpenBtn(false);
        SetUpMinimap();
        StandingObjects.ForEach(SetUp);
        // Passing the hero's faction marks all revival points as the hero's own, whichever side
        // they belong to.
        MarkRevivalPoints(Me.CurrentFactionType);
        ChangeMinimapRoot_HUD();
        SetGates(FactionGroupType.FGT_PC_1, GatesPerRealm, open: true);
        SetGates(FactionGroupType.FGT_PC_2, GatesPerRealm, open: false);
        GimmickManager.Instance.AddClosestGimmickCallback(StrategyWork.Offer);
        PostModeStart();
    }

    public override void heroLoadComplete(UnitRef unit)
    {
        if (unit.InWorld() is not { } loaded)
            return;

        if (loaded is Hero && !IsMyHero(loaded))
        {
            // The level is set before the health is reset, so that the reset applies to the hero
            // at the calibrated level.
            loaded.setLevel(SharedConstants.RVR_OCCUPY_CALIBRATE_LEVEL, true);
            loaded.resetHP();
        }
        ClearLabelIcons(loaded);
    }

    public override void unitDisappear(UnitRef unit)
    {
        // During an automatic return to the zone the minimap mark is kept, while the label goes in
        // either case.
        if (unit.Target is { } leaving && Here is not { AutoReconnEnterZone: true })
            Minimap?.DeleteMinimapObj($"{leaving.UnitIdx}");
        DeleteLabel(unit);
    }

    public override void OnReConnectedGameServer()
    {
        // Replaces the base class's resumption: a button left from before the break is hidden, and
        // prepare is run again.
        if (StrategyWork.Button is { } button)
            button.SetButtonState(WigRVRStrategyButton.State.Hide, null);
        else
            Logger.error("점령전 튜토 중인데 WigRVRStrategyButton 가 null 일 수 있나???");
        prepare();
    }

    public override void OnDisconnectedGameServer() => CloseTalks();

    protected override void _GimmickClickCallback(Gimmick? clicked)
    {
        // No server will finish the work, so the local casting time does, and a break is reported
        // as CANCEL.
        if (GimmickWork.MayStart(clicked))
            StrategyWork.Start(clicked!, Obj_Handling_Action, timedHere: true);
    }

    private static void SetUp(Gimmick_Strategy gimmick)
    {
        Mark(gimmick);
        if (gimmick.GetGimmickType() is GimmickType.BasePoint or GimmickType.Alter or GimmickType.Stable)
            PlayState(gimmick, Obj_Handing_State.NONE, faction: FactionGroupType.FGT_None);
        else if (gimmick is Gimmick_Catapult && IsCatapultLesson)
            Supply(gimmick);
    }

    /// <summary>
    /// Settles a finished cast. A catapult that is already full matches no case, so the BOARD state
    /// played at its start remains.
    /// </summary>
    private static void Complete(Gimmick_Strategy gimmick)
    {
        switch (gimmick.GetGimmickType())
        {
            case GimmickType.BasePoint:
                PlayState(gimmick, Obj_Handing_State.OCCUPY);
                break;
            case GimmickType.Alter or GimmickType.Stable:
                PlayState(gimmick, Obj_Handing_State.NONE);
                break;
            case GimmickType.Catapult when gimmick.GetHitPoint() < FullSupply:
                Supply(gimmick);
                break;
            case GimmickType.CatapultSupply:
                PlayState(gimmick, Obj_Handing_State.CARRY);
                break;
        }
    }

    private static void Supply(Gimmick_Strategy catapult)
    {
        // One finished supply fills the catapult completely, whatever it held. If full were 3 and
        // it held 1, the start plays SUPPLY, the completion sets 3, and the next start boards it.
        PlayHitPoints(catapult, FullSupply, FullSupply);
        PlayState(catapult, Obj_Handing_State.NONE);
    }

    private static void SoundSupply()
    {
        // Runs from a timer, so the hero may be gone by the time the sound is due.
        if (MyHero is { } hero)
            SoundHelper.startSound(Gimmick_Catapult.RepairSound, hero.getPosition());
        else
            Logger.error("투석기 수리 사운드 재생에 실패했다!!!");
    }

    private void Start(Gimmick_Strategy gimmick)
    {
        switch (gimmick.GetGimmickType())
        {
            // The condition covers both types: starting on an altar or stable held by enemies
            // matches no case and begins no repair.
            case GimmickType.Alter or GimmickType.Stable when gimmick.GetStateUnionType() != GimmickUnionType.Enemys:
                _Obj_StateUpdate_ByTimer(gimmick);
                break;
            // Has to stand before the plain Catapult case, which takes the catapults that are not
            // yet full.
            case GimmickType.Catapult when gimmick.GetHitPoint() >= FullSupply:
                PlayState(gimmick, Obj_Handing_State.BOARD);
                break;
            case GimmickType.Catapult:
                PlayState(gimmick, Obj_Handing_State.SUPPLY);
                CoroutineDelegate.Instance.startTimer(SharedConstants.RVR_OCCUPY_CATAPULT_SUPPLY_ANI_TIME, SoundSupply);
                break;
        }
    }

    private void _Obj_StateUpdate_ByTimer(Gimmick_Strategy gimmick)
    {
        // A second start during a repair is ignored, so the progress neither restarts nor runs
        // twice.
        if (_gimmickStateUpdateList.Exists(repair => repair.Gimmick == gimmick))
            return;

        var hitPoints =
            gimmick.GetGimmickType() == GimmickType.Alter
                ? SharedConstants.RVR_OCCUPY_ALTAR_MAX_DURATION
                : SharedConstants.RVR_OCCUPY_STABLE_MAX_DURATION;
        _gimmickStateUpdateList.Add(new(gimmick, hitPoints));
        PlayState(gimmick, Obj_Handing_State.REPAIR);
    }

    /// <summary>A repair under way.</summary>
    private sealed class GimmickStateUpdateInfo(Gimmick_Strategy gimmick, int hitPoints)
    {
        private float _elapsedTime;

        public Gimmick_Strategy Gimmick => gimmick;

        /// <summary>True when the repair is done.</summary>
        public bool Advance(float elapsed_time)
        {
            _elapsedTime += elapsed_time;
            if (_elapsedTime < RepairSeconds)
            {
                // Progress is the share of the time passed: 0.2 of 0.5 seconds with 100 hit points
                // gives 40.
                PlayHitPoints(gimmick, 0, (int)MathF.Round(_elapsedTime / RepairSeconds * hitPoints));
                return false;
            }

            // The last step sets the exact full value instead of a rounded share, then announces
            // the completion as a server message would. Returning true lets update drop the entry.
            PlayState(gimmick, Obj_Handing_State.NONE);
            PlayHitPoints(gimmick, hitPoints, hitPoints);
            Received_Obj_Handling_Action(
                Me.CurrentUnitIdx,
                gimmick.GetGimmickIdx(),
                gimmick.GetGimmickZParamID(),
                Obj_Handing_Action.COMPLATE
            );
            return true;
        }
    }
}
