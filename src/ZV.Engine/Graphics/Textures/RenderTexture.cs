namespace ZV.Engine;

/// <summary>A texture that cameras and image effects draw into.</summary>
public sealed class RenderTexture : Texture
{
    private const int FramesKeptIdle = 120;

    private static readonly List<(RenderTexture Texture, int ReturnedIn)> s_idle = [];
    private static int s_frame;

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
        for (var i = s_idle.Count - 1; i >= 0; i--)
        {
            var texture = s_idle[i].Texture;
            if ((texture.Width, texture.Height, texture.HasDepth, texture.Format) != wanted)
                continue;
            s_idle.RemoveAt(i);
            texture.Filter = TextureFilter.Bilinear;
            texture.Wrap = TextureWrap.Clamp;
            return texture;
        }
        return new RenderTexture(width, height, depth, format);
    }

    public static void ReleaseTemporary(RenderTexture? texture)
    {
        if (texture is not null)
            s_idle.Add((texture, s_frame));
    }

    /// <summary>Frees the pooled targets that nobody has asked for lately, such as those of an earlier window size.</summary>
    internal static void TrimPool()
    {
        s_frame++;
        while (s_idle.Count > 0 && s_frame - s_idle[0].ReturnedIn > FramesKeptIdle)
        {
            s_idle[0].Texture.Release();
            s_idle.RemoveAt(0);
        }
    }
}
