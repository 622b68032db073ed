namespace ZV;

/// <summary>A lump that a boss throws next to its target, from where it spits parasites for a while.</summary>
public sealed class FleshPiece : Behaviour
{
    private const string Parasite = "PJT_Mon_Parasite";
    private const float ArcHeight = 10;
    private const float HiddenHeight = -10000;

    private InitData? _pieceData;
    private State _currentState;
    private Vector3 _curvePos;
    private float _flyingTime = 1;
    private float _durationTime = 5;
    private float _disappearWaitTime = 5;
    private float _spawnIntervalTime = 1;
    private float _parasiteLifeTime = 2;
    private Ticker _spawnElapsedTime;
    private float _elapsedTime;
    private string _pieceDestroyFXName = "";

    public enum State
    {
        None,
        Flying,
        Spawn,
        Disappear,
    }

    public void Init(InitData initData)
    {
        _pieceData = initData;
        _curvePos = (initData.start + initData.end) / 2 + Vector3.Up * ArcHeight;

        var script = initData.ownerUnit.asMonster().InWorld()?.getAI();
        _flyingTime = script?.NumberOf("FleshFlyingTime") ?? _flyingTime;
        _durationTime = script?.NumberOf("FleshDurationTime") ?? _durationTime;
        _spawnIntervalTime = script?.NumberOf("ParasiteIntervalTime") ?? _spawnIntervalTime;
        _parasiteLifeTime = script?.NumberOf("ParasiteLifeTime") ?? _parasiteLifeTime;
        _pieceDestroyFXName = script?.TextOf("FleshPieceFX") ?? "";
    }

    protected override void OnStart() => _currentState = State.Flying;

    protected override void OnUpdate()
    {
        if (_pieceData is not { } piece)
            return;

        _elapsedTime += Time.Delta;
        switch (_currentState)
        {
            case State.Flying when _elapsedTime < _flyingTime:
                Transform.Position = Utility.Bezier(piece.start, _curvePos, piece.end, _elapsedTime / _flyingTime);
                break;
            case State.Flying:
                Enter(State.Spawn);
                break;
            case State.Spawn when _elapsedTime < _durationTime && piece.ownerUnit.Living() is not null:
                Spit(piece);
                break;
            case State.Spawn:
                Enter(State.Disappear);
                FXHelper.startFX(_pieceDestroyFXName, piece.end, FXHelper.GetLodLevel(piece.ownerUnit, true), false);
                break;
            case State.Disappear:
                AwaitLastParasite();
                break;
        }
    }

    private static void DealDamage(InitData piece)
    {
        var effect = piece.skillEffData;
        var results = SkillEffectProcessor.calculate(
            piece.level,
            piece.ownerUnit,
            [piece.targetUnit],
            effect,
            effect.ParamsAt(piece.level),
            0,
            effect.Probability,
            piece.deviation,
            is_normal_attack: 0,
            is_skill_attack: 1,
            is_buff_effect: true,
            is_close: false,
            is_evade_impossible: false,
            stack: 1,
            new DamageCalcData()
        );
        foreach (var result in results)
            SkillEffectProcessor.apply(piece.ownerUnit, 0, result);
    }

    private void Enter(State state) => (_currentState, _elapsedTime) = (state, 0);

    private void Spit(InitData piece)
    {
        if (!_spawnElapsedTime.Ticks(Time.Delta, _spawnIntervalTime) || piece.targetUnit.InWorld() is not { } target)
            return;

        var direction = (target.getPosition() - piece.end).Flat.Normalized;
        var parasite = ProjectileLauncher.Instance.launch(
            Parasite,
            piece.end,
            piece.end,
            direction,
            target.getPosition(),
            target.getRootObject(),
            piece.targetUnit,
            piece.ownerUnit,
            FactionRelationType.FRT_Friendly,
            _CollisionProjectile,
            eFxLodLevel.None
        );
        parasite?.MAX_LIFE_TIME = _parasiteLifeTime;
        _disappearWaitTime = _parasiteLifeTime + 1;
    }

    private void AwaitLastParasite()
    {
        Transform.SetLocalPositionY(HiddenHeight);
        if (_elapsedTime < _disappearWaitTime)
            return;

        _pieceData = null;
        SceneObject.Destroy();
    }

    private bool _CollisionProjectile(CollisionData collision)
    {
        if (!Ref.check(collision.Unit) || _pieceData is not { } piece)
            return false;

        collision.ThisProjectile.playEndFX(collision.ContactPoint);
        if (!Ref.check(piece.ownerUnit))
            return true;

        if (!Main.PlayWithoutServer && piece.ownerUnit.Is<Monster>() && ModeType == GameMode.Type.Dungeon_Single)
            Logic.WorldSync.requestMonsterSkillDamage(
                piece.attackID,
                piece.ownerUnit,
                piece.skillID,
                piece.skillEffData.ID,
                0,
                false,
                collision.ContactPoint
            );
        else
            DealDamage(piece);
        return true;
    }

    /// <summary>What the throwing skill tells the piece.</summary>
    public sealed class InitData
    {
        public int level;
        public int attackID;
        public Vector3 start;
        public Vector3 end;
        public UnitRef ownerUnit = UnitRef.Null;
        public UnitRef targetUnit = UnitRef.Null;
        public float deviation;
        public Skill.EffectZParamData skillEffData = null!;
        public _ID_Skill skillID;
    }
}
