namespace ZV.UI;

/// <summary>The portraits of the party, which the party's logic fills.</summary>
public sealed class WigPartyMemberPortrait : PortraitList
{
    private Grid _grid = null!;

    public PartyMemberPortrait CreateMemberPortrait() => AddPortrait(_grid);
}
