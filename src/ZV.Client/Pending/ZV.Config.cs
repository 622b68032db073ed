/*
 * Exposes the language as a plain int, requested on each read.
 */
namespace ZV;

public static class Config
{
    public static int LanguageType => NotBuilt.Value<int>();
}
