namespace ZV.Event;

/// <summary>Blacks out the world behind the talk boxes.</summary>
public sealed class Action_ShowBackground : Action
{
    protected override void _Execute(Message? message) => Ui?.ShowBlackShield(Constants.DEPTH_TALKBOX_BACKSHILD);
}
