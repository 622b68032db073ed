namespace ZV.UI;

/// <summary>A topic's page in the rule guide: a heading, and then its paragraphs.</summary>
public sealed class WigGuideContents : Widget
{
    private ScrollView _scrollView = null!;
    private Table _list = null!;
    private SceneObject _objGuideCap = null!;
    private SceneObject _objGuideParagraghSample = null!;

    public void SetContents(int index)
    {
        foreach (
            var old in _list
                .Transform.Children.Select(child => child.SceneObject)
                .Except([_objGuideCap, _objGuideParagraghSample])
                .ToArray()
        )
            old.DestroyNow();

        _objGuideCap
            .CopyAs<GuideCap>(_list.Transform)
            .Init(TopicText(TextInfo.GuideList.Field.GuideListName), TopicText(TextInfo.GuideList.Field.GuideListDesc));
        foreach (var row in Design.GetAllData_GuideParagraph().Values.Where(row => row.GuideParagraphGroup == index))
        {
            var paragraph = _objGuideParagraghSample.CopyAs<GuideParagragh>(_list.Transform);
            paragraph.Init(
                TextOf(row, TextInfo.GuideParagraph.Field.GuideParagraphName),
                row.GuideParagraphImage,
                TextOf(row, TextInfo.GuideParagraph.Field.GuideParagraphDesc)
            );
        }
        _list.Reposition();
        _scrollView.ResetPosition();

        string TopicText(int column) => StringTable.GetString(TextInfo.GuideList.Type, column, index);

        static string TextOf(Data_GuideParagraph row, int column) =>
            StringTable.GetString(TextInfo.GuideParagraph.Type, column, row.Index);
    }
}
