/*
 * Plays a cut scene if its main quest is in progress, and posts the callback message when the
 * scene ends. If the quest is not in progress, the scene is skipped and the message goes out at
 * once. While the game server is disconnected the message is held back, and reconnecting releases
 * it.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>
/// Plays a cut scene. Parameters: file, name, the quest of each realm, the callback name for its end or "none".
/// </summary>
public sealed class Action_PlayCutScene : OneTimeAction, IConnectListner
{
    private const float ShortestTimeLeft = 1;

    private string _cutscene_file_name = "";
    private string _cutscene_name = "";
    private int _mainQuestZParamId;
    private string _callbackName = "";
    private bool _reconnecting;
    private bool _reserveCutSceneFinish;

    public void OnDisconnectedGameServer() => _reconnecting = true;

    public void OnReconnectedGameServer()
    {
        // Must be cleared before Finish is called, or Finish would only reserve the message again.
        _reconnecting = false;
        if (_reserveCutSceneFinish)
            Finish();
    }

    protected override void _SetupParameter()
    {
        Read(_1, ref _cutscene_file_name);
        Read(_2, ref _cutscene_name);
        ReadQuest(_3, ref _mainQuestZParamId);
        Read(_5, ref _callbackName);
    }

    protected override void _Execute(Message? message)
    {
        if (Here is not { } world)
            return;
        // With the run over or less than ShortestTimeLeft remaining, neither the scene nor the
        // callback message follows.
        if (
            Mode<GameMode.Dungeon_Single>() is { } run
            && (run.IsExistOverReason() || Me.DungeonManager.RemainTime < ShortestTimeLeft)
        )
            return;

        if (InCutscene)
            Logger.error("Action_PlayCutScene {0} 실패, 이미 플레이중인 컷씬이 있다", _cutscene_file_name);
        else if (!Logic.Quest.IsProgressMainQuest(_mainQuestZParamId, false))
            Finish();
        else
            world.PlayCutscene(
                _cutscene_file_name,
                _cutscene_name,
                Helper.IsNone(_callbackName) ? null : Finish,
                isSkippable: true
            );
    }

    private void Finish()
    {
        // Remembers an end that falls within a disconnection; once connected, the same assignment
        // clears the reservation.
        _reserveCutSceneFinish = _reconnecting;
        if (!_reconnecting)
            MessageCenter.Instance.Post(null, new Message_CheckCallback { CallbackName = _callbackName });
    }
}
