using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Gives an NPC the focus, however far it is, or takes it away. Parameters: true or false, tag.</summary>
public sealed class Action_NPCFocusOnHero : Action
{
    private bool _isEnter;
    private string _npcTag = "";

    protected override void _SetupParameter()
    {
        Read(_1, ref _isEnter);
        Read(_2, ref _npcTag);
    }

    protected override void _Execute(Message? message) =>
        NpcManager.Instance.TriggerNpc = _isEnter ? NpcManager.Instance.FindNpc(_npcTag) : NpcRef.Null;
}
