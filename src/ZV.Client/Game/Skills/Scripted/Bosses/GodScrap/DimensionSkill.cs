namespace ZV.Skill;

/// <summary>A blow that costs the boss its borrowed sword, and leaves it groggy.</summary>
public abstract class DimensionSkill(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const string StandUpAni = "Groggy_StandUp";
    private const float _groggyTime = 4;

    private Stage _stage;
    private Ticker _groggyElapsedTime;

    private enum Stage
    {
        Attack,
        Groggy,
        StandUp,
    }

    protected abstract int GroggyAni { get; }
    protected abstract string GroggyTimeVariable { get; }

    /// <returns>Whether the blow is over.</returns>
    protected abstract bool Attack(float elapsed_time);

    protected override void Step(Unit unit, float elapsed_time)
    {
        switch (_stage)
        {
            case Stage.Attack when Attack(elapsed_time):
                _stage = Stage.Groggy;
                TryPlay(GroggyAni, loop: true);
                unit.getBuffManager().deactivate(_ID_Buff.BUFF_GodScrap_SwordRecover);
                break;
            case Stage.Groggy when _groggyElapsedTime.Ticks(elapsed_time, Number(GroggyTimeVariable, _groggyTime)):
                _stage = Stage.StandUp;
                Play(StandUpAni, like: GroggyAni);
                break;
            case Stage.StandUp when IsAniFinished:
                _state = State.Instant_End;
                break;
        }
    }
}
