using System.Numerics;
using Silk.NET.OpenGL;
using ZV.Engine;

namespace ZV.Desktop;

// Drawing what one camera sees.
internal sealed partial class GlDevice
{
    private const int ProjectorPlanes = 6;
    private const float MinClipSoftness = 0.01f;

    private static readonly PropertyId _transparencyId = "_Transparency";

    private static readonly (ShaderFeatures Feature, ShaderOptions Option)[] _featureOptions =
    [
        (ShaderFeatures.Lit, ShaderOptions.Lit),
        (ShaderFeatures.Rim, ShaderOptions.Rim),
        (ShaderFeatures.Dissolve, ShaderOptions.Dissolve),
        (ShaderFeatures.Waves, ShaderOptions.Waves),
        (ShaderFeatures.Additive, ShaderOptions.Additive),
        (ShaderFeatures.TwoTextures, ShaderOptions.TwoTextures),
        (ShaderFeatures.Masked, ShaderOptions.Masked),
        (ShaderFeatures.Fades, ShaderOptions.Fades),
    ];

    private GlShadowMap? _shadowMap;
    private Matrix4x4 _viewProjection;
    private int _passNumber;

    public void Draw(CameraView view)
    {
        DeleteDropped();
        if (view.Shadows.Light is not null)
            DrawShadows(view);

        var target = TargetOf(view.Target);
        target.BindForDrawing();
        BeginPass(view.ViewProjection);
        Clear(view);
        foreach (var item in view.Items)
        {
            if (item.Quads is QuadBatch batch)
                DrawBatch(view, batch);
            else
                DrawSurface(view, item, item.Material!);
        }

        if (!view.KeepsDepth)
            return;

        target.MergeDepth();
        _cameraDepth = target.Depth;
        if (view.KeepsMotion)
            DrawMotion(view, target);
    }

    private static TriangleFace? CulledFace(Material material, TriangleFace face) =>
        material.Shader.Has(ShaderFeatures.TwoSided) ? null : face;

    private static void SetLights(GlProgram program, DrawItem item)
    {
        program.Set(Uniform.SunDirection, item.Sun.Direction);
        program.Set(Uniform.SunColor, item.Sun.Color);
        var count = item.Lights.Count;
        if (count == 0)
            return;

        Span<Vector4> places = stackalloc Vector4[count];
        Span<Vector4> colors = stackalloc Vector4[count];
        for (var i = 0; i < count; i++)
            (places[i], colors[i]) = (item.Lights[i].Place, new Vector4(item.Lights[i].Color, 0));
        program.Set(Uniform.LightCount, count);
        program.Set(Uniform.LightPlaces, places);
        program.Set(Uniform.LightColors, colors);
    }

    private void BeginPass(Matrix4x4 matrix)
    {
        _viewProjection = matrix;
        _passNumber++;
    }

    private void Clear(CameraView view)
    {
        var (x, y, width, height) = view.Viewport;
        Gl.Viewport(x, y, (uint)width, (uint)height);
        if (view.ClearMode == ClearMode.Nothing)
            return;

        var (color, alpha) = (view.Background, view.Background.A);
        var colorBit = view.ClearMode == ClearMode.Color ? ClearBufferMask.ColorBufferBit : 0;
        Gl.Scissor(x, y, (uint)width, (uint)height);
        Gl.Enable(EnableCap.ScissorTest);
        Gl.DepthMask(true);
        Gl.ClearColor(color.R * alpha, color.G * alpha, color.B * alpha, alpha);
        Gl.Clear(colorBit | ClearBufferMask.DepthBufferBit);
        Gl.Disable(EnableCap.ScissorTest);
    }

