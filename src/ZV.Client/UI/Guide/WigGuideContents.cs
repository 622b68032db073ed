/*
 * Rebuilds the page for a topic from the design data: the old rows go, a heading is added, and one
 * row follows for each paragraph whose group equals the topic's index.
 */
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
            .Init(TextInfo.GuideList.GuideListName.Of(index), TextInfo.GuideList.GuideListDesc.Of(index));
        foreach (var row in Design.GetAllData_GuideParagraph().Values.Where(row => row.GuideParagraphGroup == index))
        {
            _list
                .AddRow(_objGuideParagraghSample)
                .Init(
                    TextInfo.GuideParagraph.GuideParagraphName.Of(row.Index),
                    row.GuideParagraphImage,
                    TextInfo.GuideParagraph.GuideParagraphDesc.Of(row.Index)
                );
        }
        // The rows must be in place before the scroll view goes back to its start.
        _list.Reposition();
        _scrollView.ResetPosition();
    }
}
