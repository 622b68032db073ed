/*
 * Shows other heroes leaving and finishing city flights. Both handlers do nothing until the
 * current scene has loaded.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_CityFlightStart(int route, ZoneHeroData data)
    {
        if (Here?.LoadCompleted != true)
            return;

        // A hero already in view is reused; otherwise one is created from the message, so that
        // there is a unit to fly.
        var known = UnitAt(data.UnitIdx);
        var flier = Ref.check(known) ? known.asHero() : Logic.WorldSync.appearRemoteHero(data);
        if (flier.Living() is { } hero)
            hero.ReserveCapitalFlight(route, data.UnitIdx);
        else
            Logger.error("비행할 히어로 유닛 생성 실패, UnitIdx:{0}/{1}", data.UnitIdx, data.Name);
    }

    public void Send_CityFlightFinished(long heroIdx, int unitIdx, int route, byte leavesZone)
    {
        // The player's own unit must not be removed as a remote hero.
        if (Here?.LoadCompleted != true || unitIdx == MyHero?.UnitIdx)
            return;

        Logic.WorldSync.disappearRemoteHero(unitIdx);
        Units.cleanupDisappeared();
    }
}
