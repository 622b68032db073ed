/*
 * Steps one message through fade-in, display and fade-out as its owner calls update. InitMessage
 * starts it, the owner reads the text and alpha to draw it, and the delete callback tells the
 * owner that it has faded out.
 */
namespace ZV.UI;

/// <summary>One line of the message feed: it fades in, stays a while and fades out.</summary>
public sealed class SystemMessage
{
    private MsgState _msgState = MsgState.Hide;
    private Action? _deleteCallback;
    /// <summary>
    /// Counts only while the line is fully shown. InitMessage resets neither this nor the alpha, so
    /// each message needs a new instance.
    /// </summary>
    private float _messageTimer;
    private float _messageDurationTime;

    public enum MsgState
    {
        PadeIN,
        Show,
        PadeOut,
        Hide,
    }

    public string Message { get; private set; } = "";
    public float MessageAlpha { get; private set; }

    /// <param name="durationTime">0 for the configured time.</param>
    public void InitMessage(string message, float durationTime, Action? deleteCallback)
    {
        (Message, _msgState, _deleteCallback) = (message, MsgState.PadeIN, deleteCallback);
        _messageDurationTime = durationTime == 0 ? Config.SystemMessageRemainTime : durationTime;
    }

    public void update()
    {
        // Unscaled, so the fading does not follow a change of the game's time scale.
        var elapsed = Time.UnscaledDelta;
        switch (_msgState)
        {
            case MsgState.PadeIN:
                // The factor is alpha per second: 2 fades in over half a second. Min lands on
                // exactly 1, so the equality test below can be relied on.
                MessageAlpha = Math.Min(MessageAlpha + elapsed * Config.SystemMessagePadeInFactor, 1);
                if (MessageAlpha == 1)
                    _msgState = MsgState.Show;
                break;
            case MsgState.Show:
                _messageTimer += elapsed;
                if (_messageTimer >= _messageDurationTime)
                    _msgState = MsgState.PadeOut;
                break;
            case MsgState.PadeOut:
                MessageAlpha = Math.Max(MessageAlpha - elapsed * Config.SystemMessagePadeOutFactor, 0);
                if (MessageAlpha > 0)
                    break;

                _msgState = MsgState.Hide;
                OneShot.Run(ref _deleteCallback);
                break;
        }
    }
}
