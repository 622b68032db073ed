/*
 * Builds cameras, water and weather from markup and checks the passes, meshes or states that
 * result. For the post-processing chain, NewStack makes the camera, SetGraphicsOption and
 * ChangeIngameState apply the options, and PassesOf draws one frame into a Recorder that notes
 * each Blit as text. The blur test drives its component directly through a context, and the fog
 * test examines bare meshes without a scene.
 */
namespace ZV.Tests;

/// <summary>The post-processing chain, water, fog volumes and snow.</summary>
public sealed class PictureTests : ClientTest
{
    /// <summary>
    /// Read "Bloom 0 640" as pass 0 of the Bloom shader into a target 640 wide, half the 1280
    /// source. The last entry of each row writes to the screen, so its width is 0. With depth of
    /// field, bloom first goes to a 1280 target and DepthOfField makes the screen write. Without
    /// HDR a single pass remains, even with depth of field requested.
    /// </summary>
    [Theory]
    [InlineData(true, false, true, "Bloom 0 640|Bloom 3 320|Bloom 2 320|Bloom 1 320|Bloom 2 320|Bloom 14 0")]
    [InlineData(
        true,
        true,
        true,
        "Bloom 0 640|Bloom 3 320|Bloom 2 320|Bloom 1 320|Bloom 2 320|Bloom 10 1280|Copy 0 1280|DepthOfField 1 1280|DepthOfField 2 640|DepthOfField 3 640|DepthOfField 5 0"
    )]
    [InlineData(false, true, true, "Bloom 15 0")]
    [InlineData(false, false, false, "Copy 0 0")]
    public void TheLastPassGradesAndWithoutHdrNothingGlows(bool hdr, bool depthOfField, bool grading, string passes)
    {
        var stack = NewStack(hdr);
        stack.SetGraphicsOption(true, false, depthOfField, grading, true, false);
        stack.ChangeIngameState();
        Host.Step(1);
        Assert.Equal(passes, PassesOf(stack));
    }

    [Fact]
    public void MotionBlurSmearsInTilesBetweenBloomAndDepthOfField()
    {
        var stack = NewStack(hdr: true);
        stack.SetGraphicsOption(true, true, false, false, false, false);
        stack.ChangeIngameState();
        Host.Step(1);
        // The bars at both ends make the match cover whole entries from the middle of the frame.
        // Widths halve from 1280 to 160, drop to 32 for the tiles and return to 1280. DepthOfField
        // passes follow although the third option is false here.
        Assert.Contains(
            "|Bloom 10 1280|Reconstruction 0 1280|Reconstruction 1 640|Reconstruction 2 320|Reconstruction 2 160"
                + "|Reconstruction 3 32|Reconstruction 4 32|Reconstruction 5 1280|Copy 0 1280|DepthOfField 1 1280|",
            PassesOf(stack)
        );
    }

    [Fact]
    public void ABlurThatEndsWhileItFadesInFadesOutForAsLong()
    {
        var stack = NewStack(hdr: true);
        var (context, blur) = (new ZvPostFxContext(), new ZvBlurComponent());
        // The context needs its data and camera before blur is enabled on it, and the component
        // needs the context before its availability can be checked.
        context.Reset(stack.m_data!, stack.GetComponent<Camera>()!);
        context.m_data._blur.enabled = true;
        blur.SetContext(context);
        Assert.True(blur.CheckAvailablity());
        blur.UpdateContext();

        blur.StartBlur();
        Draw(0.4f);
        blur.EndBlur();
        Draw(0.3f);
        // The blur ran for 0.4 seconds before it was ended. After 0.3 seconds of fading out it is
        // still going, and after 0.5 it must be off, which brackets a fade-out of equal length.
        Assert.Equal(ZvBlurComponent.eBlurState.ToNone, blur.m_blurState);
        Draw(0.2f);
        Assert.False(blur.m_activeBlur);

        void Draw(float seconds)
        {
            // The blur is drawn once per host step until the time is up, because its state is
            // followed through rendered frames.
            for (var end = Time.Now + seconds; Time.Now < end; Host.Step())
                blur.OnRenderImage(new RenderTexture(64, 36), null);
        }
    }

    [Fact]
    public void NeutralWhiteBalanceChangesNothing() =>
        Assert.True(ZvColorGradingComponent.CalculateColorBalance(0, 0).IsNear(Vector3.One, 0.01f));

