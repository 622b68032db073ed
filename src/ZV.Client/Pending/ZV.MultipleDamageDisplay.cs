/*
 * Static update and clear calls for damage display, with no state kept here.
 */
namespace ZV;

public static class MultipleDamageDisplay
{
    public static void update(float elapsed_time) => NotBuilt.Call();

    public static void clear() => NotBuilt.Call();
}
