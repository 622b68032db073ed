using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqCityFlightStart(int zoneIdx, int flightRoute, Action? callback)
    {
        if (Design.GetData_CityFlightPathInfo(flightRoute) is { } route && !IsForStory(route))
        {
            var fare = ServicePrices.ForFlight(route);
            if (!Affords(fare.Currency, fare.Money))
                return;

            _receiver.Send_UpdateCostDataList((int)XRL_ACTION_NONE, [Changed(fare.Currency, -fare.Money)]);
        }
        Park(ref ResCityFlightStartCallback, callback).ResCityFlightStart();

        static bool IsForStory(Data_CityFlightPathInfo route) =>
            Realms.Own(route.CheckQuestID_Verere, route.CheckQuestID_Zedezure) is not 0 and var quest
            && Logic.Quest.IsProgressMainQuest(quest, true);
    }
}
