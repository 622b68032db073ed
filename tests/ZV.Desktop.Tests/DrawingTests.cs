/*
 * Draws small markup scenes in a 640 by 360 window and compares single pixels with the colours
 * expected there. DrawingCases holds the tests, and its two subclasses run them in a shown and in
 * a hidden window. A test builds a scene, changes it and then samples it; Seen captures a new
 * picture at each call, so it shows the changes made up to then. The two probes are image effects
 * put on the camera, which keep a readable copy of what a shader pass made and hand the picture
 * on.
 */
using System.Numerics;
using ZV.Engine;

namespace ZV.Desktop.Tests;

public sealed class DrawingTests() : DrawingCases(WindowMode.Windowed);

public sealed class FineDrawingTests() : DrawingCases(WindowMode.Hidden);

public abstract class DrawingCases(WindowMode mode) : WindowTest(mode)
{
    private const string Field = """
        <Camera name="camera" pos="0 5 -9" rot="18 0 0"/>
        <Light name="sun" kind="Directional" rot="45 90 0"/>
        <SceneAtmosphere fogColor="#C0E0FF" fogStart="20" fogEnd="60"/>
        <MeshRenderer name="sky" mesh="Stock/Sky" material="Sky"/>
        <MeshRenderer name="ground" mesh="Stock/Cube" pos="0 -0.5 0" scale="400 1 400" material="Lit; _Color = #60A040"/>
        """;

    /// <summary>
    /// From z = -5 the quad covers the middle of the picture and leaves blue at the edges. No blue
    /// at the centre thus means a whole wall, and pure blue means that it is gone.
    /// </summary>
    private const string Wall = """
        <Camera name="camera" pos="0 0 -5" background="#0000FF"/>
        <MeshRenderer name="wall" mesh="Stock/Quad" scale="3" material="Unlit; _Color = #FF0000"/>
        """;

    [Fact]
    public void ALowerBrightnessDimsWhatTheWindowShows()
    {
        Build(Wall);
        Screen.Brightness = 0.5f;
        Window.Draw();
        Screen.Brightness = 1;

        var shown = new PixelTexture(Screen.Width, Screen.Height);
        // Reading from null takes the window's own buffer, drawn while the brightness was 0.5, so
        // the wall's red of 1 arrives as 0.5.
        Graphics.Device.ReadPixels(null, shown);
        AssertColor(new Color(0.5f, 0, 0), shown.GetPixel(Screen.Width / 2, Screen.Height / 2));
    }

    [Fact]
    public void ASkinnedUnitStandsLitOnItsShadowBeforeFogAndSky()
    {
        var scene = Build(Field + "<Node name='bone' pos='0 1 0' scale='2'/>");
        var bone = scene.Transform.Find("bone")!;
        var unit = CubeOn(bone);
        // The shape lifts each vertex by one mesh unit, which the bone's scale of 2 turns into two
        // world units.
        unit.Mesh!.BlendShapes = [new("Up", Array.ConvertAll(unit.Mesh.Positions, _ => Vector3.Up), [])];
        Host.Step();
        // Named after the concrete class, so the shown and the hidden run do not overwrite each
        // other's picture.
        Window.SavePicture(Path.Combine(AppContext.BaseDirectory, "shots", $"{GetType().Name}.png"));

        // The doubled unit cube spans 0 to 2 in height and has its front at z = -1. The sun shines
        // down towards +x, along that front, which therefore stays darker than the top.
        var (top, front, grass) = (Seen(0, 2, 0), Seen(0, 1, -1), Seen(-4, 0, 0));
        Assert.True(top is { R: > 0.85f, G: < 0.3f }, $"{top}");
        Assert.InRange(front.R, 0.4f, top.R - 0.2f);
        // With the sun at 45 degrees, a cube 2 high throws its shadow from x = 1 to about x = 3,
        // so x = 2.2 lies inside it.
        Assert.InRange(Seen(2.2f, 0, -0.3f).G, 0.3f, grass.G - 0.15f);
        // Fog grows from 20 to 60 units. The ground at z = 80 is some 89 units away and shows fog
        // alone; at z = 30 it is about 39 away and must show a mixture.
        AssertColor(Atmosphere.FogColor, Seen(0, 0, 80));
        Assert.InRange(Seen(0, 0, 30).B, grass.B + 0.2f, 0.8f);
        Assert.True(Seen(0, 24, 100) is { B: > 0.9f });

        // With the cube at x = 4, its old place shows the sunlit ground behind.
        bone.Position = new Vector3(4, 1, 0);
        AssertColor(grass, Seen(0, 1, -1));
        AssertColor(front, Seen(4, 1, -1));
        // At full weight the cube spans 2 to 4 in height, so the middle of its front is at y = 3,
        // above where it ended before.
        unit.SetBlendShapeWeight(0, 100);
        AssertColor(front, Seen(4, 3, -1));
    }

