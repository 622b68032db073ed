/*
 * Checks the model recipe language from its text to the posed figure. Compile runs ModelStep on a
 * recipe and returns files and faults; Load goes further, insists that there are no faults,
 * registers the files as assets and instantiates the result. The tests then measure meshes, skin
 * weights and animated bones on real scene objects, which need the headless host held by each
 * instance. One test stops earlier and looks only at the lines that RecipeReader expands.
 */
using System.Numerics;
using ZV.Content.Art;
using ZV.Engine;

namespace ZV.Content.Tests;

/// <summary>Recipes are compiled, and then loaded as the game loads them.</summary>
public sealed class ModelRecipeTests : IDisposable
{
    /// <summary>
    /// Bone positions are given in the model's space, not relative to the parent, and scale doubles
    /// them: R.Foot at 0.2,0,0 ends up at 0.4,0,0. Mirror on the thigh also makes the left leg. The
    /// blank last line ends the text with a newline, so a test can append its own indented lines to
    /// the model.
    /// </summary>
    private const string Figure = """
        model M scale=2
          bone Body 0,1,0
            bone Pelvis
              bone R.Thigh 0.2,1,0 mirror
                bone R.Calf 0.2,0.5,0
                  bone R.Foot 0.2,0,0
              bone Arm 0.3,2,0
                bone Elbow 0.3,1.5,0
                  bone Hand 0.3,1,0
          leg rf rt R.Foot
          arm rh rw Hand

        """;

