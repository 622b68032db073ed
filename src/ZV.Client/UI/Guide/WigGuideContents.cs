namespace ZV.UI;

/// <summary>A topic's page in the rule guide: a heading, and then its paragraphs.</summary>
public sealed class WigGuideContents : Widget
{
    private ScrollView _scrollView = null!;
    private Table _list = null!;
    private GuideCap _objGuideCap = null!;
    private GuideParagragh _objGuideParagraghSample = null!;

    public void SetContents(int index)
    {
        _list.RemoveRows();
        _list
            .AddRow(_objGuideCap)
            .Init(TopicText(TextInfo.GuideList.Field.GuideListName), TopicText(TextInfo.GuideList.Field.GuideListDesc));
        foreach (var row in Design.GetAllData_GuideParagraph().Values.Where(row => row.GuideParagraphGroup == index))
        {
            _list
                .AddRow(_objGuideParagraghSample)
                .Init(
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
