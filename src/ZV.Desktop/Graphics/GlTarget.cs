using Silk.NET.OpenGL;
using ZV.Engine;
using Texture = ZV.Engine.Texture;

namespace ZV.Desktop;

/// <summary>
/// A render texture on the device. With anti-aliasing it is drawn into samples that are merged when it is read.
/// </summary>
internal sealed class GlTarget : GlTexture
{
    private const FramebufferTarget Framebuffer = FramebufferTarget.Framebuffer;

    private readonly uint _framebuffer;
    private readonly uint _sampleFramebuffer;
    private readonly List<uint> _sampleBuffers = [];
    private bool _unmerged;

    public GlTarget(GlDevice device, RenderTexture texture, int samples)
        : base(device, texture.Width, texture.Height, FormatOf(texture))
    {
        Size = (texture.Width, texture.Height);
        var current = (uint)Gl.GetInteger(GetPName.DrawFramebufferBinding);
        _framebuffer = NewFramebuffer();
        Gl.FramebufferTexture2D(Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Id, 0);
        if (texture.HasDepth)
        {
            Depth = new GlTexture(device, Size.Width, Size.Height, InternalFormat.DepthComponent24);
            Gl.FramebufferTexture2D(
                Framebuffer,
                FramebufferAttachment.DepthAttachment,
                TextureTarget.Texture2D,
                Depth.Id,
                0
            );
        }
        Gl.ClearColor(0, 0, 0, 0);
        Gl.Clear(ClearBufferMask.ColorBufferBit);

        if (texture.HasDepth && samples > 1)
        {
            _sampleFramebuffer = NewFramebuffer();
            AttachSamples(FramebufferAttachment.ColorAttachment0, FormatOf(texture), samples);
            AttachSamples(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, samples);
        }
        Gl.BindFramebuffer(Framebuffer, current);
    }

    public (int Width, int Height) Size { get; }
    public GlTexture? Depth { get; }

    public void BindForDrawing()
    {
        _unmerged = _sampleFramebuffer != 0;
        Gl.BindFramebuffer(Framebuffer, _unmerged ? _sampleFramebuffer : _framebuffer);
        Gl.Viewport(0, 0, (uint)Size.Width, (uint)Size.Height);
    }

    public void BindForReading()
    {
        MergeColor();
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _framebuffer);
    }

    public override void Bind(Texture texture)
    {
        MergeColor();
        base.Bind(texture);
    }

    public void MergeDepth()
    {
        if (_sampleFramebuffer != 0)
            Merge(ClearBufferMask.DepthBufferBit);
    }

    public override void Delete()
    {
        base.Delete();
        Depth?.Dispose();
        Gl.DeleteFramebuffer(_framebuffer);
        Gl.DeleteFramebuffer(_sampleFramebuffer);
        _sampleBuffers.ForEach(Gl.DeleteRenderbuffer);
    }

    private static InternalFormat FormatOf(RenderTexture texture) =>
        texture.Format switch
        {
            RenderFormat.RgbaHalf => InternalFormat.Rgba16f,
            RenderFormat.RgHalf => InternalFormat.RG16f,
            RenderFormat.Rgb10A2 => InternalFormat.Rgb10A2,
            _ => InternalFormat.Rgba8,
        };

    private uint NewFramebuffer()
    {
        var id = Gl.GenFramebuffer();
        Gl.BindFramebuffer(Framebuffer, id);
        return id;
    }

    private void AttachSamples(FramebufferAttachment attachment, InternalFormat format, int samples)
    {
        const RenderbufferTarget Target = RenderbufferTarget.Renderbuffer;
        var buffer = Gl.GenRenderbuffer();
        _sampleBuffers.Add(buffer);
        Gl.BindRenderbuffer(Target, buffer);
        Gl.RenderbufferStorageMultisample(Target, (uint)samples, format, (uint)Size.Width, (uint)Size.Height);
        Gl.FramebufferRenderbuffer(Framebuffer, attachment, Target, buffer);
    }

    private void MergeColor()
    {
        if (_unmerged)
            Merge(ClearBufferMask.ColorBufferBit);
        _unmerged = false;
    }

    private void Merge(ClearBufferMask buffers)
    {
        var current = (uint)Gl.GetInteger(GetPName.DrawFramebufferBinding);
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _sampleFramebuffer);
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _framebuffer);
        Gl.BlitFramebuffer(
            0,
            0,
            Size.Width,
            Size.Height,
            0,
            0,
            Size.Width,
            Size.Height,
            buffers,
            BlitFramebufferFilter.Nearest
        );
        Gl.BindFramebuffer(Framebuffer, current);
    }
}
