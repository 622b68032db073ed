namespace ZV.Engine;

/// <summary>Draws the cameras with the host's device.</summary>
public static class Graphics
{
    private static readonly PropertyId _depthRange = "_CameraDepthRange";
    private static readonly CameraView _view = new();

    public static IGraphicsDevice Device { get; set; } = new HeadlessGraphicsDevice();

    /// <summary>Every device that the game starts on has all the formats.</summary>
    public static bool Supports(RenderFormat format) => Enum.IsDefined(format);

    /// <summary>
    /// Draws the scene as it stands. A window does so in every frame, a stepped game only when it wants a picture.
    /// </summary>
    public static void DrawFrame()
    {
        using var cameras = Scratch<Camera>.Rent();
        foreach (var camera in Camera.Running)
        {
            var place = cameras.Items.Count;
            while (place > 0 && DrawsBefore(camera, cameras.Items[place - 1]))
                place--;
            cameras.Items.Insert(place, camera);
        }

        if (!CoversScreen(cameras.Items.Find(static camera => camera.TargetTexture is null)))
        {
            _view.Blank();
            Device.Draw(_view);
        }
        foreach (var camera in cameras.Items)
            Guard.Run(Render, camera);
    }

    /// <summary>Draws a frame and returns it.</summary>
    public static PixelTexture Capture()
    {
        DrawFrame();
        var picture = new PixelTexture(Screen.Width, Screen.Height);
        picture.ReadPixels(null);
        foreach (ref var pixel in picture.Pixels)
            pixel.A = byte.MaxValue;
        return picture;
    }

    /// <summary>
    /// Fills the destination (null is the screen) through one pass of a material, which gets the source as its main
    /// texture. Without a material the source is copied.
    /// </summary>
    public static void Blit(Texture? source, RenderTexture? destination, Material? material = null, int pass = 0)
    {
        if (destination is null || source != destination)
        {
            Device.Blit(source, destination, material, pass);
            return;
        }
        var copy = RenderTexture.GetTemporary(destination.Width, destination.Height, format: destination.Format);
        Device.Blit(source, copy, null, 0);
        Device.Blit(copy, destination, material, pass);
        RenderTexture.ReleaseTemporary(copy);
    }

    internal static void Render(Camera camera)
    {
        using var effects = Scratch<IImageEffect>.Rent();
        PreCull(camera, effects.Items);

        // The world may be drawn smaller than the screen, and smoothed; the interface and overlays never are.
        var isWorld = camera is { TargetTexture: null, Orthographic: false } && CoversScreen(camera);
        var height =
            isWorld && Quality.RenderHeight > 0
                ? Math.Min(Quality.RenderHeight, camera.PixelHeight)
                : camera.PixelHeight;
        var smoothed = isWorld && !Device.IsFine;
        if (effects.Items.Count == 0 && height == camera.PixelHeight && !smoothed)
        {
            Draw(camera, camera.TargetTexture, camera.PixelRect);
            return;
        }

        var width = Maths.RoundToInt(height * camera.Aspect);
        var format = camera.AllowHdr && effects.Items.Count > 0 ? RenderFormat.RgbaHalf : RenderFormat.Rgba8;
        var image = RenderTexture.GetTemporary(width, height, depth: true, format);
        if (camera.ClearMode != ClearMode.Color)
            Blit(camera.TargetTexture ?? Device.Backbuffer, image);
        Draw(camera, image, new Rect(0, 0, width, height));
        Shader.Globals.SetVector(_depthRange, new Vector4(camera.NearClip, camera.FarClip, 0, 0));
        Finish(image, effects.Items, camera, smoothed);
    }

    /// <summary>
    /// Gives the image effects their turn in every frame, so that they keep the same state drawn or not.
    /// </summary>
    internal static void EndFrame()
    {
        RenderTexture.TrimPool();
        for (var i = 0; i < Camera.Running.Count; i++)
        {
            using var effects = Scratch<IImageEffect>.Rent();
            PreCull(Camera.Running[i], effects.Items);
        }
    }

    /// <summary>Brings a temporary image through the effects to its destination, and releases it.</summary>
    private static void Finish(RenderTexture image, List<IImageEffect> effects, Camera camera, bool smoothed)
    {
        // Effects fill whatever they draw on.
        var fillsTarget = camera.Viewport is (0, 0, 1, 1);
        var toTemporaries = smoothed || !fillsTarget ? effects.Count : effects.Count - 1;
        for (var i = 0; i < toTemporaries; i++)
        {
            var format = i < effects.Count - 1 ? image.Format : RenderFormat.Rgba8;
            var next = RenderTexture.GetTemporary(image.Width, image.Height, format: format);
            effects[i].OnRenderImage(image, next);
            RenderTexture.ReleaseTemporary(image);
            image = next;
        }

        if (!fillsTarget)
            Device.Blit(image, camera.TargetTexture, null, 0, camera.PixelRect);
        else if (smoothed || effects.Count == 0)
            Blit(image, camera.TargetTexture, smoothed ? StockMaterials.Smooth : null);
        else
            effects[^1].OnRenderImage(image, camera.TargetTexture);
        RenderTexture.ReleaseTemporary(image);
    }

    private static void PreCull(Camera camera, List<IImageEffect> effects)
    {
        foreach (var component in camera.SceneObject.Components)
        {
            if (component is IImageEffect effect && component.IsActiveAndEnabled)
                effects.Add(effect);
        }
        foreach (var effect in effects)
            effect.OnPreCull();
    }

    private static void Draw(Camera camera, RenderTexture? target, Rect viewport)
    {
        _view.Collect(camera, target, viewport);
        Device.Draw(_view);
    }

    // Textures are drawn first, so that the screen shows this frame's content of them.
    private static bool DrawsBefore(Camera a, Camera b) =>
        (a.TargetTexture is null) == (b.TargetTexture is null) ? a.Depth < b.Depth : b.TargetTexture is null;

    private static bool CoversScreen(Camera? camera) =>
        camera is { ClearMode: ClearMode.Color, Viewport: (0, 0, 1, 1) };
}
