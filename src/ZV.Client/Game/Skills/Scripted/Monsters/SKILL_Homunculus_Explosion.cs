/*
 * Runs a living bomb: after the start animation Step chases the target until a distance or the
 * timer calls for the end, and finishInstant then sets off the blast and makes the caster a
 * corpse. Both ways to the blast, finishInstant and OnFinished, check _exploded, so it happens
 * once.
 */
namespace ZV.Skill;

/// <summary>Lights a fuse, runs at the target and blows itself up.</summary>
public sealed class SKILL_Homunculus_Explosion(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float FuseHeight = 1.2f;
    private const float GiveUpDist = 50;

    private float _explosionTimer = 3;
    private bool _exploded;

    public override void startInstant()
    {
        base.startInstant();
        // A missing target counts as a dead one, because null is not equal to false.
        if (Pinned?.isCorpse() != false)
            finishInstant();
        else if (Caster is { } unit)
            Hold(_StartFX("FX_Mon_Homunculus_Bombing_Start", unit.getRootObject(), Vector3.Up * FuseHeight));
    }

    public override void finishInstant()
    {
        if (_exploded || Caster is not Monster monster)
            return;

        base.finishInstant();
        // Comes before makeCorpse, so the flag is already set when OnFinished meets the corpse.
        Explode();
        monster.makeCorpse();
        MonsterManager.Instance.corpseProcessAndReserveDisappear(new(monster), 0, 0);
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (Pinned?.isCorpse() != false)
        {
            finishInstant();
        }
        else if (_state == State.Instant_Start && IsAniFinished)
        {
            if (TryPlay(LoopAni, loop: true))
                _state = State.Instant_Loop;
            else
                Enter(State.Instant_End, EndAni);
        }
        else if (_state == State.Instant_Loop)
        {
            Agent?.moveToDir(unit.getTargetDirection());
            var dist = ToTarget.Length();
            // Closing to half the radius sets it off, for example 2 units with a radius of 4.
            if ((_explosionTimer -= elapsed_time) <= 0 || dist > GiveUpDist || dist <= ScopeRadius / 2)
                finishInstant();
        }
    }

    protected override void OnFinished(Unit unit)
    {
        // Covers a caster killed before its fuse ran out; one that is still alive ends without a
        // blast.
        if (unit.isCorpse() && !_exploded)
            Explode();
    }

    private void Explode()
    {
        _exploded = true;
        startEffect(0);
        ShowAt("FX_Mon_Homunculus_Bombing_Fire", Position);
    }
}
