/*
 * Holds one static track callback, shared by all instances and null until set.
 */
namespace ZV.UI;

public class WigQuestMenuDaily : Widget
{
    public static Action<SimpleQuestInfo>? TrackButtonCallback { get; set; }
}
