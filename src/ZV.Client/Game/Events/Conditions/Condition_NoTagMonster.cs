/*
 * Checks after each death of a watched tag whether any live monster still carries one of the tags,
 * and fires if none does.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>The last living monster of some tags dies. Parameters: once or repeat, tags.</summary>
public sealed class Condition_NoTagMonster : Condition
{
    private bool _onceCheck;
    private List<string> _monsterTagList = [];

    /// <summary>
    /// Only a death starts the check, so tags that have no monsters from the outset do not fire.
    /// </summary>
    public override void PostCreated() =>
        MessageCenter.Instance.Add<Message_MonsterKill>(
            _OnTrigger,
            (_, death) => _monsterTagList.Contains(death.MonsterTag)
        );

    protected override void _SetupParameter()
    {
        ReadOnce(_1, ref _onceCheck);
        Read(_2, ref _monsterTagList);
    }

    private void _OnTrigger(object? sender, Message_MonsterKill message)
    {
        if (!LiveMonsters().Any(monster => _monsterTagList.Contains(monster.getMonsterTag())))
            _ExecuteAction(message, _onceCheck);
    }
}
