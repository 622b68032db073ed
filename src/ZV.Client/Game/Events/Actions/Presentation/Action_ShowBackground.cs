using static ZV.InPlay;

namespace ZV.Event;

/// <summary>Blacks out the world behind the talk boxes.</summary>
public sealed class Action_ShowBackground : Action
{
    private const int Depth = 606;

    protected override void _Execute(Message? message) => Ui?.ShowBlackShield(Depth);
}