    private readonly HeadlessHost _host = new(new HostOptions { ContentFolders = [] });

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("model M\n  mesh m\n    box 1 colour=#ffffff", 3, "no option 'colour'")]
    [InlineData("model M\n  mesh m\n\n    # note\n    cube 1", 5, "'cube' is not known")]
    [InlineData("model M\n  mesh m\n    box 1 \\\n      bevel=0.1\n    box 1,x,1", 5, "'x' is not a number")]
    [InlineData("model M\n  mesh m\n    box 1 bone=Tail", 3, "no bone 'Tail'")]
    [InlineData("model M\n  mesh m\n    box 1 mat=Velvet", 3, "no material 'Velvet'")]
    [InlineData("model M\n  mesh m\n    box $size", 3, "'$size' is not set")]
    [InlineData("model M\n  mesh m\n    box 1\n    spot 0.1 at=3,0,0", 4, "beside the mesh")]
    [InlineData("model M\n  bone A\n  bone A", 3, "already a 'A'")]
    [InlineData("model M\n  bone A\n  clip C 1\n    key 0 B=1,0,0", 4, "no bone or limb 'B'")]
    [InlineData("model M\n  bone A\n  clip C 1\n    key 1 A=9\n    key 0.5", 5, "after the one before")]
    [InlineData("define a\n  a\na", 2, "calls itself")]
    [InlineData("define a size\n  box $size\na", 3, "needs 'size'")]
    [InlineData(
        "define a size\n  mesh m\n    box $size\nmodel M\n  a x",
        3,
        "'x' is not a number (called by test.model(5))"
    )]
    [InlineData("use nothing", 1, "no kit 'nothing'")]
    public void AFaultNamesItsLine(string recipe, int line, string message)
    {
        var fault = Assert.Single(Compile(recipe).Faults);

        Assert.Equal(new SourceLine("test.model", line), fault.Place);
        Assert.Contains(message, fault.Message);
    }

    /// <summary>
    /// Gap is 2, so the default step is 4. The loop runs i through 0, 1 and 2 and leaves out 1,
    /// which gives posts at 0 and 8. The caller's indented line takes the place of "children" and
    /// comes last.
    /// </summary>
    [Fact]
    public void DefinitionsTakeParametersAndTheirCallersLines()
    {
        const string Recipe = """
            set gap=1+1
            define row count step=$gap*2
              repeat $count
                unless $i 1
                  post $i*$step
              children
            row 3
              flag $gap
            """;

        var lines = new RecipeReader(_ => null).Read("", Recipe);

        Assert.Equal(
            ["post 0", "post 8", "flag 2"],
            lines.Select(line => $"{line.Command} {line.ToNumber(line.Words[0])}")
        );
    }

    /// <summary>
    /// A four-sided section whose corners lie 1 from its axis has an area of 2, so the loft of
    /// height 1 holds 2 and the tube of length 3 holds 6. The plate is a 2 by 2 square without one
    /// unit corner, which leaves 3. The negative scale would turn the tube inside out if the
    /// winding were not turned back.
    /// </summary>
    [Theory]
    [InlineData("box 1,2,3", 6)]
    [InlineData("box 1 at=2,0,0 mirror", 2)]
    [InlineData("loft 1,1 0,1 sides=4", 2)]
    [InlineData("tube 0,0,0,1 3,0,0,1 sides=4 scale=1,-1,1", 6)]
    [InlineData("plate 0,0 0,2 1,2 1,1 2,1 2,0 depth=1", 3)]
    public void ShapesAreClosedAndFaceOutward(string shape, float volume)
    {
        var mesh = Load($"model M\n  mesh m\n    {shape}").GetComponentInChildren<MeshRenderer>()!.Mesh!;

        var faces = mesh
            .Indices.Chunk(3)
            .Select(face => (Corners: Array.ConvertAll(face, i => mesh.Positions[i]), Normal: mesh.Normals[face[0]]))
            .ToList();
        // Adds up the signed volumes of the tetrahedra between the origin and each triangle. Only
        // a closed surface gives the true volume this way, wherever it stands, and faces wound
        // inward would make the sum negative.
        Assert.Equal(volume, faces.Sum(face => Vector3.Dot(face.Corners[0], Area(face.Corners))) / 6, 3);
        // The stored normal must agree with the one that follows from the order of the corners, or
        // a face would be lit from the wrong side.
        Assert.All(faces, face => AssertNear(Area(face.Corners).Normalized, face.Normal));

        static Vector3 Area(Vector3[] corners) => Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
    }

    [Fact]
    public void AMirroredShapeFollowsTheOtherBoneAndKeepsItsColour()
    {
        var skin = Load(Figure + "  mesh m\n    box 0.1 at=0.2,0,0 bone=R.Foot color=#c86432 mirror")
            .GetComponentInChildren<SkinnedMeshRenderer>()!;

        foreach (var (i, position) in skin.Mesh!.Positions.Index())
        {
            int joint = skin.Mesh.Weights[i].Bone0;
            Assert.Equal(position.X > 0 ? "R Foot" : "L Foot", skin.Bones[joint]!.Name);
            // At rest, bind pose followed by bone transform must cancel out, so each vertex stays
            // where it is. A mirrored half bound with the wrong pose would move.
            AssertNear(
                position,
                Vector3.Transform(position, skin.Mesh.BindPoses[joint] * skin.Bones[joint]!.LocalToWorld)
            );
            Assert.Equal(new Color32(200, 100, 50), skin.Mesh.Colors[i]);
        }
    }

    /// <summary>
    /// The pelvis sinks by 0.2 in the recipe, 0.4 after scaling, which leaves 1.6 between hip and
    /// planted foot. Both leg bones are 1 long, so the knee sits halfway at 0.8 and bends forward
    /// by the root of 1 - 0.64, which is 0.6. The shoulder sinks from 4 to 3.6, and the hand stands
    /// straight ahead of it by 1, half the arm's length of 2.
    /// </summary>
    [Fact]
    public void FeetStayPlantedAndHandsGoWhereThePoseSays()
    {
        var model = Load(
            Figure + "  clip Crouch 1\n    key 0 rh=0,0,0.9\n    key 0.5 Pelvis:move=0,-0.2,0 rh=90,0,0.5 rw=90,90,0"
        );
        var animator = model.GetComponent<Animator>()!;

        animator.Play("Crouch");
        _host.Run(1);

        // The clip keeps its declared length although its last key is at 0.5.
        Assert.Equal(1, animator.Clips[0].Length);
        AssertNear(new(0.4f, 0, 0), Bone("R Foot").Position);
        AssertNear(new(0.4f, 0.8f, 0.6f), Bone("R Calf").Position);
        AssertNear(new(0.6f, 3.6f, 1), Bone("Hand").Position);
        AssertNear(Vector3.Right, Bone("Hand").Rotation * Vector3.Forward);

        Transform Bone(string name) => model.Transform.FindInTree(name)!;
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(expected.IsNear(actual, 0.002f), $"{actual} is not {expected}");

    private static JobOutput Compile(string recipe)
    {
        var output = new JobOutput();
        new ModelStep().Run("test.model", recipe, [], output);
        return output;
    }

    /// <summary>
    /// The recipe must name its model M, since that is the asset loaded here.
    /// </summary>
    private static SceneObject Load(string recipe)
    {
        var output = Compile(recipe);
        Assert.Empty(output.Faults);
        foreach (var (path, bytes) in output.Files)
            Resources.Add(new AssetFile(path, () => bytes));
        return Resources.Load<Template>("M")!.Instantiate();
    }
}
