/*
 * Static tutorial calls, where only InitTutorial takes input, an integer quest id.
 */
namespace ZV.Logic;

public static class Tutorial
{
    public static void InitTutorial(int questZParamID) => NotBuilt.Call();

    public static void StartTutorial() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
