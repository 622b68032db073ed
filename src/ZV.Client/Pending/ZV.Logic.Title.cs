/*
 * Answers one yes-or-no question about an integer alliance type through NotBuilt.
 */
namespace ZV.Logic;

public static class Title
{
    public static bool HasSameOrNoneAllianceType(int allianceType) => NotBuilt.Value<bool>();
}
