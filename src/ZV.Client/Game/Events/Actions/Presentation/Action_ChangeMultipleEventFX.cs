using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Switches one of a set of scene effects. Parameters: the set's name, the index, the state.</summary>
public sealed class Action_ChangeMultipleEventFX : EventFXAction
{
    private int _fxIdx = -1;

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Read(_2, ref _fxIdx);
        Read(_3, ref _state);
    }

    protected override void _Execute(Message? message)
    {
        if (EventFXManager.Instance.GetEvnetFX(_name) is EventFX_Multiple set)
            Apply(
                () => set.Play(_fxIdx),
                () => set.Clear(_fxIdx, false),
                () => set.Pause(_fxIdx),
                () => set.Resume(_fxIdx)
            );
    }
}
