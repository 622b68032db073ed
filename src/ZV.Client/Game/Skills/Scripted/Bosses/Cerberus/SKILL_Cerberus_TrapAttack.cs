/*
 * The caster is the statue, while the boss is looked up and gets the credit for the damage.
 * startInstant fixes a line on the floor from the statue through the target to the edge of the
 * room. Step then lets Travel draw the light along it, waits for a delay in Instant_Loop, and
 * calls Ignite, which lays the flames and deals the damage once. The line does not follow the
 * target after the start.
 */
namespace ZV.Skill;

/// <summary>A statue's light draws a line across the room, which then bursts into fire in the boss's name.</summary>
public sealed class SKILL_Cerberus_TrapAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const string FX_Light_Name = "FX_Mon_Cerberus_StatueFire_Light";
    private const string FX_Line_Name = "FX_Mon_Cerberus_StatueFire_Fire2";
    private const string FX_Fire_Name = "FX_Mon_Cerberus_StatueFire_Fire";
    private const string FX_Spark_Name = "FX_Mon_Cerberus_Lazer_Start";
    /// <summary>
    /// The floor's height if the room's outline has no corners to read it from.
    /// </summary>
    private const float BossAreaHeight = 59.2f;
    private const float LineLift = 0.2f;

    private static readonly Vector2 FireFXSize = new(2, 1);

    private readonly List<Vector3> _bossAreaLines = BossRoom.Polygon(BossRoom.Outline);
    private MonsterRef? _bossRef;
    private Ticker _curDelayTime;
    private float _dist;
    private HeldFX _sparkFX;
    private HeldFX _lightFX;
    private HeldFX _lineFX;
    private Vector3 _startPos;
    private Vector3 _endPos;

    /// <summary>
    /// Uses the boss's AI in place of the statue's own, and null once the boss is gone.
    /// </summary>
    protected override AI.Object? Brain => _bossRef?.InWorld()?.getAI();

    private Vector3 Direction => (_endPos - _startPos).Normalized;
    private float Length => Vector3.Distance(_startPos, _endPos);

    public override void startInstant()
    {
        _bossRef = UnitManager
            .Instance.getAllMonsters()
            .Find(monster =>
                (_ID_Monster?)monster.InWorld()?.ZParamID
                    is _ID_Monster.M_D_Desert_02_01_Cerberus_01
                        or _ID_Monster.M_D_Desert_02_01_Nightmare_Cerberus_01
                        or _ID_Monster.M_D_Desert_02_01_Hell_Cerberus_01
            );
        // Without a boss there is no one to deal the damage. The player's hero stands in when no
        // target is pinned.
        if (_bossRef is null || (Pinned ?? MyHero) is not { } target)
        {
            forceFinish();
            return;
        }

        var floor = _bossAreaLines is [var corner, ..] ? corner.Y : BossAreaHeight;
        var direction = (target.getPosition() with { Y = floor } - Position).Normalized;
        _state = State.Instant_Start;
        _startPos = Position with { Y = floor };
        _endPos = BossRoom.Exit(_bossAreaLines, _startPos, direction, 2 * Number("TrapAttackLineLengthMax"));
        _lightFX = Hold(ShowAt(FX_Light_Name, Position));
        _lineFX = Hold(ShowAt(FX_Line_Name, _startPos + Vector3.Up * LineLift));
        _sparkFX = Hold(ShowAt(FX_Spark_Name, _startPos));
        // A step of zero gives the effects their direction and length before the first tick.
        Travel(0);
    }

    public override bool isFinished() => IsCutShort || _state == State.Instant_End;

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (_state == State.Instant_Start)
            Travel(elapsed_time);
        else if (_state == State.Instant_Loop && _curDelayTime.Ticks(elapsed_time, Number("TrapAttackDelayTime")))
            Ignite();
    }

    /// <summary>
    /// Turns the effect along the way and scales its Z axis to the way's length, so 7 units give a
    /// scale of 7. An effect that is no longer playing is left out.
    /// </summary>
    private static void Stretch(HeldFX held, Vector3 way)
    {
        if (held.Playing is not { } fx)
            return;

        fx.setDirection(way.Normalized);
        fx.GetFXAsset()?.Transform.LocalScale = new(1, 1, way.Length());
    }

    private void Travel(float elapsed)
    {
        // If the line's length serves as the speed, the light takes one second whatever the
        // distance.
        _dist += Number("TrapAttackLightSpeed", Length) * elapsed;
        var point = _startPos + Direction * _dist;
        Stretch(_lineFX, point - _startPos);
        Stretch(_lightFX, point - Position);
        _sparkFX.Playing?.setPosition(point);
        if (_dist < Length)
            return;

        _lightFX.Destroy();
        _sparkFX.Destroy();
        _state = State.Instant_Loop;
    }

    private void Ignite()
    {
        // Set before the checks below, so the skill ends even if the boss has died in the
        // meantime. In that case the line vanishes and no fire follows.
        _state = State.Instant_End;
        _lineFX.Destroy();
        if (_bossRef?.Living() is not { } boss)
            return;

        // Puts a flame in the middle of each unit of length: 5 units give five flames, at 0.5 to
        // 4.5. A part of a unit gets a flame of its own, so 5.4 units give six.
        for (var i = 0; i < Length / FireFXSize.Y; i++)
            LayAlong(ShowAt(FX_Fire_Name, _startPos + Direction * FireFXSize.Y * (i + 0.5f)), Direction);
        // The flames are shown in any case, but only a pinned target inside the strip is hurt.
        if (
            Pinned is not { } target
            || !InLine(target, _startPos, _endPos, FireFXSize.X)
            || FirstEffect is not { } effect
        )
            return;

        // Without a server the damage is applied here, with the boss as its source. Otherwise the
        // server is asked for it, with the boss's reference and this skill's ID.
        if (Main.PlayWithoutServer)
            ApplyDamage(effect, target, boss, isBuffEffect: false);
        else
            Logic.WorldSync.requestMonsterSkillDamage(
                generateAttackID(),
                _bossRef,
                getID(),
                effect.ID,
                0,
                false,
                _target_position
            );
    }
}
