using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResRideList(List<RideData> rides)
    {
        Answered(Common.Res_RideList, ref ResGetRideListCallback)();
        Logic.Ride.UpdateRideDataList(rides);
    }

    public void Send_UpdateRideList(List<RideData> rides) => Logic.Ride.UpdateRideDataList(rides);

    public void Send_EquippedRide(int unitIdx, RideData ride) => Logic.Ride.Send_EquippedRide(unitIdx, ride);
}