    private void DrawShadows(CameraView view)
    {
        Gl.ActiveTexture(TextureUnit.Texture0 + GlProgram.ShadowUnit);
        if (_shadowMap?.Size != view.Shadows.Size)
        {
            _shadowMap?.Dispose();
            _shadowMap = new GlShadowMap(this, view.Shadows.Size);
        }
        Gl.BindTexture(TextureTarget.Texture2D, _shadowMap.Id);
        Gl.ActiveTexture(TextureUnit.Texture0);
        _shadowMap.BindForDrawing();
        Gl.DepthMask(true);
        Gl.Clear(ClearBufferMask.DepthBufferBit);
        BeginPass(view.Shadows.ViewProjection);

        foreach (var item in view.Shadows.Casters)
        {
            var material = item.Material!;
            var program = UseForShape(view, item, ShaderOptions.DepthOnly);

            // Only the far side of a thing casts: lit faces cannot shade themselves, and flat ground costs nothing.
            SetState(blend: false, depthTest: true, depthWrite: true, CulledFace(material, TriangleFace.Front));

            // A two-sided face is its own far side, so it is pushed away from the sun.
            Switch(EnableCap.PolygonOffsetFill, material.Shader.Has(ShaderFeatures.TwoSided));
            Gl.PolygonOffset(3, 64);
            DrawGeometry(program, item);
        }
        Gl.Disable(EnableCap.PolygonOffsetFill);
    }

    private void DrawMotion(CameraView view, GlTarget target)
    {
        if (_cameraMotion is null || _cameraMotion.Size != target.Size)
        {
            _cameraMotion?.Dispose();
            _cameraMotion = new GlMotionMap(this, target.Size.Width, target.Size.Height);
        }
        _cameraMotion.BindForDrawing(null);
        var still = Use(new ProgramKey(ShaderProgram.CameraMotion));
        SetProperties(still, null, null, null);
        still.Set(Uniform.ToLastView, view.ToLastView);
        Fill(blend: false);

        _cameraMotion.BindForDrawing(target.Depth);
        BeginPass(view.ViewProjection);
        Gl.Enable(EnableCap.PolygonOffsetFill);
        Gl.PolygonOffset(-2, -8);
        foreach (var item in view.Moved)
        {
            var program = UseForShape(view, item, ShaderOptions.Motion);
            program.Set(Uniform.ToLastView, view.ToLastView);
            if (item.Influences > 0)
                program.Set(Uniform.LastBones, item.LastBones);
            else
                program.Set(Uniform.LastModel, item.LastModel);
            SetState(blend: false, depthTest: true, depthWrite: false, CulledFace(item.Material!, TriangleFace.Back));
            DrawGeometry(program, item);
        }
        Gl.Disable(EnableCap.PolygonOffsetFill);
    }

    /// <summary>Takes the program for what an item covers, without its look.</summary>
    private GlProgram UseForShape(CameraView view, DrawItem item, ShaderOptions purpose)
    {
        var cutouts = OptionsOf(item, item.Material!) & (ShaderOptions.Stipple | ShaderOptions.Dissolve);
        var program = Use(view, new(ShaderProgram.Surface, cutouts | purpose, item.Influences));
        SetProperties(program, item.Material!, item.Overrides, null);
        return program;
    }

    private void DrawSurface(CameraView view, DrawItem item, Material material)
    {
        var shader = material.Shader;
        var texture = item.Overrides?.GetTexture(PropertyId.MainTexture) ?? material.MainTexture;
        var options = OptionsOf(item, material) | (texture is null ? 0 : ShaderOptions.Textured);
        var program = Use(view, new ProgramKey(shader.Program, options, item.Influences));
        SetProperties(program, material, item.Overrides, texture);
        program.Set(Uniform.Tint, ValueOf(shader.Tint, material, item.Overrides) * item.Tint);
        SetLights(program, item);

        var transparent = shader.Has(ShaderFeatures.Transparent);
        var writesDepth = !transparent && shader.Program != ShaderProgram.Sky;
        SetState(transparent, depthTest: true, writesDepth, CulledFace(material, TriangleFace.Back));
        if (shader.Program != ShaderProgram.Projector)
        {
            DrawGeometry(program, item);
            return;
        }

        program.Set(Uniform.Projector, item.WorldToProjector);
        SwitchProjection(true);
        DrawGeometry(program, item);
        SwitchProjection(false);
    }

