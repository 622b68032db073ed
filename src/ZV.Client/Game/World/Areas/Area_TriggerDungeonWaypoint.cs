namespace ZV;

/// <summary>A goal for auto-play in a dungeon. It starts closed, and only a checkpoint ever fires.</summary>
public sealed class Area_TriggerDungeonWaypoint : Area_TriggerBox
{
    public bool _checkPoint;

    public void SetCheckPoint() => _checkPoint = true;

    public override void Register()
    {
        base.Register();
        deactivate();
    }

    public override void activate()
    {
        if (_checkPoint)
            base.activate();
        else
            SetActivated(true);
    }
}
