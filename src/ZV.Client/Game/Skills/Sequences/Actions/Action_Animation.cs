namespace ZV.Skill;

/// <summary>
/// Plays a clip, and perhaps a second one after it. The skill's motion lasts until the last has ended.
/// </summary>
public sealed class Action_Animation(UnitRef actor_unit, ActionData_Animation data)
    : ActionObject<ActionData_Animation>(actor_unit, data)
{
    protected override void Begin(Unit actor, Positions positions, Targets targets)
    {
        var next = _data.NextAnimation is [{ Length: > 0 } name, _] ? name : null;
        Sequence.setCurrentAniName(_data.Animation[0]);
        actor.playAni(
            _data.Animation[0],
            Loops(_data.Animation),
            force: true,
            ani_finished_callback: next is null ? null : () => Sequence.setCurrentAniName(next)
        );
        if (next is not null)
            actor.nextAni(next, Loops(_data.NextAnimation));
    }

    private static bool Loops(List<string> clip) => bool.TryParse(clip[1], out var loops) && loops;
}