    [Fact]
    public void ProjectorsAndPointLightsTouchOnlyWhatIsInTheirReach()
    {
        var scene = Build(
            Field
                + """
                <Projector name="mark" pos="-3 2 0" rot="90 0 0" material="Projector; _MainTex = Stock/White; _Color = #0000FF"/>
                <Light name="lamp" pos="3 1 0" range="2.5" color="#FF0000" intensity="4"/>
                """
        );
        // This reference lies about 3.16 units from the lamp, beyond its range of 2.5, and off the
        // projector's mark. The shader changes only afterwards, so Lit/TwoSided must also shade
        // plain ground like Lit.
        var grass = Seen(0, 0, 0);
        scene.Transform.Find("ground")!.GetComponent<Renderer>()!.OwnMaterial!.Shader = Shader.Find("Lit/TwoSided")!;
        AssertColor(Color.Blue, Seen(-3, 0, 0));
        AssertColor(grass, Seen(-3, 0, 1.5f));
        Assert.True(Seen(3, 0, 0).R > grass.R + 0.3f);

        // Projector and lamp stay where they are; now the layer masks alone must keep them off the
        // ground.
        scene.GetComponentInChildren<Projector>()!.IgnoreMask = Layers.Everything;
        scene.Transform.Find("lamp")!.GetComponent<Light>()!.CullingMask = Layers.Mask("Hero");
        AssertColor(grass, Seen(-3, 0, 0));
        AssertColor(grass, Seen(3, 0, 0));
    }

    /// <summary>
    /// The two properties run in opposite directions: _Transparency is whole at 1, _ClipAmount at
    /// 0.
    /// </summary>
    [Theory]
    [InlineData("Zivrandel/ZvDiffuseStipple", "_Transparency", 1, 0)]
    [InlineData("Custom/ClipPixelForMobile", "_ClipAmount", 0, 1)]
    public void FadingGoesFromWholeToGoneThroughAPropertyBlock(string shader, string property, float whole, float gone)
    {
        // One value in all sixteen elements keeps the outcome from depending on which pixel is
        // sampled.
        Shader.SetGlobalMatrix("_StippleThreshold", Matrix4x4.Create(0.5f));
        var wall = Build(Wall).GetComponentInChildren<Renderer>()!;
        wall.Material = Material.Parse($"{shader}; _Color = #FF0000");
        var block = new PropertyBlock();

        block.SetFloat(property, whole);
        wall.SetPropertyBlock(block);
        // The block changes here without being set again, so the wall must stay whole in the next
        // line: the renderer has to hold the values as they were when set.
        block.SetFloat(property, gone);
        Assert.Equal(0, Seen(0, 0, 0).B);
        wall.SetPropertyBlock(block);
        AssertColor(Color.Blue, Seen(0, 0, 0));
    }

