namespace ZV.Network;

/// <summary>Names for the heroes and guilds that offline play makes up; each number has its own.</summary>
internal static class OfflineNames
{
    private static readonly string[] _starts =
    [
        "Al",
        "Bren",
        "Cor",
        "Dar",
        "El",
        "Fen",
        "Gar",
        "Hal",
        "Is",
        "Jor",
        "Kel",
        "Lin",
        "Mar",
        "Nor",
        "Os",
        "Per",
        "Quin",
        "Ros",
        "Sel",
        "Tor",
    ];

    private static readonly string[] _heroEnds =
    [
        "wen",
        "dric",
        "ara",
        "mund",
        "ith",
        "bert",
        "ina",
        "vald",
        "essa",
        "rin",
        "olf",
        "eth",
        "gar",
        "ella",
        "ston",
        "ika",
    ];

    private static readonly string[] _guildEnds = ["hold", "guard", "watch", "fell", "moor"];

    public static string OfHero(int number) => Join(number, _heroEnds);

    public static string OfGuild(int number) => Join(number, _guildEnds);

    /// <summary>The ends turn with the starts, so that neighbours in a list differ in both.</summary>
    private static string Join(int number, string[] ends) =>
        _starts[number % _starts.Length] + ends[(number + number / _starts.Length) % ends.Length];
}
