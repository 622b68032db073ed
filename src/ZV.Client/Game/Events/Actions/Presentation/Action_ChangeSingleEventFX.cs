/*
 * Finds a single effect by name at each run and hands Apply the four ways to switch it, of which
 * the scripted state picks one.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Switches a scene effect. Parameters: its name, the state.</summary>
public sealed class Action_ChangeSingleEventFX : EventFXAction
{
    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Read(_2, ref _state);
    }

    protected override void _Execute(Message? message)
    {
        // A missing effect or one of another kind is passed over without a log.
        if (EventFXManager.Instance.GetEvnetFX(_name) is EventFX_Single effect)
            Apply(() => effect.Play(), () => effect.Clear(false), () => effect.Pause(), () => effect.Resume());
    }
}
