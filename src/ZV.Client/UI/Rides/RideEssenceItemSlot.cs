/*
 * Draws one essence of a mount and plays an effect on it after an upgrade. Init draws the slot and
 * hides the badge, so a caller that wants the badge calls UpdateEssenceBadge after Init.
 */
namespace ZV.UI;

/// <summary>One of a mount's three essences.</summary>
public sealed class RideEssenceItemSlot : Behaviour
{
    private const string ENCHANT_FX_NAME = "FX_UI_Conveyance_Essence_ST";

    private readonly InterfaceEffect _gradeUpFx = new(ENCHANT_FX_NAME, 1);
    private Picture _icon = null!;
    private Sprite _gradeFrame = null!;
    private Label _enchantLevel = null!;
    private SceneObject _maxLevel = null!;
    private BadgeItem _badgeEssence = null!;
    private RideEssenceInfo? _rideEssenceInfo;

    public void Init(RideEssenceInfo rideEssenceInfo, Action? clickCallback, bool isRideSummon)
    {
        _rideEssenceInfo = rideEssenceInfo;
        // A null callback leaves the tap handling as it was, which suits a slot that only displays
        // a result.
        if (clickCallback is not null)
            SceneObject.OnTap(clickCallback, offset: false, replace: true);

        var row = rideEssenceInfo.DataRideEssence;
        _icon.ShowIcon(row.IconName);
        _icon.Gray = !isRideSummon;
        // For a mount not yet summoned the row's stars and level are passed over: grey icon, frame
        // of grade 1, no level text.
        _gradeFrame.SpriteName = Formats.FrameOf(isRideSummon ? row.EssenceStar : 1);
        _enchantLevel.Show(isRideSummon ? Logic.Ride.ConvertEchantLeveText(row.EssenceEnchant) : null);
        _maxLevel.SetActive(rideEssenceInfo.IsMaxEnchantLevel);
        _badgeEssence.SetBadge(BadgeState.Hide);
    }

    public void UpdateEssenceBadge() => _badgeEssence.SetBadge(awaits: _rideEssenceInfo is { IsActiveBadge: true });

    public void PlayGradeUpFx() => _gradeUpFx.Play(this, _icon);

    protected override void OnDisable() => _gradeUpFx.Hide();
}
