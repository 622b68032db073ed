/*
 * Preparation and window-opening hooks for the challenge tower; representData is not forwarded.
 */
namespace ZV.Logic;

public static class ChallengeTower
{
    public static void prepare() => NotBuilt.Call();

    public static void OpenChallengeTowerWindow(Data_DungeonRepresent representData) => NotBuilt.Call();
}
