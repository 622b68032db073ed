/*
 * Holds a writable build number; inside this namespace the name hides System.Version.
 */
namespace ZV;

public class Version
{
    public static int BuildNumber;
}
