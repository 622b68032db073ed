using ZV.UI;
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Says why a guild raid gate is shut. Parameters: the stage and the guild level that it needs.</summary>
public sealed class Action_GuildRaidDoorNoty : Action
{
    private int _stageStep;
    private int _guildLevel;

    public int GetStageStep() => _stageStep;

    public int GetGuildLevel() => _guildLevel;

    protected override void _SetupParameter()
    {
        Read(_1, ref _stageStep);
        Read(_2, ref _guildLevel);
    }

    protected override void _Execute(Message? message)
    {
        var raid = Me.GuildTerritoryContainer.GuildRaidInfo;
        if (raid.GuildLevel < _guildLevel)
            Prompts.Tell(T_GUILDRAID_LEVEL_FAIL, _guildLevel);
        else if (raid.CurrentStage < _stageStep)
            Prompts.Tell(T_GUILDRAID_MONSTER_FAIL);
    }
}
