namespace ZV;

public static class ZaltPromotion
{
    public static bool isEnableOfferwall() => NotBuilt.Value<bool>();
}
