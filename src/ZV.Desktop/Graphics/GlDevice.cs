using System.Collections.Concurrent;
using System.Numerics;
using Silk.NET.OpenGL;
using ZV.Engine;
using Shader = ZV.Engine.Shader;
using Texture = ZV.Engine.Texture;

namespace ZV.Desktop;

/// <summary>
/// Draws with OpenGL 3.3. The screen is a target of its own, which <see cref="Present"/> copies to the window.
/// </summary>
internal sealed unsafe partial class GlDevice : IGraphicsDevice
{
    private const int FineSamples = 4;
    private const string Software = "Software";

    private static readonly string[] _softwareNames = ["llvmpipe", "softpipe", "swiftshader", "software"];
    private static readonly PropertyId _depthTextureId = "_CameraDepthTexture";
    private static readonly PropertyId _motionTextureId = "_CameraMotionVectorsTexture";

    private readonly Dictionary<ProgramKey, GlProgram> _programs = [];
    private readonly GlQuadStream _quadStream;
    private readonly uint _emptyVertexArray;
    private readonly int _samples;
    private GlProgram? _currentProgram;
    private RenderTexture? _screen;
    private GlTexture? _cameraDepth;
    private GlMotionMap? _cameraMotion;

    /// <param name="fine">Smooths edges and shadows. By default only a graphics card does.</param>
    public GlDevice(GL gl, bool? fine = null)
    {
        Gl = gl;
        Vendor = gl.GetStringS(StringName.Vendor);
        Name = gl.GetStringS(StringName.Renderer);
        Version = $"OpenGL {gl.GetStringS(StringName.Version)}";
        IsFine = fine ?? !_softwareNames.Any(name => Name.Contains(name, StringComparison.OrdinalIgnoreCase));

        // One name for all software rasterisers, by which the graphics presets can know them.
        if (!IsFine)
            (Vendor, Name) = (Software, Software);
        _samples = IsFine ? Math.Min(FineSamples, gl.GetInteger(GLEnum.MaxSamples)) : 1;
        _quadStream = new GlQuadStream(gl);
        _emptyVertexArray = gl.GenVertexArray();
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Disable(EnableCap.Dither);
    }

    public GL Gl { get; }
    public string Vendor { get; }
    public string Name { get; }
    public string Version { get; }
    public bool IsFine { get; }
    public int MaxShadowMapSize => IsFine ? 4096 : 1024;
    public RenderTexture Backbuffer => ScreenTexture();

    /// <summary>Resources that wait to be deleted.</summary>
    public ConcurrentQueue<GlResource> Dropped { get; } = new();

    public void Blit(Texture? source, RenderTexture? destination, Material? material, int pass, Rect? area)
    {
        var target = TargetOf(destination);
        var program = Use(new ProgramKey(material?.Shader.Program ?? ShaderProgram.Copy, Pass: pass));
        source ??= StockTextures.White;
        program.Set(Uniform.Texel, new Vector2(1f / source.Width, 1f / source.Height));
        SetProperties(program, material, null, source);
        target.BindForDrawing();
        if (area is { } part)
            Gl.Viewport((int)part.X, (int)part.Y, (uint)part.Width, (uint)part.Height);
        Fill(blend: false);
    }

    public void ReadPixels(RenderTexture? source, PixelTexture destination)
    {
        source ??= ScreenTexture();
        TargetOf(source).BindForReading();
        Gl.PixelStore(PixelStoreParameter.PackRowLength, destination.Width);
        var width = (uint)Math.Min(source.Width, destination.Width);
        var height = (uint)Math.Min(source.Height, destination.Height);
        Gl.ReadPixels(0, 0, width, height, PixelFormat.Rgba, PixelType.UnsignedByte, destination.Bytes);
    }

