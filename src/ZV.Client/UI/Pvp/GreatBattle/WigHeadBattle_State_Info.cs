/*
 * Writes the player's points by source, with boss damage arriving through a call of its own, so a
 * full refresh takes both methods.
 */
namespace ZV.UI;

/// <summary>The player's points in a great battle, by how they were earned.</summary>
public sealed class WigHeadBattle_State_Info : Widget
{
    /// <summary>
    /// A label may be null; the conditional assignment then skips the write and its formatting.
    /// </summary>
    private Label? label_player_kill = null;
    private Label? label_player_assist = null;
    private Label? label_guard_kill = null;
    private Label? label_guard_assist = null;
    private Label? label_boss_damage = null;
    private Label? label_total_point = null;

    public void SetPointInfo(
        int pointPlayerKill,
        int pointPlayerAssist,
        int pointGuardKill,
        int pointGuardAssist,
        int totalPoint
    )
    {
        label_player_kill?.Text = Formats.Grouped(pointPlayerKill);
        label_player_assist?.Text = Formats.Grouped(pointPlayerAssist);
        label_guard_kill?.Text = Formats.Grouped(pointGuardKill);
        label_guard_assist?.Text = Formats.Grouped(pointGuardAssist);
        label_total_point?.Text = Formats.Grouped(totalPoint);
    }

    /// <summary>
    /// The cast drops the fraction before grouping, so 1234.9 is shown as 1234.
    /// </summary>
    public void SetBossDamagePoint(float point) => label_boss_damage?.Text = Formats.Grouped((long)point);
}
