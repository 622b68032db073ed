using Silk.NET.OpenGL;
using ZV.Engine;
using Texture = ZV.Engine.Texture;

namespace ZV.Desktop;

/// <summary>A texture on the device.</summary>
internal unsafe class GlTexture : GlResource
{
    private (TextureFilter Filter, TextureWrap Wrap, bool Mipmaps)? _sampling;

    public GlTexture(GlDevice device, int width, int height, InternalFormat format)
        : base(device)
    {
        Id = Gl.GenTexture();
        Gl.BindTexture(TextureTarget.Texture2D, Id);
        var (layout, type) =
            format == InternalFormat.DepthComponent24
                ? (PixelFormat.DepthComponent, PixelType.UnsignedInt)
                : (PixelFormat.Rgba, PixelType.UnsignedByte);
        Gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, layout, type, null);
        SetSampling(TextureFilter.Point, TextureWrap.Clamp, mipmaps: false);
    }

    public uint Id { get; }

    /// <summary>Binds to the active unit, bringing the device's copy up to date.</summary>
    public virtual void Bind(Texture texture)
    {
        Gl.BindTexture(TextureTarget.Texture2D, Id);
        if (texture is PixelTexture pixels)
            Upload(pixels);
        SetSampling(texture.Filter, texture.Wrap, texture is PixelTexture { Mipmaps: true });
    }

    /// <summary>Applies to the bound texture, which must be this one.</summary>
    public void SetSampling(TextureFilter filter, TextureWrap wrap, bool mipmaps)
    {
        if (_sampling == (filter, wrap, mipmaps))
            return;

        _sampling = (filter, wrap, mipmaps);
        var near = filter == TextureFilter.Point ? GLEnum.Nearest : GLEnum.Linear;
        var edge = wrap == TextureWrap.Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge;
        SetParameter(GLEnum.TextureMagFilter, near);
        SetParameter(GLEnum.TextureMinFilter, mipmaps ? GLEnum.LinearMipmapNearest : near);
        SetParameter(GLEnum.TextureWrapS, edge);
        SetParameter(GLEnum.TextureWrapT, edge);
        if (mipmaps)
            Gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    public void SetParameter(GLEnum name, GLEnum value) => Gl.TexParameter(GLEnum.Texture2D, name, (int)value);

    public override void Delete() => Gl.DeleteTexture(Id);

    private void Upload(PixelTexture texture)
    {
        var (start, end) = texture.TakeChangedRows();
        if (start >= end)
            return;

        fixed (Color32* rows = texture.Pixels[(start * texture.Width)..])
            Gl.TexSubImage2D(
                TextureTarget.Texture2D,
                0,
                0,
                start,
                (uint)texture.Width,
                (uint)(end - start),
                PixelFormat.Rgba,
                PixelType.UnsignedByte,
                rows
            );
        if (texture.Mipmaps)
            Gl.GenerateMipmap(TextureTarget.Texture2D);
    }
}
