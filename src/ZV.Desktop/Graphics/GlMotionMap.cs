using Silk.NET.OpenGL;

namespace ZV.Desktop;

/// <summary>How far each pixel of a camera's picture has moved since the frame before.</summary>
internal sealed class GlMotionMap : GlTexture
{
    private readonly uint _framebuffer;

    public GlMotionMap(GlDevice device, int width, int height)
        : base(device, width, height, InternalFormat.RG16f)
    {
        Size = (width, height);
        _framebuffer = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer);
        Gl.FramebufferTexture2D(GLEnum.Framebuffer, GLEnum.ColorAttachment0, GLEnum.Texture2D, Id, 0);
    }

    public (int Width, int Height) Size { get; }

    /// <param name="depth">Hides what lies behind it. A program that reads it must draw without.</param>
    public void BindForDrawing(GlTexture? depth)
    {
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer);
        Gl.FramebufferTexture2D(GLEnum.Framebuffer, GLEnum.DepthAttachment, GLEnum.Texture2D, depth?.Id ?? 0, 0);
        Gl.Viewport(0, 0, (uint)Size.Width, (uint)Size.Height);
    }

    public override void Delete()
    {
        base.Delete();
        Gl.DeleteFramebuffer(_framebuffer);
    }
}
