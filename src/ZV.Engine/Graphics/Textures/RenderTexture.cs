namespace ZV.Engine;

/// <summary>A texture that cameras and image effects draw into.</summary>
public sealed class RenderTexture : Texture
{
    private const int FramesKeptIdle = 120;

    private static readonly List<(RenderTexture Texture, int ReturnedIn)> _idle = [];
    private static int _frame;

    public RenderTexture(int width, int height, bool depth = false, RenderFormat format = RenderFormat.Rgba8)
        : base(width, height)
    {
        HasDepth = depth;
        Format = format;
        Premultiplied = true;
    }

    public bool HasDepth { get; }
    public RenderFormat Format { get; }

    /// <summary>Takes a target from the pool. Its content is undefined.</summary>
    public static RenderTexture GetTemporary(
        int width,
        int height,
        bool depth = false,
        RenderFormat format = RenderFormat.Rgba8
    )
    {
        var wanted = (Math.Max(width, 1), Math.Max(height, 1), depth, format);
        for (var i = _idle.Count - 1; i >= 0; i--)
        {
            var texture = _idle[i].Texture;
            if ((texture.Width, texture.Height, texture.HasDepth, texture.Format) != wanted)
                continue;

            _idle.RemoveAt(i);
            texture.Filter = TextureFilter.Bilinear;
            texture.Wrap = TextureWrap.Clamp;
            return texture;
        }
        return new RenderTexture(width, height, depth, format);
    }

    public static void ReleaseTemporary(RenderTexture? texture)
    {
        if (texture is not null)
            _idle.Add((texture, _frame));
    }

    /// <summary>
    /// Frees the pooled targets that nobody has asked for lately, such as those of an earlier window size.
    /// </summary>
    internal static void TrimPool()
    {
        _frame++;
        while (_idle.Count > 0 && _frame - _idle[0].ReturnedIn > FramesKeptIdle)
        {
            _idle[0].Texture.Release();
            _idle.RemoveAt(0);
        }
    }
}
