/*
 * Checks what the compositor draws and what it costs: rebuilds, allocations, draw calls, filled
 * areas, drawing order and the renewal of the image atlas. The tests show a layout, run frames
 * through Host and read static counters of Compositor and Atlas. RebuildCount and Generation run
 * on, so a test reads them first and compares against that value.
 */
namespace ZV.Toolkit.Tests;

public sealed class DrawingTests : ToolkitTest
{
    [Fact]
    public void AnUnchangedScreenRebuildsAndAllocatesNothing()
    {
        Show("<Layer><Include src='ui/gallery/Parts' /><Include src='ui/gallery/Popup' /></Layer>");
        // Lets the screen settle, so that building it for the first time does not count.
        Host.Run(1);
        var rebuilds = Compositor.RebuildCount;
        // Only the current thread is measured, so the frames must run on it. Nothing else may
        // stand between the two readings, which is why the assertion on rebuilds waits until after
        // the second.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.Step(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(rebuilds, Compositor.RebuildCount);
        Assert.InRange(Compositor.DrawCalls, 1, 15);

        Get<Label>("itemName").Text = "Another";
        Host.Step();
        Assert.Equal(rebuilds + 1, Compositor.RebuildCount);
    }

    [Fact]
    public void ABagOfDifferentIconsIsOneDrawCall()
    {
        var bag = Show("<Cells columns='8'><Repeat count='40'><Slot picture='icon' count='$i' /></Repeat></Cells>");
        // Each picture gets a texture of its own and every second one is gray; neither difference
        // may split the batch.
        foreach (var (index, picture) in bag.GetComponentsInChildren<Picture>().Index())
            (picture.Texture, picture.Gray) = (new PixelTexture(128, 128), index % 2 == 0);
        Host.Step(3);
        Assert.Equal(1, Compositor.DrawCalls);
    }

    [Theory]
    [InlineData("LeftToRight", 0.25f)]
    [InlineData("TopToBottom", 0.6f)]
    [InlineData("Clockwise", 0.375f)]
    [InlineData("CounterClockwise", 0.875f)]
    [InlineData("Clockwise", 0)]
    public void AFillCoversItsShare(string fill, float amount)
    {
        Show($"<Sprite name='x' sprite='rounded' size='100' fill='{fill}' fillAmount='{amount}' />");
        // The sprite is 100 by 100, so a clockwise fill of 0.375, a quarter and half of the next,
        // must cover 3750, and a fill of 0 must cover nothing.
        Assert.Equal(10_000 * amount, DrawnArea("x"), 1.0);
    }

    [Fact]
    public void AnEffectFitsBetweenItsTargetAndTheNeighbours()
    {
        var window = Show(
            "<Layer><Repeat each='below target above'><Sprite name='$item' sprite='white' /></Repeat></Layer>"
        );
        window.GetComponent<Panel>()!.StartingRenderQueue = 3750;
        var target = Get<Sprite>("target");
        Assert.Null(target.DrawCall);
        Host.Step();

        var (below, above) = (Get<Sprite>("below").Batch!, Get<Sprite>("above").Batch!);
        Assert.Equal(3750, below.RenderQueue);
        // At least 21 numbers stay free on either side of the effect, in sorting order and in
        // render queue alike, so its neighbours lie 42 or more apart.
        Assert.InRange(target.DrawCall!.SortingOrder, below.SortingOrder + 21, above.SortingOrder - 21);
        Assert.InRange(target.DrawCall.RenderQueue, below.RenderQueue + 21, above.RenderQueue - 21);

        window.SetActive(false);
        Host.Step();
        Assert.Equal((null, false), (target.DrawCall, below.Visible));
    }

    [Fact]
    public void AnImageInUseMovesOnFromAFullAtlasAndTheRestGoes()
    {
        var (used, unused) = (Red(), Red());
        var generation = Atlas.Generation;
        // Large images are added until the generation changes, which shows that the atlas has been
        // renewed.
        while (Atlas.Generation == generation)
        {
            Atlas.Add(Atlas.MaxImageSize, Atlas.MaxImageSize, static _ => { });
            Atlas.RenewIfCrowded();
        }

        // Asking through Kept moves the image to the new generation and returns its new place. The
        // other image is not asked for before the next renewal and is lost.
        var moved = Atlas.Kept(used)!.Value;
        var texture = (PixelTexture)moved.Texture;
        // UvMin is a fraction of the page; times the page size it gives the pixel where the image
        // starts. Adding 2 reads the last of its three pixels in each direction.
        var corner = moved.UvMin * Atlas.PageSize;
        Assert.Equal(Color.Red, texture.GetPixel((int)corner.X + 2, (int)corner.Y + 2));
        Assert.NotEqual(used, moved);

        Atlas.RenewIfCrowded();
        Assert.Equal((moved, null), (Atlas.Kept(moved), Atlas.Kept(unused)));

        static AtlasImage Red() => Atlas.Add(3, 3, static canvas => canvas.Clear(SkiaSharp.SKColors.Red));
    }

    [Fact]
    public void AFullAtlasStartsAfreshAndTheScreenIsDrawnAgain()
    {
        var label = Show("<Label text='WM' />").GetComponent<Label>()!;
        var generation = Atlas.Generation;
        // A hundred font sizes, each drawn once, fill the atlas with glyphs. Afterwards the label
        // must still be one draw call with two quads, one for each letter.
        for (label.FontSize = 300; label.FontSize < 400; label.FontSize++)
            Host.Step();
        Host.Step(2);
        Assert.True(Atlas.Generation > generation);
        Assert.Equal((1, 2), (Compositor.DrawCalls, label.Batch!.Count));
    }

    private float DrawnArea(string name)
    {
        // Four vertices make a quad, whose area is half the length of the cross product of its
        // diagonals. For a 3 by 2 box the diagonals (3, 2) and (3, -2) give 12 / 2 = 6. The
        // corners must run around the quad, but either direction will do.
        var corners = Get<Element>(name).CurrentGeometry().Quads.Vertices;
        float area = 0;
        for (var i = 0; i < corners.Length; i += 4)
            area +=
                Vector3
                    .Cross(
                        corners[i + 2].Position - corners[i].Position,
                        corners[i + 3].Position - corners[i + 1].Position
                    )
                    .Length() / 2;
        return area;
    }
}
