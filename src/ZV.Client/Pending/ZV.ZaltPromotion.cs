/*
 * Routes the offerwall check, engagement switch and front banner to NotBuilt.
 */
namespace ZV;

public static class ZaltPromotion
{
    public static bool isEnableOfferwall() => NotBuilt.Value<bool>();

    public static void setEnableEngagement(bool enable) => NotBuilt.Call();

    public static void showFrontBanner(bool force) => NotBuilt.Call();
}
