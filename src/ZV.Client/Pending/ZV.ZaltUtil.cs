/*
 * Supplies a country code as text, read from NotBuilt.
 */
namespace ZV;

public static class ZaltUtil
{
    public static string getCountryCode() => NotBuilt.Value<string>();
}
