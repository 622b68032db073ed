/*
 * Drives four rounds of vanishing, reappearing and striking as a state machine that _updateCustom
 * moves on whenever the current animation has finished. HIDE is the one step that no animation
 * ends: it lasts until a place from the server reaches Signalled, which moves the caster and
 * starts APPEAR. The caster stays excluded from searches from startCustom until the last strike is
 * over.
 */
namespace ZV.Skill;

/// <summary>Vanishes, returns and strikes, four times over.</summary>
public sealed class SKILL_SoulAbyss_PhantomStrike(UnitRef caster, CastingInfo casting_info, Property property)
    : SoulAbyssSkill(caster, casting_info, property)
{
    private const string _DisappearAniName = "Teleport_Start";
    private const string _AppearAniName = "Teleport_End";
    private const int Strikes = 4;

    private Stage _currentStep;
    private int _phantomAniIndex;

    private enum Stage
    {
        NONE,
        DISAPPEAR,
        HIDE,
        APPEAR,
        ATTACK,
        DONE,
    }

    protected override bool IsDone => _currentStep == Stage.DONE;

    protected override bool AwaitsSignal => _currentStep == Stage.HIDE;

    public override void startCustom()
    {
        Vanish();
        Exclude(UnitExcludeKey.SKILL_SoulAbyss_PhantomStrike);
    }

    protected override void _updateCustom(float elapsed_time)
    {
        // A frame after it was placed, so that it is never drawn where it vanished.
        if (_currentStep == Stage.APPEAR)
            Show();
        if (!IsAniFinished || Caster is not { } unit)
            return;

        switch (_currentStep)
        {
            case Stage.DISAPPEAR:
                _currentStep = Stage.HIDE;
                ShowTeleport(unit.getCenter());
                Hide(UnitVisibleKey.SKILL_SoulAbyss_PhantomStrike);
                // The place may have arrived during the vanishing animation and been kept. The
                // step has to be HIDE by now, or AwaitsSignal would refuse it.
                TakeSignal();
                break;
            case Stage.APPEAR:
                _currentStep = Stage.ATTACK;
                TryPlay(_phantomAniIndex);
                break;
            // The guard itself counts the strike. Indices 0 to 3 are played; after the fourth the
            // count reaches 4, the guard fails and the next case ends the skill.
            case Stage.ATTACK when ++_phantomAniIndex < Strikes:
                Vanish();
                break;
            case Stage.ATTACK:
                (_state, _currentStep) = (State.Instant_End, Stage.DONE);
                Include();
                break;
        }
    }

    protected override void Signalled(Unit unit, Vector3 place)
    {
        _currentStep = Stage.APPEAR;
        Reappear(unit, place);
        Play(_AppearAniName);
        ShowTeleport(place);
    }

    private void Vanish()
    {
        _currentStep = Stage.DISAPPEAR;
        Play(_DisappearAniName);
    }
}
