/*
 * Accepts a static time step and passes control to NotBuilt.
 */
namespace ZV;

public static class Combo
{
    public static void update(float elapsed_time) => NotBuilt.Call();
}
