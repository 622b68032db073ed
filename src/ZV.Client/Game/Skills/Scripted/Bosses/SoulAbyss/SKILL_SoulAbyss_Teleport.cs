/*
 * Plays a vanishing animation, hides the caster until the server names a place, then shows it
 * there and plays the second animation. _updateCustom ends the two animated steps, and Signalled
 * alone leads out of MOVE. The caster is kept out of searches until it has fully appeared.
 */
namespace ZV.Skill;

/// <summary>Vanishes, and comes back where the server puts it.</summary>
public sealed class SKILL_SoulAbyss_Teleport(UnitRef caster, CastingInfo casting_info, Property property)
    : SoulAbyssSkill(caster, casting_info, property)
{
    private Stage _currentStep;

    private enum Stage
    {
        NONE,
        DISAPPEAR,
        MOVE,
        APPEAR,
        DONE,
    }

    protected override bool IsDone => _currentStep == Stage.DONE;

    protected override bool AwaitsSignal => _currentStep == Stage.MOVE;

    public override void startCustom()
    {
        TryPlay(0);
        _currentStep = Stage.DISAPPEAR;
        Agent?.stop();
        Exclude(UnitExcludeKey.SKILL_SoulAbyss_Teleport);
    }

    protected override void _updateCustom(float elapsed_time)
    {
        if (_currentStep == Stage.DISAPPEAR && IsAniFinished)
        {
            Hide(UnitVisibleKey.SKILL_SoulAbyss_Teleport);
            _currentStep = Stage.MOVE;
            // Has to follow the change to MOVE, as AwaitsSignal holds only in that step; a place
            // that came early is used at once.
            TakeSignal();
        }
        else if (_currentStep == Stage.APPEAR && IsAniFinished)
        {
            _currentStep = Stage.DONE;
            Include();
        }
    }

    protected override void Signalled(Unit unit, Vector3 place)
    {
        Show();
        unit.setPosition(place);
        _currentStep = Stage.APPEAR;
        TryPlay(1);
    }
}
