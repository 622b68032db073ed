/*
 * Adds a time limit to the simple chat area: an accepted line restarts the period in which
 * _chatObject is shown. History and lines that fail the language filter are dropped first, so they
 * cannot bring it back.
 */
namespace ZV.UI;

/// <summary>Shows a megaphone's message for a few seconds.</summary>
public sealed class WigSimpleMegaphoneChatArea() : WigSimpleChatArea(UpdateType.Update)
{
    private SceneObject _chatObject = null!;
    private float _showTimeSec = 10;
    private DateTime? _lastReceived;

    public override void OnChatTextReceived(ChatData data)
    {
        if (data.isHistory || !ChatManager.PassesLanguageFilter(data))
            return;

        base.OnChatTextReceived(data);
        _lastReceived = data.recvClientTime;
    }

    /// <summary>
    /// Until a first line arrives the difference is null, the comparison is false and the object
    /// stays hidden.
    /// </summary>
    public override void update(float elapsed_time) =>
        _chatObject.SetActive((Time.UtcNow - _lastReceived)?.TotalSeconds < _showTimeSec);
}
