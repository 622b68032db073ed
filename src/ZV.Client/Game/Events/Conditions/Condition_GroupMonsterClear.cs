using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>
/// The monsters of a group of spawn areas are beaten. Parameters: group, the percentage that may be left.
/// </summary>
public sealed class Condition_GroupMonsterClear : CountingCondition<Message_GroupMonsterClear>
{
    private int _groupID = -1;

    public override void PostCreated()
    {
        var groups = Register.Instance.getMonsterGroupList().FindAll(group => group.GroupID == _groupID);
        CountDown(
            groups.Sum(group => group.SpawnCount),
            death => death.GroupID == _groupID && groups.Exists(group => group.Tag == death.MonsterTag)
        );
    }

    protected override void _SetupParameter()
    {
        Read(_1, ref _groupID);
        Read(_2, ref _remainMonsterPercent);
    }
}
