using Silk.NET.OpenGL;
using ZV.Engine;

namespace ZV.Desktop;

/// <summary>The scene's depth as the sun sees it.</summary>
internal sealed class GlShadowMap : GlTexture
{
    private readonly uint _framebuffer;

    public GlShadowMap(GlDevice device, int size)
        : base(device, size, size, InternalFormat.DepthComponent24)
    {
        Size = size;
        SetSampling(TextureFilter.Bilinear, TextureWrap.Clamp, mipmaps: false);
        SetParameter(GLEnum.TextureCompareMode, GLEnum.CompareRefToTexture);
        _framebuffer = Gl.GenFramebuffer();
        BindForDrawing();
        Gl.FramebufferTexture2D(GLEnum.Framebuffer, GLEnum.DepthAttachment, GLEnum.Texture2D, Id, 0);
        Gl.DrawBuffer(DrawBufferMode.None);
        Gl.ReadBuffer(ReadBufferMode.None);
    }

    public int Size { get; }

    public void BindForDrawing()
    {
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer);
        Gl.Viewport(0, 0, (uint)Size, (uint)Size);
    }

    public override void Delete()
    {
        base.Delete();
        Gl.DeleteFramebuffer(_framebuffer);
    }
}
