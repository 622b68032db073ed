using Shared;

namespace ZV.Network;

/// <summary>
/// The heroes that offline play makes up for rankings, parties and friends. The first are the strongest.
/// </summary>
internal static class Strangers
{
    private const int FirstIdx = 100;
    private const int Count = 300;
    private const int TopPower = 30_000;
    private const int PowerStep = 300;
    private const int HeroesPerLevel = 6;

    public static HeroDisplayData Of(int number) =>
        new()
        {
            HIDX = FirstIdx + number,
            HeroZParamID = (int)Logic.HeroClass.IDs[number % Logic.HeroClass.IDs.Length],
            HeroLevel = (short)(Logic.Heroes.TopOrdinaryLevel - number / HeroesPerLevel),
            HeroName = NameOf(number),
        };

    /// <summary>
    /// The first three strangers are of one realm, the next three of the other, and so on; any other hero is the
    /// player's.
    /// </summary>
    public static AllianceType RealmOf(HeroDisplayData hero)
    {
        const int Neighbors = 3;
        return Find(hero.HIDX) is null ? Me.CurrentAlliance
            : (hero.HIDX - FirstIdx) / Neighbors % 2 == 0 ? AllianceType.Verere
            : AllianceType.Zivaradi;
    }

    /// <summary>The strongest of a realm is its first.</summary>
    public static HeroDisplayData OfRealm(AllianceType realm, int place) =>
        Enumerable.Range(0, Count).Select(Of).Where(hero => RealmOf(hero) == realm).ElementAt(place - 1);

    public static HeroDisplayData? Find(long heroIdx) =>
        heroIdx is >= FirstIdx and < FirstIdx + Count ? Of((int)heroIdx - FirstIdx) : null;

    /// <summary>Those of the player's realm whose names have this in them.</summary>
    public static List<HeroDisplayData> Find(string name) =>
        [
            .. Enumerable
                .Range(0, Count)
                .Select(Of)
                .Where(hero =>
                    hero.HeroName.Contains(name, StringComparison.OrdinalIgnoreCase)
                    && RealmOf(hero) == Me.CurrentAlliance
                ),
        ];

    public static int PowerOf(HeroDisplayData hero) =>
        Math.Max(PowerStep, TopPower - ((int)hero.HIDX - FirstIdx) * PowerStep);

    /// <summary>A namesake of the player's takes one of the names that are left.</summary>
    private static string NameOf(int number)
    {
        const int NamesLeft = 20;
        var name = OfflineNames.OfHero(number);
        return OfflineAccount.IsNameTaken(name) ? OfflineNames.OfHero(Count + number % NamesLeft) : name;
    }
}
