namespace ZV.Buff.Feature;

/// <summary>A straight move at constant speed that is forced on a unit.</summary>
internal sealed class Slide
{
    private float _move_speed;

    public Vector3 Direction { get; private set; }
    public float RemainDist { get; private set; }
    public bool IsOver => RemainDist <= 0;

    /// <summary>Stops the unit and gives its agent the slide's own speed.</summary>
    public void Start(Unit unit, Vector3 offset, float time)
    {
        const float ShortestSeconds = 0.01f;
        RemainDist = offset.Length();
        Direction = offset.Flat.Normalized;
        _move_speed = RemainDist / Math.Max(time, ShortestSeconds);
        unit.getMoveAgent()?.stop();
        if (_move_speed > 0)
            unit.getMoveAgent()?.setSpeed(_move_speed);
    }

    /// <summary>
    /// Starts a slide away from the attacker, or to where the server says, with the unit facing the blow.
    /// </summary>
    public void StartBackward(Unit unit, Unit? attacker, bool isLocal, Vector3 destination, List<float> values)
    {
        var from = unit.getPosition();
        var away = attacker is null ? Vector3.Zero : (from - attacker.getPosition()).Flat.Normalized;
        Start(
            unit,
            isLocal ? SkillWorld.OnGround(from + away * values[0]) - from : (destination - from).Flat,
            values[1]
        );
        unit.setDirection(-Direction, true);
    }

    /// <summary>Moves the unit by one frame's share, at once.</summary>
    public void Shove(Unit unit, float elapsed) => Shift(unit, Take(_move_speed * elapsed));

    /// <summary>Has the unit's agent travel one frame's share.</summary>
    public void Drag(Unit unit, float elapsed_time)
    {
        // To the agent a distance of 0 means no limit.
        if (Take(_move_speed * elapsed_time) is > 0 and var step)
            unit.getMoveAgent()?.moveToDir(Direction, step);
    }

    /// <summary>Moves the unit the rest of the way.</summary>
    public void Complete(Unit unit) => Shift(unit, Take(RemainDist));

    /// <summary>Leaves the unit where it is, with its own speed.</summary>
    public static void Stop(Unit? unit)
    {
        unit?.getMoveAgent()?.stop();
        unit?.getMoveAgent()?.setSpeed(unit.getMoveSpeed());
    }

    private float Take(float dist)
    {
        var step = Math.Min(dist, RemainDist);
        RemainDist -= step;
        return step;
    }

    private void Shift(Unit unit, float step)
    {
        if (step > 0)
            unit.getMoveAgent()?.moveAlways(Direction * step);
    }
}
