/*
 * Starts a city flight once its route is found to be free of charge or has been paid for.
 */
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqCityFlightStart(int zoneIdx, int flightRoute, Action? callback)
    {
        // The order matters, since Charge takes money: an unknown route or a story flight ends the
        // test before it. A refused charge sends no start.
        if (
            Design.GetData_CityFlightPathInfo(flightRoute) is not { } route
            || IsForStory(route)
            || Charge(ServicePrices.ForFlight(route))
        )
            Park(ref ResCityFlightStartCallback, callback).ResCityFlightStart();

        static bool IsForStory(Data_CityFlightPathInfo route) =>
            Realms.Own(route.CheckQuestID_Verere, route.CheckQuestID_Zedezure) is not 0 and var quest
            && Logic.Quest.IsProgressMainQuest(quest, true);
    }
}
