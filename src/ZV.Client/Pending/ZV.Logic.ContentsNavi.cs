/*
 * Content navigation request and preparation hook; the callback is optional and not forwarded.
 */
namespace ZV.Logic;

public static class ContentsNavi
{
    public static void ReqContentNavigationInfo(Action? callback) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
