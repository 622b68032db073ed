namespace ZV.Skill;

/// <summary>A spreading pool that hurts and slows the boss's target.</summary>
public sealed class SKILL_FleshGolem_AcidBlood(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float DURATION_TIME = 5;
    private const float ACID_MAX_RADIUS = 8;
    private const float ACID_EXPAND_SPEED = 6;
    private const float StartRadius = 2;
    private const float Ahead = 0.5f;
    private const float _checkDMGIntervalTime = 0.5f;
    private const float _checkBuffIntervalTime = 0.15f;

    private Ticker _elapsedTimeBuff;
    private Ticker _elapsedTimeDMG;
    private UnitRef _debuffUnit = UnitRef.Null;
    private AcidBloodData? _createdAcidData;
    private HeldFX _acidBloodFXHelper;
    private Vector3 _acidCenterPos;

    protected override bool ClearsReservation => true;

    private Vector3 Front => Position + (Caster?.getDirection() ?? Vector3.Zero) * Ahead;

    public override void startInstant()
    {
        base.startInstant();
        _acidCenterPos = Front;
    }

    public override void customPoint(SkillCustomPoint point)
    {
        base.customPoint(point);
        if (point.Index == 0)
        {
            _acidBloodFXHelper = Hold(ShowAt(Text("AcidBloodFX"), _acidCenterPos));
            _createdAcidData = MainTarget is null ? null : new(Front);
        }
        else if (point.Index == 1)
        {
            _acidBloodFXHelper.Fade();
        }
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (_createdAcidData is not { } pool)
            return;

        if ((pool.ElapsedTime += elapsed_time) >= Number("AcidDurationTime", DURATION_TIME))
        {
            _createdAcidData = null;
            Release();
            return;
        }

        pool.CurrentRadius = Math.Min(
            pool.CurrentRadius + Number("AcidExpandSpeed", ACID_EXPAND_SPEED) * elapsed_time,
            Number("AcidMaxRadius", ACID_MAX_RADIUS)
        );
        var wading =
            MainTarget is { } target && Vector3.Distance(target.getPosition(), pool.CenterPos) <= pool.CurrentRadius
                ? target
                : null;
        if (
            _elapsedTimeDMG.Ticks(elapsed_time, Number("AcidDamageIntervalTime", _checkDMGIntervalTime))
            && wading?.isCorpse() == false
        )
            Corrode(wading);
        if (_elapsedTimeBuff.Ticks(elapsed_time, _checkBuffIntervalTime))
            Slow(wading);
    }

    public override bool isFinished() => IsCutShort || (_createdAcidData is null && base.isFinished());

    protected override void OnFinished(Unit unit) => Release();

    private static void ChangePace(Unit unit, _ID_SkillEffect id, Action<_ID_StatInfo, long> change)
    {
        if (Design.GetData_SkillEffect(id) is not { } row)
            return;

        change((_ID_StatInfo)row.EffectParam_1, row.EffectParam_2);
        unit.getStat().calculate();
        unit.getMoveAgent()?.setSpeed(unit.getMoveSpeed());
    }

    private void Slow(Unit? wading)
    {
        if (wading is null)
        {
            Release();
        }
        else if (!Ref.check(_debuffUnit))
        {
            _debuffUnit = new(wading);
            ChangePace(wading, _ID_SkillEffect.BE_FleshGolem_AcidBlood_SpeedDec, wading.getStat().decrease);
        }
    }

    private void Release()
    {
        if (_debuffUnit.InWorld() is { } slowed)
            ChangePace(slowed, _ID_SkillEffect.BE_FleshGolem_AcidBlood_SpeedInc, slowed.getStat().increase);
        _debuffUnit = UnitRef.Null;
    }

    private void Corrode(Unit target)
    {
        if (FirstEffect is not { } effect)
            return;
        if (!Main.PlayWithoutServer)
        {
            RequestDamage(effect.ID, target.getPosition());
            return;
        }

        var results = SkillEffectProcessor.calculate(
            getLevel() + Property.getBonusLevel(),
            _caster,
            [new(target)],
            effect,
            effect.ParamsAt(getLevel()),
            event_input_value: 0,
            effect.Probability,
            _getDeviation(),
            is_normal_attack: 0,
            is_skill_attack: 1,
            is_buff_effect: true,
            is_close: true,
            is_evade_impossible: false,
            stack: 1,
            _damageCalcData
        );
        foreach (var result in results)
            SkillEffectProcessor.apply(_caster, 0, result);
    }

    private sealed record AcidBloodData(Vector3 CenterPos)
    {
        public float ElapsedTime { get; set; }
        public float CurrentRadius { get; set; } = StartRadius;
    }
}
