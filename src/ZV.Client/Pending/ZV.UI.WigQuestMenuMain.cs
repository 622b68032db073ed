/*
 * Holds static track and give-up callbacks, both null until set and shared across instances.
 */
namespace ZV.UI;

public class WigQuestMenuMain : Widget
{
    public static Action<SimpleQuestInfo>? TrackButtonCallback { get; set; }

    public static Action<SimpleQuestInfo>? GiveUpButtonCallback { get; set; }
}
