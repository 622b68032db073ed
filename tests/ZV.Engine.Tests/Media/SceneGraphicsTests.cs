/*
 * Checks the camera's coordinate conversions, the ownership of materials, the drawing order and
 * the scene atmosphere. The tests set up objects by hand or from markup and read the results from
 * the engine's data, without comparing rendered images.
 */
using System.Numerics;

namespace ZV.Engine.Tests;

public sealed class SceneGraphicsTests : EngineTest
{
    /// <summary>
    /// The point lies right of, above and 10 units in front of the camera, so its screen position
    /// must be past the centre (640, 360) with y pointing up. The z part is depth along the view
    /// direction, not distance, and turns negative behind the camera.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ScreenPointsAgreeWithWhatIsDrawnAndWithRays(bool orthographic)
    {
        var camera = new SceneObject().AddComponent<Camera>();
        camera.Orthographic = orthographic;
        camera.Transform.SetPose(new Vector3(1, 2, 3), Quaternion.Euler(20, 70, 0));
        var point = camera.Transform.TransformPoint(new Vector3(2, 1, 10));

        var onScreen = camera.WorldToScreenPoint(point);
        Assert.True(onScreen is { X: > 640, Y: > 360, Z: > 9.99f and < 10.01f });
        var clip = Vector4.Transform(point, camera.ViewProjection);
        // Dividing by W and mapping -1..1 to 0..1 repeats by hand what drawing does to a vertex,
        // so points and pixels cannot drift apart.
        Assert.InRange(
            Vector2.Distance((clip.AsVector2() / clip.W + Vector2.One) / 2 * Screen.Size, onScreen.XY),
            0,
            0.01
        );
        Assert.True(camera.ScreenToWorldPoint(onScreen).IsNear(point, 0.001f));
        var ray = camera.ScreenPointToRay(onScreen.XY);
        Assert.True(ray.GetPoint(Vector3.Distance(ray.Origin, point)).IsNear(point, 0.001f));
        Assert.True(camera.WorldToScreenPoint(camera.Transform.TransformPoint(Vector3.Back)).Z < 0);
    }

    [Fact]
    public void OwnMaterialsAreCopiedOnceAndNeverChangeWhatOthersShare()
    {
        var template = Markup.Parse("<MeshRenderer material='Unit; _Color = #FF0000'/>");
        var first = template.Instantiate().GetComponent<Renderer>()!;
        var second = template.Instantiate().GetComponent<Renderer>()!;
        Assert.Same(first.Material, second.Material);

        // Reading this property is what makes the copy. Until then both renderers hold the
        // template's material.
        var own = first.OwnMaterials;
        own[0].Color = Color.Blue;
        Assert.Equal(Color.Red, second.Material!.Color);

        var swapped = new Material(Shader.Find("Zivrandel/ZvDiffuseStipple"));
        // Materials handed over here count as the renderer's own and are not copied again on the
        // next read. The same holds when its earlier own copies are put back through Materials.
        first.OwnMaterials = [swapped];
        Assert.Same(swapped, first.OwnMaterial);
        first.Materials = own;
        Assert.Same(own[0], first.OwnMaterial);

        // A copied renderer shares the material until it asks for its own, so colouring the copy
        // leaves the source blue.
        first.Instantiate().OwnMaterial!.Color = Color.Green;
        Assert.Equal(Color.Blue, own[0].Color);
    }

    [Fact]
    public void AViewHoldsWhatTheCameraSeesInDrawingOrder()
    {
        var scene = Markup
            .Parse(
                """
                <Camera>
                  <Define name="Box" params="shader=Lit"><MeshRenderer mesh="Stock/Cube" material="$shader"/></Define>
                  <Box name="ordered" pos="0 0 1" sortingOrder="1"/>
                  <Box name="near glass" pos="0 0 2" shader="Unlit/Transparent"/>
                  <Box name="far glass" pos="0 0 3" shader="Unlit/Transparent"/>
                  <Box name="far" pos="0 0 5"/>
                  <Box name="near" pos="0 0 4"/>
                  <Box name="sky" pos="0 0 -6" shader="Sky"/>
                  <Box name="behind" pos="0 0 -7"/>
                  <Box name="aside" pos="50 0 8"/>
                  <Box name="masked" pos="0 0 9" layer="UI"/>
                  <Box name="off" pos="0 0 10" enabled="false"/>
                </Camera>
                """
            )
            .Instantiate();

        var view = new CameraView();
        view.Collect(scene.GetComponent<Camera>()!, null, new Rect(0, 0, 1280, 720));

        // Items are traced back to their boxes by position, so every box needs a different one;
        // Single throws on a tie.
        var drawn = view.Items.Select(item =>
            scene.Transform.Children.Single(box => box.Position == item.Model.Translation).Name
        );
        // Solid boxes go from near to far, then the sky, then glass from far to near so that it
        // blends over what lies behind. A higher sortingOrder comes last, however near it is. The
        // sky is kept although it sits behind the camera, while the boxes behind, aside, masked
        // and off are left out.
        Assert.Equal(["near", "far", "sky", "far glass", "near glass", "ordered"], drawn);
    }

    /// <summary>
    /// The newest atmosphere applies while it lives. Destroying it brings back the values of the
    /// one still present, not the defaults.
    /// </summary>
    [Fact]
    public void LeavingASceneGivesTheAirBackToTheOneBefore()
    {
        Markup.Parse("<SceneAtmosphere fogEnd='80'/>").Instantiate();
        var cave = Markup.Parse("<SceneAtmosphere fogEnd='20'/>").Instantiate();
        Assert.Equal(20, Atmosphere.FogEnd);
        cave.DestroyNow();
        Assert.Equal(80, Atmosphere.FogEnd);
    }
}