    [Fact]
    public void APropThatFadesIsSeenBehindTheSubjectAndNotBeforeIt()
    {
        var scene = Build(Wall);
        var (camera, wall) = (scene.GetComponentInChildren<Camera>()!, scene.GetComponentInChildren<MeshRenderer>()!);
        wall.Material = Material.Parse("Lit/Fades; _Color = #FF0000");
        // The quad is a stock mesh, so it is copied before its texture coordinates are replaced;
        // other users of the quad keep theirs.
        wall.Mesh = wall.Mesh!.ShallowCopy();
        wall.Mesh.Uvs = new Vector2[wall.Mesh.Positions.Length];

        // The wall stands at z = 0 and the camera at -5. A subject at -2 is in front of the wall,
        // which stays whole; one at 2 is hidden by it, so the wall must fade.
        camera.Subject = new Vector3(0, 0, -2);
        Assert.Equal(0, Seen(0, 0, 0).B);
        camera.Subject = new Vector3(0, 0, 2);
        AssertColor(Color.Blue, Seen(0, 0, 0));
    }

    [Fact]
    public void QuadsAreClippedUpdatedAndDrawnOverTheWorldOrOverBlack()
    {
        // A half height of 180 in a window 360 pixels high makes one unit one pixel, with the
        // origin at pixel (320, 180). The near plane at -1 keeps quads at depth 0 in view, and
        // clearing depth alone leaves the world's picture underneath.
        var world = Build(
                Wall
                    + "<Camera name='ui' depth='1' clearMode='Depth' orthographic='true' orthographicSize='180' nearClip='-1' cullingMask='UI'/>"
            )
            .GetComponentInChildren<Camera>()!;
        var texture = new PixelTexture(1, 2) { Filter = TextureFilter.Point };
        texture.SetPixels([Color.Green, Color.White.WithAlpha(0.5f)]);
        var batch = new QuadBatch
        {
            Texture = texture,
            Layer = Layers.Find("UI"),
            Clip = new Rect(-50, -50, 50, 100),
            Visible = true,
        };
        // The quad spans -50 to 50 both ways, but the clip ends at x = 0 and cuts off its right
        // half.
        batch.Add(new Vector2(-50), new Vector2(50), Vector2.Zero, Vector2.One, Color.White);

        var picture = Graphics.Capture();
        // Pixel (300, 160) is unit (-20, -20), in the lower, green texel. Pixel (300, 200) is in
        // the upper one, whose half-clear white over red gives (1, 0.5, 0.5). Pixel (340, 160) is
        // outside the clip.
        AssertColor(Color.Green, picture.GetPixel(300, 160));
        AssertColor(new Color(1, 0.5f, 0.5f), picture.GetPixel(300, 200));
        AssertColor(Color.Red, picture.GetPixel(340, 160));

        world.Enabled = false;
        texture.SetPixel(0, 1, Color.Yellow);
        texture.Apply(0, 1, 1, 1);
        picture = Graphics.Capture();
        AssertColor(Color.Yellow, picture.GetPixel(300, 200));
        // With the world's camera off, the uncovered part must be black, not the red of the
        // previous picture.
        AssertColor(Color.Black, picture.GetPixel(340, 160));
    }

    [Fact]
    public void ADisabledCameraRendersIntoATextureOnDemand()
    {
        var camera = Build(Wall).GetComponentInChildren<Camera>()!;
        (camera.Enabled, camera.Background, camera.TargetTexture) = (false, Color.Clear, new(32, 32, depth: true));
        camera.Render();

        var picture = new PixelTexture(32, 32);
        picture.ReadPixels(camera.TargetTexture);
        Assert.Equal((Color.Red, Color.Clear), (picture.GetPixel(16, 16), picture.GetPixel(1, 1)));
    }

