namespace ZV.Network.Synchronizer;

/// <summary>Hands the server's records to a monster's AI as messages, which it reuses.</summary>
public class Monster : Object
{
    private readonly AI.Message_PatrolPointChanged _patrol = new();
    private readonly AI.Message_StateChanged _state = new();
    private readonly AI.Message_TargetChanged _target = new();
    private readonly AI.Message_EscapePoint _escape = new();
    private readonly AI.Message_EngagePosition _engage = new();
    private readonly AI.Message_EngageAttackStart _attack = new();
    private readonly MonsterRef _owner;
    private readonly SkillSlide _slide;

    public Monster(UnitRef owner)
        : this(owner, SkillSlide.SKILL_DASH_TIME) { }

    protected Monster(UnitRef owner, float slideTime)
    {
        _owner = owner.asMonster();
        _slide = new SkillSlide(slideTime);
    }

    public void update(float elapsed_time)
    {
        if (!_slide.IsRunning || _owner.Living() is not { } monster)
            return;

        var step = _slide.Advance(elapsed_time);
        Slide(monster, _slide.Position, step);
    }

    public void send(DataType data_type, params object?[] args) { }

    public void receive(DataType data_type, params object?[] args)
    {
        if (_owner.InWorld() is not { } monster || ToMessage(data_type, args) is not { } message)
            return;

        monster.getAI()?.message(message);
        if (message == _attack)
            _slide.Start(monster.getPosition(), _attack.Position);
    }

    public void dead() => _slide.Reset();

    public void clear() { }

    protected virtual void Slide(Unit monster, Vector3 position, Vector3 step) =>
        monster.setPosition(position, immediatlyUpdate: true);

    protected virtual AI.Message? ToMessage(DataType data_type, object?[] args)
    {
        switch (data_type)
        {
            case DataType.Monster_PatrolPointChanged:
                (_patrol.PatrolPoint, _patrol.TimeMS) = (args.Vector(0), args.Int(2));
                return _patrol;
            case DataType.Monster_StateChanged:
                (_state.StateType, _state.ElapsedTime) = ((AI.HighState.Type)args.Int(0), args.Float(1));
                return _state;
            case DataType.Monster_TargetChanged:
                _target.TargetUnit = args.Unit(0);
                return _target;
            case DataType.Monster_EngagePosition:
                (_engage.EngagePosition, _engage.TimeMS) = (args.Vector(0), args.Int(1));
                return _engage;
            case DataType.Monster_EngageSkillStart when Design.GetData_Skill(args.Int(0)) is { } skill:
                _attack.SkillID = (_ID_Skill)skill.ID;
                _attack.Position = args.Vector(1);
                _attack.Direction = args.Vector(2);
                return _attack;
            case DataType.Monster_EscapePoint:
                (_escape.EscapePoint, _escape.TimeMS) = (args.Vector(0), args.Int(1));
                return _escape;
            default:
                return null;
        }
    }
}
