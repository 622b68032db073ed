/*
 * Keeps a raid gate's area active until a message reports a high enough guild level and stage. It
 * then runs the actions once and switches the area off.
 */
using ZV.UI;
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>
/// The guild may pass a raid gate. Parameters: stage, guild level, the area that explains the shut gate.
/// </summary>
public sealed class Condition_CheckGuildLevel : Condition
{
    private int _stageStep;
    private int _guildLevel;
    private string _doorCheckAreaName = "";
    private Area? _enterArea;

    public override void PostCreated()
    {
        _enterArea = AreaNamed(_doorCheckAreaName);
        _enterArea?.SceneObject.SetActive(true);
        MessageCenter.Instance.Add<Message_CheckGuildLevel>(_OnTrigger);
    }

    protected override void _SetupParameter()
    {
        Read(_1, ref _stageStep);
        Read(_2, ref _guildLevel);
        Read(_3, ref _doorCheckAreaName);
    }

    private void _OnTrigger(object? sender, Message_CheckGuildLevel message)
    {
        // Equal values pass. Returning here while stopped means that the message is not kept for
        // CatchUp, as _ExecuteAction would do.
        if (_stop || message.GuildLevel < _guildLevel || message.StageStep < _stageStep)
            return;

        // This must come before _ExecuteAction, which sets _executed, or the prompt would never
        // show.
        if (!_executed && message.ShowOpenMessage)
            Prompts.Tell(T_GUILDRAID_GATE_OPEN);
        _ExecuteAction(message, once: true);
        _enterArea.OrNull()?.SceneObject.SetActive(false);
    }
}
