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
        _label.Text = TextInfo.Advice.Desc.Of(adviceID);
        _list.Fill(
            _sampleAdviceLabel,
            Design.GetAllData_AdviceContents().Values.Where(row => row.AdviceID == adviceID),
            (paragraph, row) => paragraph.Text = TextInfo.AdviceContents.Desc.Of(row.Index)
        );
        _scroll.ResetPosition();
    }
}