    [Fact]
    public void AnImageEffectGetsThePictureAtTheRenderHeightWithItsDepth()
    {
        var camera = Build(Wall).GetComponentInChildren<Camera>()!;
        (camera.AllowHdr, camera.DepthTextures, Quality.RenderHeight) = (true, DepthTextures.Depth, 180);
        var effect = camera.SceneObject.AddComponent<FocusProbe>();

        AssertColor(Color.Red, Seen(0, 0, 0));
        Assert.Equal((320, 180), (effect.Result!.Width, effect.Result.Height));
        // The wall lies at the focus distance and gets an alpha near 0, while the far background
        // in the corner gets one near 1; without the depth the two could not differ like this.
        Assert.InRange(effect.Result.GetPixel(160, 90).A, 0, 0.05f);
        Assert.InRange(effect.Result.GetPixel(5, 5).A, 0.9f, 1);
    }

    [Fact]
    public void ImageEffectsStayInThePartThatTheirCameraDrawsOn()
    {
        var camera = Build(Wall).GetComponentInChildren<Camera>()!;
        // The camera keeps pixels 0 to 319 across. Pixel 310 is background just inside that edge,
        // and 330 is outside it, where the probe's blits must leave no trace.
        camera.Viewport = new(0, 0, 0.5f, 1);
        camera.SceneObject.AddComponent<FocusProbe>();

        var picture = Graphics.Capture();
        AssertColor(Color.Red, picture.GetPixel(160, 180));
        AssertColor(Color.Blue, picture.GetPixel(310, 180));
        AssertColor(Color.Black, picture.GetPixel(330, 180));
    }

    [Fact]
    public void MotionIsThatOfTheCameraAndOfEachThing()
    {
        const int Right = 1,
            Still = 0,
            Left = -1;
        var scene = Build(
            Wall
                + """
                <MeshRenderer name="box" mesh="Stock/Cube" pos="-1 0 -1" scale="0.6"/>
                <Node name="bone" pos="1 0 -1" scale="0.6"/>
                """
        );
        var (camera, box, bone) = (
            scene.Transform.Find("camera")!,
            scene.Transform.Find("box")!,
            scene.Transform.Find("bone")!
        );
        CubeOn(bone);
        var probe = camera.SceneObject.AddComponent<MotionProbe>();
        camera.GetComponent<Camera>()!.DepthTextures = DepthTextures.MotionVectors;

        // Motion counts from one frame to the next, so a frame in which nothing moves must read as
        // still, here and again after the moves below.
        Expect(box: Still, unit: Still, wall: Still, []);
        Expect(box: Right, unit: Still, wall: Still, [box]);
        Expect(box: Still, unit: Right, wall: Still, [bone]);
        // Camera and bone go right together, so the bone's cube stands still in the picture while
        // the box and the wall slide left.
        Expect(box: Left, unit: Still, wall: Left, [camera, bone]);
        Expect(box: Still, unit: Still, wall: Still, []);

        void Expect(int box, int unit, int wall, Transform[] moved)
        {
            foreach (var transform in moved)
                transform.Position += new Vector3(0.1f, 0, 0);
            Host.Step();
            // The first two places are on the cubes' fronts, at z = -1 - 0.3, and the third is on
            // bare wall. No cube moves more than 0.2 in total, less than its half width of 0.3, so
            // the fixed places stay on them.
            Assert.Equal((box, unit, wall), (probe.At(-1, 0, -1.3f), probe.At(1, 0, -1.3f), probe.At(0, 1, 0)));
        }
    }

