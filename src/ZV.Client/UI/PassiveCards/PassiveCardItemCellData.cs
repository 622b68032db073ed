namespace ZV.UI;

/// <summary>
/// One place of the card board: the rows of its two faces, and the records of those that are activated.
/// </summary>
public sealed class PassiveCardItemCellData : IReuseCellData
{
    public int Order { get; init; }

    /// <summary>The face on top.</summary>
    public int Direction { get; set; } = CardRows.Front;
    public List<Data_PassiveCardInfo> PassiveCardInfoList { get; init; } = [];
    public List<Shared.PassiveCard> PassiveCardDataList { get; set; } = [];

    public Shared.PassiveCard? RecordOf(int direction) => PassiveCardDataList.Find(card => card.Direction == direction);

    public Data_PassiveCardInfo? RowOf(int direction) => PassiveCardInfoList.ElementAtOrDefault(direction - 1);
}
