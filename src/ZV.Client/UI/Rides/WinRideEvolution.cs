/*
 * Previews the next evolution of a mount, shows its cost, and sends the request. Init draws the
 * next form with the changes in stats and speed. ShowCost redraws material, gold and buttons;
 * Init, Redraw and UpdateCompositionUI all use it, so the cost follows the holdings while the
 * preview stays.
 */
namespace ZV.UI;

/// <summary>Lets a mount whose essences are complete evolve.</summary>
public sealed class WinRideEvolution() : UpgradeWindow(ID), IWindow
{
    private RideSlot _rideSlot = null!;
    private ItemSlot _materialItemSlot = null!;
    private SceneObject _enableEvolutionButton = null!;
    private SceneObject _disableEvolutionButton = null!;
    private RideInfo _currentRideInfo = null!;

    public static WinID ID => WinID.RideEvolution;

    public void Init(RideInfo rideInfo)
    {
        _currentRideInfo = rideInfo;
        // At the last evolution there is no next form, so the mount is compared with itself and
        // the stats show no change.
        var next = rideInfo.NextEvolutionRideInfo ?? rideInfo;
        _rideSlot.ShowPreview(next);
        // Both sides are worked out with the same argument, false, so that present and next form
        // are compared on equal terms.
        StatChanges stats = new(rideInfo.CalcPossessionStat(false), next.CalcPossessionStat(false));
        _changeEffectViewer.SetInfo(null, null, stats.Added, stats.After, WinRideUI.SpeedOf(next));
        ShowCost();
        _materialItemSlot.StopCompositionFx();
    }

    public void PlayCompositionFX(int slot_index)
    {
        // The window has a single material slot, so an index other than 0 has nothing to play on.
        if (slot_index == 0 && _material_get_manager.GetCompositionDirection() != 0)
            _materialItemSlot.PlayCompositionFx();
    }

    public void UpdateCompositionUI()
    {
        ShowCost();
        _material_get_manager.UpdateCompositionUI();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _enableEvolutionButton.OnTap(() =>
        {
            // Needs rideData, so the window must be opened for an owned mount. It closes right
            // after the request; WinRideUI.UpdateEvolutionRide presents the result.
            Logic.Ride.ReqEvolutionRide(_currentRideInfo.rideData!.Idx);
            Close();
        });
        _disableEvolutionButton.OnTap(() => WinRideUI.TellWhyNoEvolution(_currentRideInfo));
    }

    protected override void Redraw() => ShowCost();

    private void ShowCost()
    {
        var ride = _currentRideInfo;
        ShowMaterial(_materialItemSlot, ride.EvolutionMaterialItemID, ride.NeedEvolutionSoulStoneCount);
        _materialItemSlot.SetCallbackWhenTouch(slot => ItemHelper.ShowMaterial(slot.GetItemID()));
        _material_get_manager.SetMaterialProperty([ride.EvolutionMaterialItemID]);
        ShowPrice(ride.NeedEvolutionGold);
        _enableEvolutionButton.ShowInsteadOf(_disableEvolutionButton, ride.IsAbleEvolution);
    }
}
