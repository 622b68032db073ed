using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Changes what a tag's monsters are about, corpses included. Parameters: tag, AI state.</summary>
public sealed class Action_ChangeAIState : NamedAction
{
    private AI.HighState.Type _state_type = AI.HighState.Type.None;

    public AI.HighState.Type GetStateType() => _state_type;

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Read(_2, ref _state_type);
    }

    protected override void _Execute(Message? message)
    {
        foreach (var monster in UnitManager.Instance.Monsters.Where(monster => monster.getMonsterTag() == _name))
            monster.getAI()?.changeState(_state_type);
    }
}
