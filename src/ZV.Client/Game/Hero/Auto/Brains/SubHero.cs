namespace ZV.Auto;

/// <summary>Has another of the player's heroes fight beside the main one, through a controller of its own.</summary>
public sealed class SubHero(Property property)
    : Object(property, HighState.Type.Patrol, new HighState_Patrol(), new HighState_Engage())
{
    public HeroController GetController() => Controller;

    protected override void Decide(float elapsed_time)
    {
        if (StopIfOwnerIsOut())
            return;

        Controller.update(elapsed_time);
        if (Controller.isEnabled() && IsEnabled())
            _CheckToPatrol();
        else
            Rest();
    }
}
