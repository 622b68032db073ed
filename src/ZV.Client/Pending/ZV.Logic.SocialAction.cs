/*
 * Provides two static social action calls, one of them keyed by an integer id.
 */
namespace ZV.Logic;

public static class SocialAction
{
    public static void prepare() => NotBuilt.Call();

    public static void ReqUseSocialAction(int socialActionID) => NotBuilt.Call();
}
