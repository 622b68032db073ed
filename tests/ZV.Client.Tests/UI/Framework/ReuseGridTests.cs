using ZV.UI;

namespace ZV.Tests;

public sealed class ReuseGridTests : UITest
{
    private readonly List<int> _drawn = [];
    private readonly List<int> _tapped = [];

    [Fact]
    public void TenThousandRowsAreDraggedWheeledAndTappedOnSevenCells()
    {
        var grid = Show("""<ReuseList size="412 500" spacing="0"><ItemSlot size="400 100" /></ReuseList>""", 10_000);
        Assert.Equal(7, grid.MaxCellList);

        _drawn.Clear();
        grid.m_ScrollView!.MoveRelative(new(0, 100, 0));
        Host.Step();
        Assert.Equal([7], _drawn);

        Drag(new(0, -200), new(0, 200));
        Host.Run(2);
        Input.FeedWheel(-3);
        Host.Run(2);
        Assert.Empty(_tapped);
        var top = (int)((grid.m_ScrollView.Transform.LocalPosition.Y + 10) / 100);
        Assert.InRange(top, 6, 100);
        Tap(new Vector2(0, 240));

        var bar = MiddleOf(Node("ScrollThumb"));
        Drag(bar, bar with { Y = -300 });
        Host.Run(1);
        Tap(new Vector2(0, -200));

        grid.SetPostion(5000);
        Tap(new Vector2(0, 200));
        Assert.Equal([top, 9999, 5000], _tapped);
    }

    [Fact]
    public void ARedrawEndsNeitherALongPressNorTheWheelsGlide()
    {
        var area = Markup
            .Parse("""<Layer><Pane with="WigHaveItemArea" size="480 500"><ItemCells /></Pane></Layer>""")
            .Instantiate(MainUI.Transform)
            .GetComponentInChildren<WigHaveItemArea>()!;
        var view = area.GetComponentInChildren<UIReuseScrollView>()!;
        List<Data_Item> items = [.. Design.GetAllData_Item().Values.Take(80)];
        var presses = 0;
        area.SetSlotPressCallback(_ => presses++, 0.5f);
        area.BuildHaveItemGrid(items);
        Host.Step();

        MoveTo(MiddleOf(area.GetComponentInChildren<ItemSlot>()!.SceneObject));
        Press(down: true);
        Host.Run(0.3f);
        area.BuildHaveItemGrid(items);
        Host.Run(0.4f);
        Press(down: false);
        Assert.Equal(1, presses);

        Input.FeedWheel(-3);
        Host.Run(0.1f);
        area.BuildHaveItemGrid(items);
        var passed = view.RelativePosition.Y;
        Host.Run(1);
        Assert.InRange(view.RelativePosition.Y, passed * 1.5f, 1);

        // Let go beyond the end, the view still follows a list that grows shorter.
        view.SetDragAmount(0, 1);
        Drag(new(0, -150), new(0, 50));
        area.BuildHaveItemGrid(items[..4]);
        Host.Run(1);
        Assert.Equal(0, view.Panel.ClipOffset.Y);
    }

    [Theory]
    [InlineData("""<ReuseList size="412 300" columns="4" spacing="10"><ItemSlot /></ReuseList>""", -160, 100, 4)]
    [InlineData(
        """<ReuseStrip size="400 100" spacing="10" template="UI/Prefabs/Component/UIPrefab_ItemSlot" />""",
        -155,
        0,
        1
    )]
    public void AListThatShrinksUnderItsViewComesBackToTheStart(string list, float x, float y, int perLine)
    {
        var grid = Show(list, 400);
        grid.SetPostion(201);
        Tap(new Vector2(x, y));

        grid.SetItems([new ItemCellData(), new ItemCellData()]);
        Tap(new Vector2(x, y));
        Tap(new Vector2(x + 100, y));
        Assert.Equal([201 / perLine * perLine, 0, 1], _tapped);
        Assert.Equal(2, grid.GetComponentsInChildren<ItemSlot>().Length);

        grid.RemoveCellAll();
        grid.SetItems([new ItemCellData()]);
        Assert.Single(grid.GetComponentsInChildren<ItemSlot>());
    }

    [Theory]
    [InlineData(1, 3, 3)]
    [InlineData(2, 3, 4)]
    [InlineData(2, 7, 7)]
    [InlineData(4, 0, 16)]
    [InlineData(4, 16, 16)]
    [InlineData(4, 17, 20)]
    [InlineData(4, 20, 24)]
    public void ABagIsFilledUpWithEmptyPlaces(int columns, int items, int places)
    {
        var grid = Show(
            $"""<ReuseList with="WigScrollView" size="412 300" columns="{columns}"><ItemSlot /></ReuseList>""",
            0
        );
        grid.GetComponentInParent<WigScrollView>()!
            .BuildHaveItemGrid([.. Enumerable.Range(0, items).Select(_ => new ItemCellData())]);
        Assert.Equal(places, grid.MaxCellData);
    }

    [Fact]
    public void ACarouselSelectsAndCentersTheCellThatItIsSentOrDraggedTo()
    {
        var layout = Markup
            .Parse(
                """
                <Layer><SideScroll class="SpecialScrollView" size="400 200" dock="center"><Table name="Row">
                  <Repeat count="6" from="1"><Card name="Cell$i" with="FlexibleCell" size="100" touch="true" minWidth="100" maxWidth="140" minHeight="100" maxHeight="140" /></Repeat>
                </Table></SideScroll></Layer>
                """
            )
            .Instantiate(MainUI.Transform);
        var view = layout.GetComponentInChildren<SpecialScrollView>()!;
        var cells = layout.GetComponentsInChildren<FlexibleCell>();
        foreach (var (index, cell) in cells.Index())
        {
            cell.SetHandle(index + 1);
            view.AddCell(cell);
        }

        view.SetSelectCallback(_tapped.Add);
        view.ScrollTargetHandle(4);
        Host.Run(3);
        Assert.Equal((4, 140f), (_tapped[^1], cells[3].Size.X));
        Assert.InRange(MiddleOf(cells[3].SceneObject).X, -3, 3);

        Drag(Vector2.Zero, new(90, 0));
        Host.Run(4);
        Assert.InRange(_tapped[^1], 1, 3);
        Assert.Equal(100, cells[3].Size.X);
    }

    private UIReuseGrid Show(string list, int count)
    {
        var layout = Markup.Parse($"<Layer>{list}</Layer>").Instantiate(MainUI.Transform);
        var grid = layout.GetComponentInChildren<UIReuseGrid>()!;
        foreach (var cell in grid.CellListData)
        {
            cell.SetCallbackWhenUpdateData((_, record) => _drawn.Add(record.Index));
            cell.SetCallbackWhenTouch((_, record) => _tapped.Add(record!.Index));
        }

        grid.SetItems(Enumerable.Range(0, count).Select(_ => new ItemCellData()));
        Host.Step();
        return grid;
    }
}
