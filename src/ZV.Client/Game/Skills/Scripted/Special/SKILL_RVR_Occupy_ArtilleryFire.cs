/*
 * Runs a catapult shot on a countdown of its own. startCasting takes the aimed point, marks it and
 * sets the timer; _updateCasting shows the falling ball near the end and at zero applies effect 0
 * and sets _skillEnd, which isFinished reports. finishProc clears what is still shown and, for the
 * player's own shot, sets the catapult widget to its cooldown and sends the finish.
 */
using ZV.UI;

namespace ZV.Skill;

/// <summary>A catapult shot: the aimed point is marked for the casting time, and then the ball lands.</summary>
public sealed class SKILL_RVR_Occupy_ArtilleryFire(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    private const string BoomFX = "FX_Event_RVR02_CA_Explosion";
    private const string BallFX = "FX_Event_RVR02_CannonBall";
    private const string AimSound = "Snd_Gimmick_Catapult_Aim";
    private const string BoomSound = "Snd_Gimmick_Catapult_Boom";
    private const string BoomShake = "CameraShake_CatapultAttack";
    private const float BallFallSeconds = 0.65f;
    private const float DecalHeight = 10;
    private const float TutorialDamage = 200;

    private static readonly string[] _friendlyDecals = ["FX_DC_RVR02_Aim", "FX_DC_RVR02_Aim_02"];
    private static readonly string[] _enemyDecals = ["FX_DC_RVR02_Warning", "FX_DC_RVR02_Warning_02"];

    private readonly List<Decal> _decals = [];
    private HeldFX? _attackFX;
    private float _skillDelayTimer;
    private bool _skillEnd;

    /// <summary>The gunner hears the shot at the catapult, everyone else where it lands.</summary>
    private Vector3 SoundPosition => IsMyHero(_caster) ? _caster.get().getPosition() : _target_position;

    /// <summary>
    /// Without a valid hero reference the shot counts as hostile and gets the warning decals.
    /// </summary>
    private bool IsFriendly =>
        Ref.check(MyHeroRef)
        && Target.checkRelation(_caster, MyHeroRef)
            is FactionRelationType.FRT_Same
                or FactionRelationType.FRT_Friendly
                or FactionRelationType.FRT_Neutral;

    public override bool isFinished() => _skillEnd || _is_finished;

    public override void startCasting()
    {
        var effect = Property.getEffects(0)?.FirstOrDefault();
        _skillDelayTimer = Property.CastingTime;
        // Must be set before the decals and the sound, which both take their place from it.
        _target_position = _casting_info.PinnedPosition;
        foreach (var name in IsFriendly ? _friendlyDecals : _enemyDecals)
            Mark(name, effect?.ApplyScopeParams[0] ?? 0);

        if (IsMyHero(_caster))
            SkillWorld.ShowCastingBar(Names.Skill(Row.ID), Property.CastingTime);
        SoundHelper.startSound(AimSound, SoundPosition);
        // Has to happen before the hit is applied. Without an effect the assignment is skipped,
        // just as the decals above get size 0.
        if (ModeType == GameMode.Type.RVROccupyTutorial)
            effect?.EffectParams[1] = TutorialDamage;
    }

    public override void finishProc()
    {
        // Keeps a repeated call from sending the finish again once finishing is complete.
        if (_is_completed_finish_proc)
            return;

        base.finishProc();
        ClearMarks();
        if (!IsMyHero(_caster))
            return;

        if (WorldScreen.Widget<WigRVROccupyCatapultFire>() is { IsActiveAndEnabled: true } catapult)
            catapult.SetState(WigRVROccupyCatapultFire.State.Cooltime);
        Logic.WorldSync.sendHeroSkillFinish(getID());
    }

    protected override void _updateCasting(float elapsed_time)
    {
        if (_skillEnd)
            return;

        _skillDelayTimer -= elapsed_time;
        // With a casting time of 3 seconds the ball appears after 2.35; one shorter than 0.65
        // shows it on the first update. The field stays set until ClearMarks, so the ball starts
        // once.
        if (_skillDelayTimer <= BallFallSeconds)
            _attackFX ??= new(FXHelper.startFX(BallFX, _target_position, eFxLodLevel.High, true));
        if (_skillDelayTimer > 0)
            return;

        FXHelper.startFX(BoomFX, _target_position, eFxLodLevel.High, false);
        startEffect(0);
        ClearMarks();
        // From here on the check at the top returns early, so the blast is not repeated while the
        // skill waits to be finished.
        _skillEnd = true;
        if (IsMyHero(_caster))
            Rig?.shake(BoomShake);
        SoundHelper.startSound(BoomSound, SoundPosition);
    }

    private void Mark(string name, float size)
    {
        // A decal that cannot be created is left out, and the shot goes on without it.
        if (DecalManager.Instance?.Create(name) is not { } decal)
            return;

        decal.SetPosition(_target_position + Vector3.Up * DecalHeight);
        decal.SetSize(size);
        _decals.Add(decal);
    }

    /// <summary>
    /// Called at the blast and again from finishProc, which also covers a shot that ends early.
    /// Emptying the list and the field leaves the second call nothing to remove.
    /// </summary>
    private void ClearMarks()
    {
        _decals.ForEach(decal => DecalManager.Instance?.Remove(decal));
        _decals.Clear();
        _attackFX?.Fade();
        _attackFX = null;
    }
}