    [Fact]
    public void WaterEndsOnItsEdgesAndLeavesOutWhatIsUnderTheBank()
    {
        var water = Markup
            .Parse(
                "<Node><ZvWater name='pond' scale='5 1 3' m_foamMask='Terrain' m_userFilter='false'/><BoxCollider name='bank' layer='Terrain' pos='-2 0 0' size='4 2 9'/></Node>"
            )
            .Instantiate()
            .GetComponentInChildren<ZvWater>()!;
        water.CreateMesh(optimize: true);
        var mesh = water.GetComponent<MeshRenderer>()!.Mesh!;

        // Four by three vertices make six cells, or twelve triangles. The bank spans x from -4 to
        // 0 and so covers the column of cells at the water's left edge; its two cells are left
        // out, leaving eight triangles. The last vertex is at 0.5 in local space, which the scale
        // of 5 puts at 2.5, exactly the edge.
        Assert.Equal(
            (4, 3, new Vector3(0.5f, 0, 0.5f), 8),
            (water.m_xVertexCnt, water.m_zVertexCnt, mesh.Positions[^1], mesh.Indices.Length / 3)
        );
        Assert.True(mesh.Colors[0].R > 127 && mesh.Colors[^1].R == 0);
    }

    [Fact]
    public void FogVolumesFaceOutwards()
    {
        foreach (var mesh in new[] { Cube.GetMesh(Vector3.One), Cylinder.GetMesh(Vector3.One) })
        {
            // Each three indices form a triangle. The cross product of two sides is its normal,
            // and a positive dot product with a corner means that it points away from the origin.
            // This holds as a test because the shapes surround the origin.
            Assert.All(
                mesh.Indices.Select(index => mesh.Positions[index]).Chunk(3),
                corners =>
                    Assert.True(
                        Vector3.Dot(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]), corners[0]) > 0,
                        mesh.Name
                    )
            );
        }
    }

    [Fact]
    public void SnowFollowsItsCenterAndAGentleStopLetsTheFlakesLand()
    {
        var weather = Markup
            .Parse(
                "<WeatherManager m_centerTransform='hero'><Node name='hero' pos='4 0 0'/><WeatherSnow name='m_snow'><Include name='m_snowParticle' src='FX/Prefabs/SnowFall'/></WeatherSnow></WeatherManager>"
            )
            .Instantiate()
            .GetComponent<WeatherManager>()!;
        var snow = weather.m_snow!;
        weather.SetEnableManager(true);
        weather.StartSnow();
        Host.Run(1);
        // The hero stands at (4, 0, 0), so the emitter is kept 25 above and 7 behind along z.
        Assert.Equal(new Vector3(4, 25, -7), snow.m_snowParticle!.Transform.Position);

        // Without force the snow is still fading one second later and reaches Disable within
        // seven.
        weather.StopSnow(force: false);
        Host.Run(1);
        Assert.Equal(WeatherSnow.eState.FadeOut, snow.m_state);
        Host.Run(6);
        Assert.Equal(WeatherSnow.eState.Disable, snow.m_state);
    }

    private static ZvPostFx NewStack(bool hdr)
    {
        // The flag is static and outlives a test, so it is set on each call, before the camera is
        // created.
        Main.s_hdrSupportPixelCheckPass = hdr;
        return Markup
            .Parse("<Camera with='ZvPostFx ZvPostFxData' m_data='.'/>")
            .Instantiate()
            .GetComponent<ZvPostFx>()!;
    }

    /// <summary>Each pass of a frame as its shader, number and width; the screen's is 0.</summary>
    private static string PassesOf(ZvPostFx stack)
    {
        // The recorder stands in for the device during this one frame only. The null destination
        // is the screen, which the recorder writes as width 0.
        var (device, recorder) = (Graphics.Device, new Recorder());
        Graphics.Device = recorder;
        stack.OnRenderImage(new RenderTexture(1280, 720), null);
        Graphics.Device = device;
        return string.Join('|', recorder.Passes);
    }

    private sealed class Recorder : IGraphicsDevice
    {
        public List<string> Passes { get; } = [];
        public string Vendor => "";
        public string Name => "";
        public string Version => "";
        public int MaxShadowMapSize => 0;
        public bool IsFine => true;
        public RenderTexture? Backbuffer => null;

        public void Draw(CameraView view) { }

        public void ReadPixels(RenderTexture? source, PixelTexture destination) { }

        /// <summary>
        /// Cuts the nine characters of "Hidden/Zv" off the shader name, so "Hidden/ZvBloom" becomes
        /// "Bloom"; a shorter name would throw. A Blit without a material is written as Copy.
        /// </summary>
        public void Blit(Texture? source, RenderTexture? destination, Material? material, int pass, Rect? area) =>
            Passes.Add($"{material?.Name["Hidden/Zv".Length..] ?? "Copy"} {pass} {destination?.Width ?? 0}");
    }
}
