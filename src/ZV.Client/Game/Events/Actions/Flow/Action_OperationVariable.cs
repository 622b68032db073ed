using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Does arithmetic on a variable. Parameters: name, one of + - * /, operand, delay.</summary>
public sealed class Action_OperationVariable : VariableAction
{
    private string _op = "";

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Helper.ConvertToOperator(_GetParameter(_2), ref _op);
        Read(_3, ref _value);
        Read(_4, ref _delay);
    }

    protected override int Compute(int current) =>
        _op switch
        {
            "+" => current + _value,
            "-" => current - _value,
            "*" => current * _value,
            // In 64 bits, so that the lowest number divided by -1 wraps like the rest.
            "/" when _value != 0 => (int)((long)current / _value),
            _ => 0,
        };
}