    /// <summary>
    /// There is nothing to assert: a shader that logs an error fails the test through WindowTest's
    /// error log.
    /// </summary>
    [Fact]
    public void EveryShaderAndPassCompiles()
    {
        var scene = Build(
            Field
                + "<Light name='lamp'/><Projector name='mark' rot='90 0 0'/><MeshRenderer name='box' mesh='Stock/Cube'/>"
        );
        foreach (var shader in Shader.All)
        {
            var material = new Material(shader) { MainTexture = StockTextures.Noise };
            // The order of ShaderProgram matters: those from Copy on are run as blits, pass by
            // pass, and the earlier ones are put on a thing in the scene.
            if (shader.Program >= ShaderProgram.Copy)
            {
                // These counts are kept by hand. A pass beyond its count is not tried, and a
                // program that is not named counts as having one.
                var passes = shader.Program switch
                {
                    ShaderProgram.Bloom => 18,
                    ShaderProgram.DepthOfField => 8,
                    ShaderProgram.ScreenBlur => 4,
                    ShaderProgram.MotionBlur => 6,
                    _ => 1,
                };
                for (var pass = 0; pass < passes; pass++)
                    Graphics.Blit(null, new RenderTexture(4, 4), material, pass);
                continue;
            }
            if (shader.Program == ShaderProgram.Projector)
                scene.GetComponentInChildren<Projector>()!.Material = material;
            else
                scene.Transform.Find("box")!.GetComponent<Renderer>()!.Material = material;
            Graphics.DrawFrame();
        }
    }

    /// <summary>A red cube that hangs on a bone.</summary>
    private static SkinnedMeshRenderer CubeOn(Transform bone)
    {
        // The unit's object is never placed itself; rigid weights and an identity bind pose make
        // the cube follow the bone's position and scale.
        var unit = new SceneObject("unit").AddComponent<SkinnedMeshRenderer>();
        (unit.Bones, unit.Material) = ([bone], Material.Parse("Unit; _Color = #FF2020"));
        // Weights, bind poses and any blend shapes go to this copy, not to the shared stock cube.
        unit.Mesh = StockMeshes.Cube.ShallowCopy();
        unit.Mesh.Weights = Array.ConvertAll(unit.Mesh.Positions, _ => BoneWeights.Rigid(0));
        unit.Mesh.BindPoses = [Matrix4x4.Identity];
        return unit;
    }

    private sealed class MotionProbe : Component, IImageEffect
    {
        private PixelTexture _seen = null!;

        /// <summary>Which way a place moves: -1 to the left, 1 to the right.</summary>
        public int At(float x, float y, float z)
        {
            // Uses the camera's present position, so call it after the frame in question; before
            // the first frame _seen is still null.
            var point = GetComponent<Camera>()!.WorldToScreenPoint(new Vector3(x, y, z));
            var (across, up, _, _) = _seen.GetPixel((int)point.X, (int)point.Y);
            // In both channels 0.5 means no motion. The test moves things only sideways, so the
            // second must stay there; in the first, 0.51 counts as still and 0.6 gives 1.
            Assert.Equal(0.5f, up, 0.02f);
            return MathF.Abs(across - 0.5f) < 0.02f ? 0 : MathF.Sign(across - 0.5f);
        }

        public void OnRenderImage(RenderTexture source, RenderTexture? destination)
        {
            var course = new Material(Shader.Find("Hidden/ZvReconstruction"));
            course.SetFloat("_VelocityScale", 1);
            course.SetFloat("_MaxBlurRadius", 20);
            course.SetFloat("_RcpMaxBlurRadius", 1f / 20);
            var velocity = new RenderTexture(source.Width, source.Height);
            Graphics.Blit(null, velocity, course);
            _seen = new PixelTexture(source.Width, source.Height);
            _seen.ReadPixels(velocity);
            Graphics.Blit(source, destination);
        }
    }

    private sealed class FocusProbe : Component, IImageEffect
    {
        public PixelTexture? Result { get; private set; }

        public void OnRenderImage(RenderTexture source, RenderTexture? destination)
        {
            var focus = new Material(Shader.Find("Hidden/ZvDepthOfField"));
            // The last number is the wall's distance of 5 as a share of the far clip.
            focus.SetVector("_CurveParams", new Vector4(1, 0, 1, 5 / GetComponent<Camera>()!.FarClip));
            // The pass writes back into the source, so both Result and the picture handed on
            // contain its outcome.
            Graphics.Blit(source, source, focus);
            Result = new PixelTexture(source.Width, source.Height);
            Result.ReadPixels(source);
            Graphics.Blit(source, destination);
        }
    }
}
