using Shared;
using ZV.UI;

namespace ZV;

/// <summary>A gimmick whose holder, handling and hit points the server reports.</summary>
public abstract class Gimmick_Contested : Gimmick
{
    /// <summary>Whose object this is for good; Neutral for one that belongs to nobody.</summary>
    protected GimmickUnionType _pinnedUnionType = GimmickUnionType.Neutral;

    /// <summary>Who holds it now; None until the first notice.</summary>
    protected GimmickUnionType _stateUnionType;
    protected int _currentHitPoint;
    protected int _maxHitPoint;
    protected Obj_Handing_State _handingState;
    protected bool _isMyHandling;
    protected WigCastingBar? _wigCastingBar;

    private bool _isOurStateUnionType;
    private SoundHelper? _loopingSound;

    protected bool HoldsSound => _loopingSound is not null;

    protected virtual bool GaugeGlides => false;

    /// <summary>What is heard while someone works on it; null for silence.</summary>
    protected virtual WorkSound? Loop => null;

    /// <summary>It is only there while it has hit points.</summary>
    protected virtual bool NeedsHitPoints => false;

    /// <summary>The gimmick has become the closest: it sets up the action button.</summary>
    public abstract void ArrivedGimmick();

    /// <summary>A unit has started, cancelled or completed an action on the gimmick.</summary>
    public virtual void HandleEvent(int unitIdx, Obj_Handing_Action actionType) { }

    public virtual void StateUpdate(
        int unitIdx,
        FactionGroupType factionType,
        Obj_Handing_State handingState,
        int remainSec
    )
    {
        if (Loop is { } loop)
            LoopWhile(handingState, loop);
        (_handingState, _isMyHandling) = (handingState, unitIdx == Me.CurrentUnitIdx);
        _isOurStateUnionType = factionType == Me.CurrentFactionType;

        var holder =
            _isOurStateUnionType ? GimmickUnionType.Ours
            : factionType == FactionGroupType.FGT_None ? GimmickUnionType.Neutral
            : GimmickUnionType.Enemys;
        if (holder == _stateUnionType)
            return;

        _stateUnionType = holder;
        OnHolderChanged(holder);
    }

    public virtual void HitPointUpdate(int unitIdx, int addHitPoint, int currHitPoint)
    {
        _currentHitPoint = currHitPoint;
        if (unitIdx == Me.CurrentUnitIdx && _wigCastingBar?.GetBarType() == WigCastingBar.BarType.ByTwoValue)
            _wigCastingBar.SetSliderBar(currHitPoint, _maxHitPoint, GaugeGlides);
        if (!NeedsHitPoints)
            return;

        Show(_baseFx, _currentHitPoint > 0);
        if (_currentHitPoint <= 0)
            StopLoop();
    }

    public bool IsOurStateUnionType() => _isOurStateUnionType;

    public bool IsOurPinnedUnionType() => _pinnedUnionType == GimmickUnionType.Ours;

    public GimmickUnionType GetStateUnionType() => _stateUnionType;

    public GimmickUnionType GetPinnedUnionType() => _pinnedUnionType;

    public int GetHitPoint() => _currentHitPoint;

    protected virtual void OnHolderChanged(GimmickUnionType holder) { }

    protected override void OnRegister() => _wigCastingBar = WorldScreen.Widget<WigCastingBar>();

    protected override void OnDestroy() => StopLoop();

    protected void StartLoop(string sound)
    {
        _loopingSound = SoundHelper.startSound(sound, getPosition());
        _loopingSound?.setLoop();
    }

    protected void StopLoop()
    {
        _loopingSound.OrNull()?.stop();
        _loopingSound = null;
    }

    /// <summary>Sounds from the notice that turns the state into one of these, until the next notice.</summary>
    private void LoopWhile(Obj_Handing_State next, WorkSound loop)
    {
        var starts =
            next != _handingState
            && ((next == loop.Work && !HoldsSound) || (loop.AlsoRepair && next == Obj_Handing_State.REPAIR));
        StopLoop();
        if (starts)
            StartLoop(loop.Name);
    }

    protected readonly record struct WorkSound(string Name, Obj_Handing_State Work, bool AlsoRepair = false);
}
