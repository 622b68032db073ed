/*
 * Conditions that are polled through Condition.check, each comparing the state of the fight or the
 * map with a threshold that Read took from the script. Those that set _once_check in their
 * constructor fire a single time whatever the script says, while the health condition leaves that
 * choice to its Once parameter.
 */
namespace ZV.AI.Event;

/// <summary>The boss's health is at or below a percentage.</summary>
public sealed class Condition_LessHpRatio(Object ai_object)
    : Condition(ProcessType.Update, ai_object, ParameterType.HpRatio, ParameterType.Once)
{
    private float _ratio;

    /// <summary>
    /// The cast keeps the fraction: 450 of 1000 is 0.45, where whole-number division would give 0.
    /// </summary>
    protected override bool Test(Property boss, float elapsed_time) =>
        Owner is { } unit && (float)unit.getHP() / unit.getMaxHP() <= _ratio;

    protected override void Read(ParameterType type, string text)
    {
        // The base reads the Once parameter, which would be lost without this call.
        base.Read(type, text);
        // Stored as a fraction to match Test, so a script's 30 becomes 0.3.
        if (type == ParameterType.HpRatio)
            _ratio = ScriptText.ToReal(text) / Constants.DIVIDE_VALUE_HUNDRED_INT;
    }
}

/// <summary>So many monsters with these tags have died on this map.</summary>
public sealed class Condition_MonsterDie : Condition
{
    private string[] checkMonsterTagList = [];
    private int _dieCount;

    public Condition_MonsterDie(Object ai_object)
        : base(ProcessType.Update, ai_object, ParameterType.Name, ParameterType.Value) => _once_check = true;

    /// <summary>
    /// The tags share one tally: with two tags and a count of 3, two dead of one and one of the
    /// other are enough. Nothing fires unless the boss is alive.
    /// </summary>
    protected override bool Test(Property boss, float elapsed_time) =>
        boss.Owner.Living() is not null
        && MonsterManager.Instance.GetAllDeadMonsterInfo().Count(dead => checkMonsterTagList.Contains(dead.Tag))
            >= _dieCount;

    protected override void Read(ParameterType type, string text)
    {
        // Dropping empty parts keeps a trailing semicolon from adding an empty tag.
        if (type == ParameterType.Name)
            checkMonsterTagList = text.Split(';', StringSplitOptions.RemoveEmptyEntries);
        else if (type == ParameterType.Value)
            _dieCount = ScriptText.ToInteger(text);
    }
}

/// <summary>Every so many seconds of the fight.</summary>
public sealed class Condition_OnInterval(Object ai_object)
    : Condition(ProcessType.Update, ai_object, ParameterType.Time)
{
    private float _time;
    private Ticker _elapsed_time;

    /// <summary>
    /// The ticker is not reached before the fight begins, so the first interval does not include
    /// waiting time.
    /// </summary>
    protected override bool Test(Property boss, float elapsed_time) =>
        boss.TimeAfterActivated > 0 && _elapsed_time.Ticks(elapsed_time, _time);

    protected override void Read(ParameterType type, string text)
    {
        if (type == ParameterType.Time)
            _time = ScriptText.ToReal(text);
    }
}

/// <summary>Once, at the first test that falls within so many seconds of the fight's start.</summary>
public sealed class Condition_OnTime : Condition
{
    private float _time;

    public Condition_OnTime(Object ai_object)
        : base(ProcessType.Update, ai_object, ParameterType.Time) => _once_check = true;

    protected override bool Test(Property boss, float elapsed_time) => _time >= boss.TimeAfterActivated;

    protected override void Read(ParameterType type, string text)
    {
        if (type == ParameterType.Time)
            _time = ScriptText.ToReal(text);
    }
}
