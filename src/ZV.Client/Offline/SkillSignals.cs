namespace ZV.Network;

/// <summary>
/// Some monster skills strike only where the server says. This says it, every few seconds of such a skill: close to its
/// target.
/// </summary>
internal sealed class SkillSignals
{
    private const float FirstSeconds = 1;
    private const float Interval = 2.6f;
    private const float Distance = 2;

    private Skill.Object? _skill;
    private Ticker _interval;

    public void Follow(Monster monster, float elapsed_time)
    {
        if (monster.getCurrentSkill() is not Skill.SoulAbyssSkill skill)
            return;
        if (skill != _skill)
            (_skill, _interval) = (skill, new(Interval - FirstSeconds));
        if (monster.getMainTargetUnit().InWorld() is not { } target || !_interval.Ticks(elapsed_time, Interval))
            return;

        List<Vector3> places = [target.getPosition() + Rng.Heading * Distance];
        skill.receivedSyncData(Skill.SyncDataType.ActionPositionList, places);
    }
}
