/*
 * Writes a fixed value to a script variable, at once or after a delay.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Sets a variable. Parameters: name, value, delay.</summary>
public sealed class Action_SetVariable : VariableAction, IConnectListner
{
    private bool _reconnecting;

    public void OnDisconnectedGameServer() => _reconnecting = true;

    public void OnReconnectedGameServer() => _reconnecting = false;

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Read(_2, ref _value);
        Read(_3, ref _delay);
    }

    protected override int Compute(int current) => _value;

    /// <summary>
    /// Reached only by a delayed change that has come due: during a disconnection it joins the
    /// script's waiting list and is not applied.
    /// </summary>
    protected override bool PutOff(Register script)
    {
        if (_reconnecting)
            script.AddReconnWaiting(this);
        return _reconnecting;
    }
}
