using SkiaSharp;

namespace ZV.Toolkit;

/// <summary>Paints large bitmaps in bands on all cores.</summary>
internal static class Bands
{
    /// <summary>Sharing out a smaller picture among the cores takes longer than painting it.</summary>
    private const int LargeHeight = 256;

    /// <summary>Dithering repeats so often: between bands of whole repeats no seam shows.</summary>
    private const int DitherRows = 8;

    /// <param name="painter">Runs once for each band, with the whole bitmap's origin at the top left.</param>
    public static void Paint(SKBitmap bitmap, Action<SKCanvas> painter)
    {
        if (bitmap.Height <= LargeHeight)
        {
            PaintOn(bitmap, 0, painter);
            return;
        }

        var rows = (bitmap.Height / Environment.ProcessorCount / DitherRows + 1) * DitherRows;
        Parallel.For(
            0,
            (bitmap.Height + rows - 1) / rows,
            band =>
            {
                var top = band * rows;
                using var part = new SKBitmap();
                bitmap.ExtractSubset(part, new(0, top, bitmap.Width, Math.Min(top + rows, bitmap.Height)));
                PaintOn(part, top, painter);
            }
        );
    }

    private static void PaintOn(SKBitmap bitmap, int top, Action<SKCanvas> painter)
    {
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(0, -top);
        painter(canvas);
    }
}
