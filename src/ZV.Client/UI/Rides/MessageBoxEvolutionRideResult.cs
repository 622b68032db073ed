/*
 * Previews the evolved mount and passes its possession stats and speed, each beside those of the
 * mount before, to ShowChanges.
 */
namespace ZV.UI;

/// <summary>A mount after its evolution.</summary>
public sealed class MessageBoxEvolutionRideResult() : CompanionResultBox("FX_UI_Conveyance_Evolution_Result")
{
    private RideSlot _rideSlot = null!;

    public void Init(RideInfo currentRideInfo, RideInfo nextRideInfo)
    {
        _rideSlot.ShowPreview(nextRideInfo);
        // Both sides are computed with the same argument, so that the difference comes from the
        // mounts alone.
        ShowChanges(
            new(currentRideInfo.CalcPossessionStat(false), nextRideInfo.CalcPossessionStat(false)),
            speed: WinRideUI.SpeedOf(currentRideInfo),
            nextSpeed: WinRideUI.SpeedOf(nextRideInfo)
        );
    }
}
