namespace ZV.Buff.Feature;

/// <summary>Drags the unit toward a point.</summary>
public sealed class Pull(Origin origin) : Displacement(origin)
{
    public override void disable()
    {
        // The crown keeps its wearer from jumping and dodging.
        if (IsMyHero(_owner))
            EnableControls(true, evasion: !HeroWorld.HoldsCrown);
        base.disable();
    }

    protected override void Begin(Unit unit, Vector3 position, List<float> values)
    {
        if (IsMyHero(_owner))
            EnableControls(false, evasion: false);
        unit.playAni(Constants.UNIT_BATTLE_IDLE_ANI_NAME, loop: true);

        // A pull that names no place draws toward whoever cast it.
        if (position == Vector3.Zero && _caster.InWorld() is { } caster)
            position = caster.getPosition();
        var from = unit.getPosition();
        var way = position - from;
        var to = IsLocal
            ? SkillWorld.OnGround(from + way.Flat.Normalized * Math.Min(values[0], way.Length()))
            : position;
        _slide.Start(unit, to - from, values[1]);
        Step(unit, Time.SmoothDelta);
    }

    protected override void Step(Unit unit, float elapsed_time) => _slide.Drag(unit, elapsed_time);
}