    private void SwitchProjection(bool on)
    {
        for (var plane = 0; plane < ProjectorPlanes; plane++)
            Switch(EnableCap.ClipDistance0 + plane, on);
        Switch(EnableCap.PolygonOffsetFill, on);
        Gl.PolygonOffset(-1, -4);
    }

    private void DrawBatch(CameraView view, QuadBatch batch)
    {
        var options = batch.Style switch
        {
            QuadStyle.Additive => ShaderOptions.Additive,
            QuadStyle.Grayscale => ShaderOptions.Grayscale,
            _ => ShaderOptions.None,
        };
        if (batch.Texture is { } texture)
        {
            options |= ShaderOptions.Textured | (texture.Premultiplied ? ShaderOptions.Premultiplied : 0);
            BindTexture(0, texture);
        }

        var program = Use(view, new(ShaderProgram.Quads, options | (batch.Clip is null ? 0 : ShaderOptions.Clipped)));
        program.Set(Uniform.Model, batch.LocalToWorld);
        program.Set(Uniform.Alpha, batch.Alpha);
        if (batch.Clip is { } clip)
        {
            program.Set(Uniform.Clip, new Vector4(clip.Center, clip.Width / 2, clip.Height / 2));
            program.Set(Uniform.ClipEdge, Vector2.One / Vector2.Max(batch.ClipSoftness, new(MinClipSoftness)));
        }
        SetState(blend: true, depthTest: false, depthWrite: false, cull: null);
        _quadStream.Draw(batch);
    }

    private void DrawGeometry(GlProgram program, DrawItem item)
    {
        if (item.Influences > 0)
            program.Set(Uniform.Bones, item.Bones);
        else
            program.Set(Uniform.Model, item.Model);
        Gl.FrontFace(item.Model.GetDeterminant() < 0 ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);

        if (item.Mesh is not { } mesh)
        {
            _quadStream.Draw(item.Quads!);
            return;
        }
        var copy = CopyOf<GlMesh>(mesh) ?? new GlMesh(this);
        mesh.DeviceCopy = copy;
        copy.Draw(mesh, item.Range);
    }

    private ShaderOptions OptionsOf(DrawItem item, Material material)
    {
        var shader = material.Shader;
        var options = shader.Has(ShaderFeatures.Transparent) ? ShaderOptions.None : ShaderOptions.Opaque;
        foreach (var (feature, option) in _featureOptions)
        {
            if (shader.Has(feature))
                options |= option;
        }
        if (shader.Has(ShaderFeatures.Stipple) && ValueOf(_transparencyId, material, item.Overrides).X < 1)
            options |= ShaderOptions.Stipple;
        if (material.IsKeywordEnabled(Material.SimpleShadingKeyword))
            return options & ~ShaderOptions.Rim;

        if (item.Shadowed)
            options |= ShaderOptions.Shadowed | (IsFine ? ShaderOptions.WideShadowFilter : 0);
        return item.Lights.Count > 0 ? options | ShaderOptions.PointLights : options;
    }

    private GlProgram Use(CameraView view, ProgramKey key)
    {
        var program = Use(key);
        if (program.LastPass == _passNumber)
            return program;

        program.LastPass = _passNumber;
        program.Set(Uniform.ViewProjection, _viewProjection);
        program.Set(Uniform.CameraPosition, view.Position);
        program.Set(Uniform.Subject, view.Subject);
        program.Set(Uniform.Time, Time.Now);
        program.Set(Uniform.AmbientSky, view.AmbientSky);
        program.Set(Uniform.AmbientGround, view.AmbientGround);
        program.Set(Uniform.FogPlane, view.FogPlane);
        program.Set(Uniform.FogColor, view.FogColor);
        if (view.Shadows.Light is { } light)
        {
            program.Set(Uniform.ShadowMatrix, view.Shadows.WorldToMap);
            program.Set(Uniform.ShadowOffset, view.Shadows.NormalOffset);
            program.Set(Uniform.Shadow, new Vector2(1f / view.Shadows.Size, light.ShadowStrength));
        }
        return program;
    }
}
