/*
 * Resolves the scripted tags to monster ids at each run and turns the camera to the closest live
 * monster with one of them; without a hero or a match the camera is left as it is.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Turns the camera to the nearest monster of the kinds that some tags stand for.</summary>
public sealed class Action_ChangeCameraFixedTarget : Action
{
    private List<string> _targetUnitTagList = [];

    public List<string> GetTargetUnitTagList() => _targetUnitTagList;

    protected override void _SetupParameter() => Read(_1, ref _targetUnitTagList);

    protected override void _Execute(Message? message)
    {
        if (MyHero is not { } hero)
            return;

        // The cast to int? lets an undeclared tag become null, which matches no monster's id.
        var kinds = _targetUnitTagList.Select(tag => (int?)DeclaredMonster(tag)?.MonsterID).ToHashSet();
        var nearest = LiveMonsters()
            .Where(monster => kinds.Contains(monster.getMonsterData().ID))
            .MinBy(monster => Vector3.DistanceSquared(monster.getPosition(), hero.getPosition()));
        if (nearest is not null)
            Rig?.setViewObject(new UnitRef(nearest), 0, true);
    }
}
