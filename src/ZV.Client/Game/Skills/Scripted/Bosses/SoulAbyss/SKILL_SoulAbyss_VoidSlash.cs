/*
 * Runs two independent sequences: _updateCustom plays the animations in turn, while each custom
 * point queues a mark and each server signal fades the oldest one and sets off an explosion.
 * IsDone depends on the explosions alone, so the animations may end first.
 */
namespace ZV.Skill;

/// <summary>Three slashes leave marks on the target, which explode one by one on the server's word.</summary>
public sealed class SKILL_SoulAbyss_VoidSlash(UnitRef caster, CastingInfo casting_info, Property property)
    : SoulAbyssSkill(caster, casting_info, property)
{
    private const string _slashFXName = "FX_PC_Wr_Skill_04_hand";
    private const string _explosionFXName = "FX_Buff_PC_Skill";
    private const int Slashes = 3;

    private readonly Queue<HeldFX> _slashFXList = [];
    private int _explosionCount = Slashes;
    private int _atkAniIndex;

    protected override bool IsDone => _explosionCount <= 0;

    /// <summary>
    /// Signals are taken as they arrive, whatever animation is playing, since explosions can
    /// overlap the slashes.
    /// </summary>
    protected override bool AwaitsSignal => true;

    public override void startCustom() => TryPlay(0);

    public override void customPoint(SkillCustomPoint point)
    {
        base.customPoint(point);
        // Queued even if no effect could be shown, so that later signals still pair with their own
        // slash.
        _slashFXList.Enqueue(Hold(ShowOnTarget(_slashFXName)));
    }

    /// <summary>Plays the animations that the skill's row lists: the wind-up, the slashes and the recovery.</summary>
    protected override void _updateCustom(float elapsed_time)
    {
        if (_state == State.Instant_End || !IsAniFinished)
            return;

        // Index 0 was played at the start. The index rises before use, so 1 to 4 follow here, and
        // the pass that finds 4 ends the sequence.
        if (_atkAniIndex <= Slashes)
        {
            TryPlay(++_atkAniIndex);
        }
        else
        {
            _state = State.Instant_End;
            Caster?.playAni(Constants.UNIT_BATTLE_IDLE_ANI_NAME, loop: true);
        }
    }

    protected override void Signalled(Unit unit, Vector3 place)
    {
        // An explosion is shown and counted even when no mark is waiting; otherwise IsDone might
        // never be reached.
        if (_slashFXList.TryDequeue(out var mark))
            mark.Fade();
        ShowOnTarget(_explosionFXName);
        _explosionCount--;
    }

    private FXHelper? ShowOnTarget(string name)
    {
        if (Pinned is not { } target || _GetFX(name) is not { } fx)
            return null;

        fx.setPosition(target.getCenter());
        return fx;
    }
}
