/*
 * Announces the state of a scheduled battle with a background, an icon and a text. Show fills the
 * popup through SetEventAlarmData and holds it for OpenDuration. SetEventAlarmData can also be
 * called alone, to change the content without holding it.
 */
namespace ZV.UI;

/// <summary>Says that a scheduled battle opens, runs or closes.</summary>
public sealed class AlertPopup_RVRReady : AlertPopup
{
    public const float OpenDuration = 4;

    private Sprite _spritAlertBG = null!;
    private Sprite _spriteAlertIcon = null!;
    private Label _labelAlertInfo = null!;

    public enum ALERT_STATE
    {
        START = 0,
        END = -1,
        ON_GOING = -2,
        OPEN = -3,
        COMMING = -4,
    }

    public void Show(
        ALERT_STATE alertState,
        string layerName,
        string layerIconName,
        int minute,
        int textTableID,
        string contentsName
    )
    {
        SetEventAlarmData(alertState, layerName, layerIconName, minute, textTableID, contentsName);
        Hold(OpenDuration);
    }

    /// <summary>False for an unknown state, which leaves the text as it was.</summary>
    public bool SetEventAlarmData(
        ALERT_STATE alertState,
        string layerName,
        string layerIconNeam,
        int minute,
        int textTableID,
        string contentsName
    )
    {
        (_spritAlertBG.SpriteName, _spriteAlertIcon.SpriteName) = (layerName, layerIconNeam);
        // An enum can hold any number cast to it; 1, for example, has no name here and is turned
        // away.
        if (!Enum.IsDefined(alertState))
            return false;

        // The text behind textTableID must suit the state: for COMMING and OPEN the first argument
        // is the minute and the second the name, otherwise the name comes first.
        _labelAlertInfo.Text = alertState is ALERT_STATE.COMMING or ALERT_STATE.OPEN
            ? StringTable.GetString(textTableID, minute, contentsName)
            : StringTable.GetString(textTableID, contentsName);
        return true;
    }
}
