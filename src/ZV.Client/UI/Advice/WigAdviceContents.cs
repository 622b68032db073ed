namespace ZV.UI;

/// <summary>A topic's title and paragraphs.</summary>
public sealed class WigAdviceContents : Component
{
    private Label _label = null!;
    private ScrollView _scroll = null!;
    private Table _list = null!;
    private Label _sampleAdviceLabel = null!;

    public void SetContents(int adviceID)
    {
        _label.Text = StringTable.GetString(TextInfo.Advice.Type, TextInfo.Advice.Field.Desc, adviceID);
        _list.Fill(
            _sampleAdviceLabel,
            Design.GetAllData_AdviceContents().Values.Where(row => row.AdviceID == adviceID),
            (paragraph, row) =>
                paragraph.Text = StringTable.GetString(
                    TextInfo.AdviceContents.Type,
                    TextInfo.AdviceContents.Field.Desc,
                    row.Index
                )
        );
        _scroll.ResetPosition();
    }
}
