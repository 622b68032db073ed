/*
 * Takes the caster out of sight and waits for a signal that carries its new place. _updateCustom
 * handles the steps that end with an animation, and Signalled handles the one that ends with the
 * signal. The base class reads IsDone and AwaitsSignal, both derived from _currentStep.
 */
namespace ZV.Skill;

/// <summary>Vanishes, and strikes from where the server puts it.</summary>
public sealed class SKILL_SoulAbyss_AmbushAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : SoulAbyssSkill(caster, casting_info, property)
{
    private Stage _currentStep;

    private enum Stage
    {
        NONE,
        DISAPPEAR,
        HIDE,
        APPEAR,
        DONE,
    }

    protected override bool IsDone => _currentStep == Stage.DONE;

    protected override bool AwaitsSignal => _currentStep == Stage.HIDE;

    public override void startCustom()
    {
        _currentStep = Stage.DISAPPEAR;
        TryPlay(0);
    }

    protected override void _updateCustom(float elapsed_time)
    {
        // HIDE has no branch below, so only Signalled can lead out of it.
        if (!IsAniFinished || Caster is not { } unit)
            return;

        if (_currentStep == Stage.DISAPPEAR)
        {
            _currentStep = Stage.HIDE;
            ShowTeleport(unit.getCenter());
            Exclude(UnitExcludeKey.SKILL_SoulAbyss_AmbushAttack);
            Hide(UnitVisibleKey.SKILL_SoulAbyss_AmbushAttack);
            // Called after the step is HIDE and the caster is hidden, so AwaitsSignal is already
            // true.
            TakeSignal();
        }
        else if (_currentStep == Stage.APPEAR)
        {
            (_state, _currentStep) = (State.Instant_End, Stage.DONE);
        }
    }

    protected override void Signalled(Unit unit, Vector3 place)
    {
        // The caster is moved before it is shown, so it is not seen at the old place.
        Reappear(unit, place);
        Show();
        Include();
        _currentStep = Stage.APPEAR;
        // The centre is read after the move, which puts this effect at the new place.
        ShowTeleport(unit.getCenter());
        TryPlay(1);
    }
}