    /// <summary>Copies the screen to the window's back buffer, between black bars of that height.</summary>
    public void Present(int width, int height, int bar)
    {
        var picture = ScreenTexture();
        if (Screen.Brightness < 1)
            Dim(picture, Screen.Brightness);
        TargetOf(picture).BindForReading();
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        if (bar > 0)
        {
            Gl.ClearColor(0, 0, 0, 1);
            Gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        var sameSize = (picture.Width, picture.Height) == (width, height);
        var filter = sameSize ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear;
        Gl.BlitFramebuffer(
            0,
            0,
            picture.Width,
            picture.Height,
            0,
            bar,
            width,
            bar + height,
            ClearBufferMask.ColorBufferBit,
            filter
        );
    }

    private static Vector4 ValueOf(PropertyId id, Material? material, PropertyBlock? overrides) =>
        overrides is not null && overrides.TryGetVector(id, out var value) ? value : material?.GetVector(id) ?? default;

    private void Dim(RenderTexture picture, float brightness)
    {
        SetProperties(Use(new ProgramKey(ShaderProgram.Copy)), null, null, null);
        TargetOf(picture).BindForDrawing();
        Gl.BlendColor(brightness, brightness, brightness, 1);
        Gl.BlendFunc(BlendingFactor.Zero, BlendingFactor.ConstantColor);
        Fill(blend: true);
        Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>Runs a full-screen program over the bound target.</summary>
    private void Fill(bool blend)
    {
        SetState(blend, depthTest: false, depthWrite: false, cull: null);
        Gl.BindVertexArray(_emptyVertexArray);
        Gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    private RenderTexture ScreenTexture()
    {
        if (_screen is not null && (_screen.Width, _screen.Height) == (Screen.Width, Screen.Height))
            return _screen;

        _screen?.Release();
        _screen = new RenderTexture(Screen.Width, Screen.Height, depth: true);
        return _screen;
    }

    private void DeleteDropped()
    {
        while (Dropped.TryDequeue(out var resource))
            resource.Delete();
    }

    private T? CopyOf<T>(GraphicsResource resource)
        where T : GlResource => resource.DeviceCopy is T copy && copy.Device == this ? copy : null;

    private GlTarget TargetOf(RenderTexture? texture)
    {
        texture ??= ScreenTexture();
        var target = CopyOf<GlTarget>(texture) ?? new GlTarget(this, texture, _samples);
        texture.DeviceCopy = target;
        return target;
    }

    private void BindTexture(int unit, Texture? texture)
    {
        Gl.ActiveTexture(TextureUnit.Texture0 + unit);
        texture ??= StockTextures.White;
        var copy = texture is RenderTexture target ? TargetOf(target) : CopyOf<GlTexture>(texture);
        if (copy is null)
        {
            texture.DeviceCopy = copy = new GlTexture(this, texture.Width, texture.Height, InternalFormat.Rgba8);
            ((PixelTexture)texture).Apply();
        }
        copy.Bind(texture);
    }

    private GlProgram Use(ProgramKey key)
    {
        if (!_programs.TryGetValue(key, out var program))
            _programs[key] = program = new GlProgram(Gl, key);
        if (program != _currentProgram)
            Gl.UseProgram(program.Id);
        _currentProgram = program;
        return program;
    }

    private void SetProperties(GlProgram program, Material? material, PropertyBlock? overrides, Texture? mainTexture)
    {
        foreach (var (id, type, slot) in program.Properties)
        {
            switch (type)
            {
                case UniformType.Sampler2D when id == _depthTextureId || id == _motionTextureId:
                    var kept = id == _depthTextureId ? _cameraDepth : _cameraMotion;
                    Gl.ActiveTexture(TextureUnit.Texture0 + slot);
                    Gl.BindTexture(TextureTarget.Texture2D, kept?.Id ?? 0);
                    break;
                case UniformType.Sampler2D when id == PropertyId.MainTexture:
                    BindTexture(slot, mainTexture);
                    break;
                case UniformType.Sampler2D:
                    BindTexture(slot, overrides?.GetTexture(id) ?? material?.GetTexture(id));
                    break;
                case UniformType.FloatMat4:
                    var matrix = Shader.GetGlobalMatrix(id);
                    Gl.UniformMatrix4(slot, 1, false, (float*)&matrix);
                    break;
                case UniformType.Float:
                    Gl.Uniform1(slot, ValueOf(id, material, overrides).X);
                    break;
                default:
                    Gl.Uniform4(slot, ValueOf(id, material, overrides));
                    break;
            }
        }
    }

    private void SetState(bool blend, bool depthTest, bool depthWrite, TriangleFace? cull)
    {
        Switch(EnableCap.Blend, blend);
        Switch(EnableCap.DepthTest, depthTest);
        Switch(EnableCap.CullFace, cull is not null);
        Gl.DepthMask(depthWrite);
        if (cull is { } face)
            Gl.CullFace(face);
    }

    private void Switch(EnableCap capability, bool on)
    {
        if (on)
            Gl.Enable(capability);
        else
            Gl.Disable(capability);
    }
}
