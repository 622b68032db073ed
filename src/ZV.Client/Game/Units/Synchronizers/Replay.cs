/*
 * Queues the server's records for a hero and plays each when its time has come. receive converts a
 * record through FromWire, adds the replay delay and enqueues it; update, called with the time
 * passed, plays all that are due and then advances the motion under way. Movement goes to PlayMove
 * and skills to PlaySkill, which starts or finishes them on the hero. The queue keeps the order of
 * arrival, so a record that is not yet due holds back those behind it.
 */
using static ZParam3.ZParamData_Ziv;
using static ZV.Network.Synchronizer.DataType;

namespace ZV.Network.Synchronizer;

/// <summary>
/// A hero's synchronizer. The player's own sends through it; any other plays the server's records back a little late,
/// so that the next one is usually there to move towards.
/// </summary>
public sealed partial class Replay : Object
{
    private readonly HeroRef _owner;
    private readonly Func<float> _serverTime;
    private readonly Queue<Data> _replay_data = [];
    /// <summary>
    /// It lasts 0.3 seconds: a hero 3 units off has covered 1 of them after 0.1 seconds.
    /// </summary>
    private readonly SkillSlide _slide = new(SkillSlide.SKILL_DASH_TIME);
    private readonly SpecialMove? _special_move_object;

    public Replay(UnitRef owner)
        : this(owner, () => ServerTime.Now) { }

    /// <summary>
    /// Takes the clock as a function, so that another than ServerTime can drive the replay. _owner
    /// must be set before Hero or Agent is used, as both read through it, and the special move must
    /// be attached before it is fetched. Without a move agent _special_move_object stays null.
    /// </summary>
    internal Replay(UnitRef owner, Func<float> serverTime)
    {
        _serverTime = serverTime;
        _owner = owner.asHero();
        var kind = Hero.HeroID == _ID_Hero.H_Mage ? SpecialMove.Type.Teleport : SpecialMove.Type.Animation;
        Agent?.attachSpecialMove(kind, owner, Config.SpecialMoveDist, Config.SpecialMoveSpeed);
        _special_move_object = Agent?.getSpecialMove();
    }

    private Hero Hero => _owner.get();
    private MoveAgent? Agent => Hero.getMoveAgent();

    public void receive(DataType data_type, params object?[] args)
    {
        if (_owner.Living() is not { } hero || FromWire(data_type, args) is not { } record)
            return;

        var buffs = hero.getBuffManager();
        // Knockback is judged on arrival, not when the record would be played. Whatever comes
        // meanwhile is lost for good, skills and Hero_Prepare included; only the special move
        // kinds get through.
        var knockedBack = buffs.hasFeature(BuffFeature.BF_Knockback) || buffs.hasFeature(BuffFeature.BF_KnockbackDown);
        if (
            knockedBack
            && record.Type is not (Hero_SpecialMoveStart or Hero_SpecialMoveStop or Hero_SpecialMoveStopAndMove)
        )
            return;

        if (record.Type == Hero_Prepare)
        {
            hero.setState(UnitState.Type.Idle);
            PlaceAt(record);
            return;
        }
        // With a delay of 0.2, say, a record stamped 10.0 is played in the first update at or
        // after 10.2.
        record.Time += Setting.ReplayDelayTime;
        _replay_data.Enqueue(record);
    }

    public void update(float elapsed_time)
    {
        if (_owner.Living() is null)
            return;

        // Several records may fall due in one update; all are played, in order, before the motion
        // advances once.
        while (_replay_data.TryPeek(out var record) && record.Time <= _serverTime())
        {
            _replay_data.Dequeue().DequeueTime = _serverTime();
            if (record.Type < Hero_Max)
                PlayMove(record);
            else
                PlaySkill(record);
        }
        Advance(elapsed_time);
    }

    public void dead() => clear();

    public void clear()
    {
        // Resetting needs a valid hero, but the queue is emptied either way.
        if (Ref.check(_owner))
            ResetMove();
        _replay_data.Clear();
    }

    private void PlaceAt(Data record)
    {
        Hero.setPosition(record.Position);
        Hero.setDirection(record.Direction, immediate: true);
    }

    private void PlaySkill(Data record)
    {
        // Finishing comes first, since it only looks among the hero's own skills and needs no
        // design data.
        if (record.Type == Skill_Finish)
            FinishSkill(record.SkillID);
        else if (Design.GetData_Skill(record.SkillID) is null)
            Logger.error("Another hero cast the unknown skill {0}.", record.SkillID);
        else
            StartSkill(record);
    }

    /// <summary>
    /// Ends the skill early only if it is revocable and no normal attack; any other runs to its own
    /// end.
    /// </summary>
    private void FinishSkill(_ID_Skill id)
    {
        if (
            Hero.GetSkillList().Find(skill => skill.getID() == id) is { } running
            && running.isRevocable()
            && !running.isNormalAttackSkill()
        )
            running.forceFinish();
    }

    /// <summary>
    /// Stops the present movement, then slides the hero to the place the server gave instead of
    /// jumping there. This happens even when a stochastic skill is not cast afterwards for want of
    /// a target.
    /// </summary>
    private void StartSkill(Data record)
    {
        ResetMove();
        Hero.setDirection(record.Direction, immediate: true);
        _slide.Start(Hero.getPosition(), record.Position);

        var caster = _owner.asUnit();
        var target = UnitManager.Instance.getUnit(record.TargetUnitIdx);
        var casting = CastingInfo.createForceTarget(caster, target, Vector3.Zero, record.Direction);
        if (record.Type != Skill_Start_Stochastic)
        {
            Skill.Executor.execute(
                caster,
                casting,
                record.SkillID,
                startCoolTime: true,
                stop_moving: true,
                Skill.Object.EffectProcessType.None,
                record.AniIndex,
                null
            );
            // Set again so that the recorded facing holds, whatever execute did to it.
            Hero.setDirection(record.Direction, immediate: true);
        }
        else if (Ref.check(target))
        {
            var triggered = Skill.Executor.execute_NonCast(
                caster,
                casting,
                record.SkillID,
                startCoolTime: false,
                stop_moving: false,
                Skill.Object.EffectProcessType.None,
                record.AniIndex,
                null
            );
            // The target position must be set before cast, which is why this path creates the
            // skill and casts it in two steps.
            triggered.SetStochasticSkillTargetPos(target);
            triggered.cast();
        }
    }

    /// <summary>One thing that a hero did.</summary>
    private sealed record Data(DataType Type, Vector3 Position, Vector3 Direction)
    {
        /// <summary>The server time at which it is played.</summary>
        public required float Time { get; set; }
        /// <summary>
        /// The clock's reading when update took the record out, which may lie past Time.
        /// </summary>
        public float DequeueTime { get; set; }
        public UnitState.Type StateType { get; init; } = UnitState.Type.Idle;
        public _ID_Skill SkillID { get; init; }
        public int AniIndex { get; init; }
        public int TargetUnitIdx { get; init; }
    }
}
