/*
 * Turns supplies into a weapon: carriers fill the catapult, a supporter can then aim it, and the
 * other side may destroy it. StateUpdate takes in who handles it and how long the reload has to
 * go, update advances that reload between notices, and OnHolderChanged sets the animation, effects
 * and prompts. The reload is held in _reloadTime and _elaspedReloadTime, and a _reloadTime of 0
 * means that none is running. Loop is not overridden, so the base class starts no working sound
 * and the reloading loop is started here.
 */
using Shared;
using ZV.UI;
using Offer = ZV.UI.WigRVRStrategyButton.State;

namespace ZV;

/// <summary>
/// A realm's catapult. Its hit points are its supplies; once it has them all, it can be boarded and fired.
/// </summary>
public sealed class Gimmick_Catapult : Gimmick_Strategy
{
    internal const string RepairSound = "Snd_Gimmick_Catapult_Repair";

    private const string ClipPrefix = "WM_RVR_02_catapult01@";

    private ClipPlayer? _catapultAni;
    private WigRVROccupyCatapultFire? _wigCatapultFire;
    private SceneObject? _gimmickGuidFx;
    private float _elaspedReloadTime;
    private float _reloadTime;

    /// <summary>
    /// The tutorial asks for no carried supplies: there the offer stands until the catapult lesson
    /// is completed.
    /// </summary>
    private static bool MaySupplyEmptyCatapult =>
        Tutorial is null
            ? CarriesSupplies
            : !Logic.Quest.IsCompletedMainQuest(GameMode.RVROccupyTutorial.CatapultLesson);

    private bool IsBoardedByMe => _isMyHandling && _handingState == Obj_Handing_State.BOARD;

    public bool IsReloading() => _reloadTime > 0;

    public float GetReloadTime() => _reloadTime;

    public float GetElaspedReloadTime() => _elaspedReloadTime;

    public bool IsFireinge(int unitIdx) => IsBoardedByMe && unitIdx == Me.CurrentUnitIdx;

    public void Attack() => Animate("attack");

    public override Offer GetOfferedAction()
    {
        if (_isMyHandling && _handingState is Obj_Handing_State.SUPPLY or Obj_Handing_State.BOARD)
            return Offer.Hide;
        if (_currentHitPoint == 0)
            return IsOurPinnedUnionType() && MaySupplyEmptyCatapult ? Offer.Supply : Offer.Hide;
        if (!IsOurPinnedUnionType())
            return _stateUnionType == GimmickUnionType.Enemys && _handingState != Obj_Handing_State.BOARD
                ? Offer.Destroy
                : Offer.Hide;
        // A partly filled catapult can be topped up only while its own side does not hold it. If
        // the maximum were 5, then 3 supplies with a Neutral holder would lead to Supply for a
        // carrier, while 3 with the holder Ours would go on to the targeting check below.
        if (_currentHitPoint < _maxHitPoint && !IsOurStateUnionType())
            return CarriesSupplies ? Offer.Supply : Offer.Hide;

        return Tutorial is not null || IsSupporter ? Offer.Targeting : Offer.Hide;
    }

    public override void update(float elapsed_time)
    {
        // Time is added only while a reload runs, since the first test cuts the second short. At
        // 9.9 of 10 seconds a step of 0.2 gives 10.1, so the elapsed time is set to 10 and
        // _reloadTime to 0.
        if (!IsReloading() || (_elaspedReloadTime += elapsed_time) <= _reloadTime)
            return;

        (_elaspedReloadTime, _reloadTime) = (_reloadTime, 0);
        StopLoop();
        if (IsBoardedByMe && MyHero is { } hero)
            SoundHelper.startSound(Constants.OCCUPY_CATAPULT_RELOADING_DONE_SOUND, hero.getPosition());
    }

    public override void StateUpdate(
        int unitIdx,
        FactionGroupType factionType,
        Obj_Handing_State handingState,
        int remainSec
    )
    {
        // Must be read before the base call replaces _handingState; it keeps a repeated BOARD
        // notice from opening the select mode again.
        var wasBoarded = _handingState == Obj_Handing_State.BOARD;
        base.StateUpdate(unitIdx, factionType, handingState, remainSec);

        if (handingState == Obj_Handing_State.BOARD && remainSec > 0)
        {
            // Keeps the longest remaining time as the full length, so progress survives later
            // notices: 10 seconds left gives a length of 10 with 0 elapsed, then 4 left gives 10
            // with 6 elapsed.
            _reloadTime = Math.Max(_reloadTime, remainSec);
            _elaspedReloadTime = _reloadTime - remainSec;
            if (_isMyHandling && !HoldsSound)
                StartLoop(Constants.OCCUPY_CATAPULT_RELOADING_SOUND);
        }
        else
        {
            _elaspedReloadTime = _reloadTime = 0;
            StopLoop();
        }

        if (IsBoardedByMe && !wasBoarded)
            Logic.RVROccupy.OpenCatapultSelectMode(this);
    }

    public override void HandleEvent(int unitIdx, Obj_Handing_Action actionType)
    {
        // Works only while the stored state is still BOARD by this player, so a cancel that
        // follows a StateUpdate to another state closes nothing.
        if (actionType == Obj_Handing_Action.CANCEL && IsFireinge(unitIdx))
            Logic.RVROccupy.CloseCatapultMode();
    }

    public override void HitPointUpdate(int unitIdx, int addHitPoint, int currHitPoint)
    {
        base.HitPointUpdate(unitIdx, addHitPoint, currHitPoint);
        ShowDamage("FX_Event_RVR02_CA_Damage");
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        _maxHitPoint = SharedConstants.RVR_OCCUPY_CATAPULT_SUPPLY_COUNT;
        (_baseFx, _baseObj) = (AddEffect(_zparam.FxName), AddModel(_zparam.PrefabName1, shown: true));
        _gimmickGuidFx = AddEffect("FX_Event_RVR02_S_Catapult", shown: true);
        _catapultAni = _baseObj?.GetComponentInChildren<ClipPlayer>();
        if (_catapultAni == null)
            Logger.error("투석기 기믹 등록중에 투석기 오브젝트 애니메이션을 가져오는데 실패했다.");

        PinToRealm("기믹 투석기에 알 수 없는 zparamId 가 들어옴, {0}");
        _wigCatapultFire = WorldScreen.Widget<WigRVROccupyCatapultFire>();
    }

    protected override void ShowGauge()
    {
        if (_wigCatapultFire?.IsEnable() == true)
            _wigCastingBar?.Disable();
        else
            ShowHitPoints(T_WINDOW_RVR_OCCUPY_CASTING_SUPPLY_DETAIL);
    }

    protected override void OnHolderChanged(GimmickUnionType holder)
    {
        var wrecked = holder == GimmickUnionType.Neutral;
        Animate(wrecked ? "fail" : "idle");
        Show(_baseFx, wrecked);
        Show(_gimmickGuidFx, wrecked && IsOurPinnedUnionType());

        if (wrecked)
            PlayAttached(_zparam.CustomFxName1);
        else
            Prompts.Tell(
                holder == GimmickUnionType.Ours ? T_RVR_WARNING_CATAPULT_ALLIED : T_RVR_WARNING_CATAPULT_ENEMY
            );
        if (holder == GimmickUnionType.Ours && Tutorial is null)
            SoundHelper.startSound(RepairSound, getPosition());
    }

    private void Animate(string clip) => _catapultAni?.Play(ClipPrefix + clip);
}
