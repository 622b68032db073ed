using System.Runtime.InteropServices;
using SkiaSharp;

namespace ZV.Toolkit;

/// <summary>
/// The few large textures that glyphs, sprites and small pictures share, so that a panel needs few draw calls.
/// Images are added as they are first drawn; when the pages run full, all are dropped and drawn again as needed.
/// </summary>
internal static class Atlas
{
    public const int PageSize = 2048;
    public const int MaxImageSize = 768;
    private const int ExactSize = 128;
    private const int SizeStep = 32;
    private const int Gutter = 1;
    private const int ShelfStep = 8;

    private static readonly List<Page> s_pages = [];
    private static readonly List<Page> s_spare = [];
    private static int? s_pagesNeeded;
    private static AtlasImage? s_white;

    /// <summary>Changes when every image was dropped.</summary>
    public static int Generation { get; private set; }

    public static event Action? Cleared;

    public static AtlasImage White => s_white ??= Add(1, 1, static canvas => canvas.Clear(SKColors.White));

    /// <summary>The size to draw an image at. Small ones are exact; large ones share a few sizes.</summary>
    public static int SizeFor(float pixels)
    {
        var size = Math.Clamp((int)MathF.Round(pixels), 1, MaxImageSize);
        return size <= ExactSize ? size : (size + SizeStep - 1) / SizeStep * SizeStep;
    }

    /// <summary>Adds an image of a size in pixels, painted with the origin at its top left.</summary>
    public static AtlasImage Add(int width, int height, Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            paint(canvas);
        }
        var pixels = MemoryMarshal.Cast<byte, Color32>(bitmap.GetPixelSpan());
        var (page, x, y) = Reserve(width + 2 * Gutter, height + 2 * Gutter);
        var target = page.Texture.Pixels;
        // The gutter repeats the edge, so that filtering neither fades a stretched image nor picks up a neighbour.
        for (var row = -Gutter; row < height + Gutter; row++)
        {
            var from = Math.Clamp(row, 0, height - 1);
            var source = pixels.Slice((height - 1 - from) * width, width);
            var line = target.Slice((y + Gutter + row) * PageSize + x, width + 2 * Gutter);
            source.CopyTo(line[Gutter..]);
            (line[0], line[^1]) = (source[0], source[^1]);
        }
        page.Texture.Apply(x, y, width + 2 * Gutter, height + 2 * Gutter);
        var min = new Vector2(x + Gutter, y + Gutter);
        return new(page.Texture, min / PageSize, (min + new Vector2(width, height)) / PageSize);
    }

    /// <summary>Called before a frame is built. Starts afresh once more pages are in use than one screen needed.</summary>
    public static void ClearIfCrowded()
    {
        s_pagesNeeded ??= Math.Max(1, s_pages.Count);
        if (s_pages.Count > s_pagesNeeded)
            Clear();
    }

    public static void Clear()
    {
        (s_pagesNeeded, s_white) = (null, null);
        s_spare.AddRange(s_pages);
        s_pages.Clear();
        Generation++;
        Cleared?.Invoke();
    }

    private static (Page, int X, int Y) Reserve(int width, int height)
    {
        foreach (var page in s_pages)
            if (page.Reserve(width, height) is var (x, y))
                return (page, x, y);

        var fresh = s_spare.Count > 0 ? s_spare[^1] : new Page();
        s_spare.Remove(fresh);
        fresh.Shelves.Clear();
        s_pages.Add(fresh);
        var place = fresh.Reserve(width, height) ?? throw new ArgumentException("The image is larger than a page.");
        return (fresh, place.X, place.Y);
    }

    private sealed class Page
    {
        public PixelTexture Texture { get; } = new(PageSize, PageSize) { Name = "UI atlas", Premultiplied = true };
        public List<(int Y, int Height, int Used)> Shelves { get; } = [];

        public (int X, int Y)? Reserve(int width, int height)
        {
            height = (height + ShelfStep - 1) / ShelfStep * ShelfStep;
            var top = 0;
            for (var i = 0; i < Shelves.Count; i++)
            {
                var shelf = Shelves[i];
                top = shelf.Y + shelf.Height;
                if (shelf.Height < height || shelf.Height > height * 3 / 2 || shelf.Used + width > PageSize)
                    continue;
                Shelves[i] = shelf with { Used = shelf.Used + width };
                return (shelf.Used, shelf.Y);
            }
            if (top + height > PageSize || width > PageSize)
                return null;
            Shelves.Add((top, height, width));
            return (0, top);
        }
    }
}
