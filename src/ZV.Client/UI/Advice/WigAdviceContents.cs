namespace ZV.UI;

/// <summary>A topic's title and paragraphs.</summary>
public sealed class WigAdviceContents : Component
{
    private Label _label = null!;
    private ScrollView _scroll = null!;
    private Table _list = null!;
    private SceneObject _sampleAdviceLabel = null!;

    public void SetContents(int adviceID)
    {
        _label.Text = StringTable.GetString(TextInfo.Advice.Type, TextInfo.Advice.Field.Desc, adviceID);
        Array.ForEach(_list.GetComponentsInChildren<Label>(), old => old.SceneObject.DiscardNow());
        foreach (var row in Design.GetAllData_AdviceContents().Values.Where(row => row.AdviceID == adviceID))
            _sampleAdviceLabel.CopyAs<Label>(_list.Transform).Text = StringTable.GetString(
                TextInfo.AdviceContents.Type,
                TextInfo.AdviceContents.Field.Desc,
                row.Index
            );
        _list.Reposition();
        _scroll.ResetPosition();
    }
}
