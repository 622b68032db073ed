namespace ZV.AI;

// What a boss script keeps in a brain and asks of it.
public abstract partial class Object
{
    private readonly Dictionary<string, Event.Variable> _variable_table = [];
    private readonly List<Event.Data> _data_list = [];
    private readonly List<Event.Condition> _update_conditions = [];
    private readonly List<Event.Condition> _event_conditions = [];

    public PhaseEffect? PhaseEffect { get; private set; }

    private IEnumerable<Event.Condition> Conditions => _update_conditions.Concat(_event_conditions);

    /// <summary>The unit is disappearing: its script must react no more.</summary>
    public virtual void destroy()
    {
        foreach (var condition in Conditions)
            condition.clear();
    }

    /// <summary>
    /// Reserves the least used of these skills that the phase has; with no list, whichever the draw gives.
    /// </summary>
    public void executeSkill(List<_ID_Skill>? skill_list, bool ignore_cooltime, bool force)
    {
        var named = skill_list
            ?.Select(id => Property.getNormalSkillData(id, Property.Phase))
            .OfType<Property.SkillData>();
        var skill = named is null
            ? Property.getRandomNormalSkillData(Property.Phase)
            : Property.LeastUsed([.. named.Where(skill => ignore_cooltime || skill.IsReady)]).Random();
        if (skill is not null)
            currentState()?.message(new Message_ReserveSkill { SkillID = skill.ID, ForceExecute = force });
    }

    public virtual void increasePhase()
    {
        Property.Phase++;
        if (currentStateType() == HighState.Type.Engage)
            changeState(HighState.Type.Phase);
        PhaseEffect?.Increase();
    }

    public void addVariable(string name, Event.Variable variable)
    {
        if (!_variable_table.TryAdd(name, variable))
            Logger.error("The boss script {0} declares the variable {1} twice.", Property.AIFile, name);
    }

    public Event.Variable? getVariable(string name) => _variable_table.GetValueOrDefault(name);

    /// <summary>A variable's text, or null when the script lacks it.</summary>
    public string? TextOf(string name) =>
        getVariable(name) is { } variable && variable.getValue(out string text) ? text : null;

    /// <summary>A variable's number, or null when the script lacks it. Text that is no number is 0.</summary>
    public float? NumberOf(string name) => TextOf(name) is { } text ? Event.ScriptText.ToReal(text) : null;

    public bool isExistVariable(string name) => _variable_table.ContainsKey(name);

    /// <summary>Changes a variable and announces it, so that the script's conditions can react.</summary>
    public void setVariable(string name, string value)
    {
        if (getVariable(name) is not { } variable)
            return;

        variable.setValue(value);
        MessageCenter.Instance.Post(this, new Message_ChangedVariable { Name = name, Value = value });
    }

    public void addData(Event.Data data) => _data_list.Add(data);

    public List<T> getAllData<T>()
        where T : Event.Data => [.. _data_list.OfType<T>()];

    public T? getData<T>()
        where T : Event.Data => _data_list.OfType<T>().FirstOrDefault();

    public void addCondition(Event.Condition condition)
    {
        if (condition.ThisProcessType == Event.Condition.ProcessType.Update)
            _update_conditions.Add(condition);
        else if (condition.ThisProcessType == Event.Condition.ProcessType.Event)
            _event_conditions.Add(condition);
    }

    protected void _bossUpdate(float elapsed_time)
    {
        PhaseEffect?.checkPhase(elapsed_time);
        PhaseEffect?.update(elapsed_time);
        if (PhaseEffect?.IsEffectEnd == true)
            changeState(HighState.Type.Engage);

        foreach (var condition in _update_conditions)
        {
            if (condition.check(elapsed_time))
                condition.executeActions();
        }
    }

    /// <summary>Adds what all scripted bosses do, and has this one make its entrance.</summary>
    protected void BeginAsBoss()
    {
        Add(new HighState_Activate(), new LowState_Idle(), new LowState_Move(), new LowState_Attack());
        Add(new HighState_Phase(), new LowState_Idle(), new LowState_Move(), new LowState_Attack());
        Add(new HighState_Corpse());
        Add(new HighState_Escape(), new LowState_Move());
        Add(new HighState_Nothing(), new LowState_Idle());
        Property.ThisEncircleType = Property.EncircleType.Melee;
        changeState(HighState.Type.Spawn, force: true);
        StartScript();
    }

    /// <summary>Reads the boss's script and puts it in force.</summary>
    private void StartScript()
    {
        Event.Register.parse(Property.AIFile, this);
        Property.AttackDelay = getData<Event.Data_AttackDelay>()?.Time ?? Property.AttackDelay;
        Property.ThisEncircleType = getData<Event.Data_EncircleType>()?.EncircleType ?? Property.ThisEncircleType;
        foreach (var condition in Conditions)
            condition.prepare();
        foreach (var skill in getAllData<Event.Data_Skill>())
            Property.addNormalSkillData(
                skill.Phase,
                Property.SkillData.FromDesign(skill.ID, skill.Probability, cooltime: skill.Cooltime)
            );
        Property.recalculateSkillProbability();
        MessageCenter.Instance.Post(this, new Message_AISpawned { Unit = Property.Owner });
        if (getData<Event.Data_Phase>() is { ClassName: nameof(PhaseEffect_Common) } phase)
            PhaseEffect = new PhaseEffect_Common(this, phase);
    }
}
