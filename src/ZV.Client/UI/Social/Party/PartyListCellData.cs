namespace ZV.UI;

/// <summary>The hero, party or request that a row of a party list shows.</summary>
public sealed class PartyListCellData(PartyData entry) : IReuseCellData
{
    public PartyData Entry => entry;

    public static IEnumerable<PartyListCellData> Of(IEnumerable<PartyData> entries) =>
        entries.Select(each => new PartyListCellData(each));
}
