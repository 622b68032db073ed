using System.Runtime.InteropServices;
using SkiaSharp;

namespace ZV.Toolkit;

/// <summary>
/// The few large textures that glyphs, sprites and small pictures share, so that a panel needs few draw calls.
/// Images are added as they are first drawn. When the pages run full, those in use move on to a fresh one.
/// </summary>
internal static class Atlas
{
    public const int PageSize = 2048;
    public const int MaxImageSize = 768;
    private const int ExactSize = 128;
    private const int SizeStep = 32;
    private const int Gutter = 1;
    private const int ShelfStep = 8;

    private static readonly List<Page> _pages = [];
    private static readonly List<Page> _leaving = [];
    private static readonly List<Page> _spare = [];
    private static int? _pagesNeeded;
    private static AtlasImage? _white;

    /// <summary>Changes whenever images may have to move.</summary>
    public static int Generation { get; private set; }

    /// <summary>Raised when pages are given up: whoever keeps images forgets those that are no longer held.</summary>
    public static event Action? Dropped;

    public static AtlasImage White => _white ??= Add(1, 1, static canvas => canvas.Clear(SKColors.White));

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
        Bands.Paint(bitmap, paint);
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
        return Place(page, x, y, width, height);
    }

    public static bool Holds(in AtlasImage image) => PageOf(_pages, image) is not null;

    /// <summary>
    /// The image, in its new place if it had to move, which is much quicker than painting it. Null when it is gone.
    /// </summary>
    public static AtlasImage? Kept(in AtlasImage image)
    {
        if (Holds(image))
            return image;
        if (PageOf(_leaving, image) is not { } old)
            return null;

        var (min, max) = (Vector2.Round(image.UvMin * PageSize), Vector2.Round(image.UvMax * PageSize));
        var (left, bottom, width, height) = ((int)min.X, (int)min.Y, (int)(max.X - min.X), (int)(max.Y - min.Y));
        var (page, x, y) = Reserve(width + 2 * Gutter, height + 2 * Gutter);
        // Making room may have taken the old page.
        if (!_leaving.Contains(old))
            return null;

        for (var row = 0; row < height + 2 * Gutter; row++)
            old.Texture.Pixels.Slice((bottom - Gutter + row) * PageSize + left - Gutter, width + 2 * Gutter)
                .CopyTo(page.Texture.Pixels[((y + row) * PageSize + x)..]);
        return Place(page, x, y, width, height);
    }

    /// <summary>
    /// Called before a frame is built. Starts on a fresh page once more are in use than one screen needed.
    /// </summary>
    public static void RenewIfCrowded()
    {
        if (_leaving.Count > 0)
            DropLeaving();
        _pagesNeeded ??= Math.Max(1, _pages.Count);
        if (_pages.Count <= _pagesNeeded)
            return;

        // Whatever this frame shows moves on to the page that was begun last; the rest goes.
        _leaving.AddRange(_pages[..^1]);
        _pages.RemoveRange(0, _pages.Count - 1);
        (_pagesNeeded, _white) = (null, null);
        Generation++;
    }

    public static void Clear()
    {
        (_pagesNeeded, _white) = (null, null);
        _leaving.AddRange(_pages);
        _pages.Clear();
        Generation++;
        DropLeaving();
    }

    private static void DropLeaving()
    {
        _spare.AddRange(_leaving);
        _leaving.Clear();
        Dropped?.Invoke();
    }

    private static Page? PageOf(List<Page> pages, in AtlasImage image)
    {
        foreach (var page in pages)
        {
            if (ReferenceEquals(page.Texture, image.Texture))
                return page;
        }
        return null;
    }

    private static AtlasImage Place(Page page, int x, int y, int width, int height)
    {
        page.Texture.Apply(x, y, width + 2 * Gutter, height + 2 * Gutter);
        var min = new Vector2(x + Gutter, y + Gutter);
        return new(page.Texture, min / PageSize, (min + new Vector2(width, height)) / PageSize);
    }

    private static (Page, int X, int Y) Reserve(int width, int height)
    {
        foreach (var page in _pages)
        {
            if (page.Reserve(width, height) is var (x, y))
                return (page, x, y);
        }

        if (_spare.Count == 0 && _leaving.Count > 0)
            DropLeaving();
        var fresh = _spare.Count > 0 ? _spare[^1] : new Page();
        _spare.Remove(fresh);
        fresh.Shelves.Clear();
        _pages.Add(fresh);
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
