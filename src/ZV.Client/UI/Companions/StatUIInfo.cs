/*
 * Draws one stat with its name, value and open or locked look. Show does the plain form, and
 * ShowOfEssence builds on it by choosing the amount, then adding a comparison with the equipped
 * mount and a hint on how the stat opens. The message label is optional, so layouts without one
 * skip the hint.
 */
using static ZV.UI.CompanionLook;

namespace ZV.UI;

/// <summary>
/// A stat of a fairy, mount or essence: white with an arrow once it is open, grey with a lock before.
/// </summary>
public sealed class StatUIInfo : Component
{
    private Label title = null!;
    private Label value = null!;
    private Sprite compare = null!;
    private SceneObject lockObject = null!;
    private Label? message = null;

    public void Show(_ID_StatInfo stat, int amount, bool open)
    {
        title.ShowStat(value, stat, amount);
        title.Tint = value.Tint = open ? Formats.White : Formats.Disabled;
        lockObject.ShowInsteadOf(compare.SceneObject, !open);
    }

    /// <summary>Compares with what the equipped mount gives.</summary>
    public void ShowOfEssence(RideStatOpenInfo offer, Dictionary<_ID_StatInfo, int> held)
    {
        var open = held.TryGetValue(offer.statType, out var amount);
        var equipped = Me.RideContainer.EquipStat.GetValueOrDefault(offer.statType);
        Show(offer.statType, open ? amount : offer.statValue, open);
        // Show has just swapped the arrow for the lock on a closed stat, but here the comparison
        // is needed in both states.
        compare.SetShown(true);
        compare.SpriteName = open && equipped <= amount ? "icon_up" : "icon_updown";
        compare.Tint = open ? Formats.White : Formats.Faded;
        // Only a closed stat is flipped: with 10 equipped and 15 on offer the arrow turns over.
        if (open || equipped != offer.statValue)
            compare.Flip = !open && equipped < offer.statValue ? Flip.Vertical : Flip.None;
        message?.Show(
            open ? null
            : offer.grade > 1
                ? T_WINDOW_RIDE_EQUIP_STAT_EVOLUTION_MESSAGE.Text(
                    Graded(offer.grade, Logic.Ride.GetGradeName(offer.grade))
                )
            : T_WINDOW_RIDE_EQUIP_STAT_OPEN_MESSAGE.Text()
        );
    }

    public void SetTap(Action? tapped) =>
        SceneObject.OnTap(() => tapped?.Invoke(), replace: true).UseOffset = tapped is not null;
}
