/*
 * Builds a scene from stock meshes and generated geometry, to give the renderer a steady load.
 * Build is the entry and needs a running host. It adds sky, sun and camera, then the ground in
 * chunks, the trees, the units and a fire. HeightAt alone defines the terrain, so ground and
 * objects agree on it. Body and AddUnit share one numbering of bones, which Marching relies on to
 * swing the limbs.
 */
using System.Numerics;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>
/// A field as busy as the game gets, made without any content: hills, trees, a crowd and its effects.
/// </summary>
internal static class Meadow
{
    public const int Units = 50;

    private const int Trees = 160;
    private const int ChunkCells = 16;
    private const int ChunksEachWay = 3;
    private const float CellSize = 2.5f;

    private static readonly Color _skin = Color.Parse("#F2C49B");

    public static void Build()
    {
        new SceneObject("Atmosphere").AddComponent<SceneAtmosphere>();
        Studio.AddSun();
        Studio.AddMesh(StockMeshes.Sky, "Sky");
        Studio.AddCamera(new Vector3(0, 5.5f, 15), new Vector3(0, 1.6f, 0)).FieldOfView = 55;

        // Gives 6 by 6 chunks of 16 cells. A chunk is 16 * 2.5 = 40 wide, so the ground reaches
        // from -120 to 120 both ways.
        for (var z = -ChunksEachWay; z < ChunksEachWay; z++)
        for (var x = -ChunksEachWay; x < ChunksEachWay; x++)
            Studio.AddMesh(GroundChunk(x * ChunkCells, z * ChunkCells), "Lit");

        var tree = Join(
            (StockMeshes.Cube, new(0, 1, 0), new(0.45f, 2.6f, 0.45f), Color.Parse("#8A5A3A"), 0),
            (StockMeshes.Sphere, new(0, 3.4f, 0), new(3.2f), Color.Parse("#4FA648"), 0)
        );
        // Trees start at 17 from the middle, outside the units, which stay within 11.
        for (var i = 0; i < Trees; i++)
            Studio.AddMesh(tree, "Lit", OnGround(Rng.Range(17f, 80f)), new Vector3(Rng.Range(0.8f, 1.5f)));

        var body = Body();
        // The square root keeps the crowd from thinning out towards its edge: distances run from 2
        // for the first unit to 10.9 for the last. One unit in ten is marked, five in all.
        for (var i = 0; i < Units; i++)
            AddUnit(body, OnGround(2 + 9 * MathF.Sqrt(i / (float)Units)), marked: i % 10 == 0);
        AddFire();
    }

    /// <summary>
    /// The hills are held at zero up to 12 from the middle and reach full height at 72, so the
    /// crowd stands on nearly level ground. The last term is a ripple of at most 0.12 everywhere.
    /// </summary>
    private static float HeightAt(float x, float z) =>
        (MathF.Sin(x * 0.09f) * MathF.Cos(z * 0.07f) + 0.6f) * Maths.Clamp01((new Vector2(x, z).Length() - 12) / 60) * 8
        + MathF.Sin(x * 1.7f + z * 2.9f) * 0.12f;

    private static Vector3 OnGround(float distance)
    {
        var point = Quaternion.Euler(0, Rng.Range(0f, 360f), 0) * Vector3.Forward * distance;
        return point with { Y = HeightAt(point.X, point.Z) };
    }

    /// <summary>
    /// Takes the first cell, not a position. Each cell gives two triangles of three corners, and a
    /// corner's second coordinate is the world's z. Neighbouring chunks meet without gaps, as the
    /// height depends on the position alone.
    /// </summary>
    private static Mesh GroundChunk(int firstX, int firstZ)
    {
        var mesh = StockMeshes.Flat(
            "Ground",
            from z in Enumerable.Range(firstZ, ChunkCells)
            from x in Enumerable.Range(firstX, ChunkCells)
            from corner in new Vector2[] { new(0, 0), new(0, 1), new(1, 1), new(0, 0), new(1, 1), new(1, 0) }
            let point = (new Vector2(x, z) + corner) * CellSize
            select new Vector3(point.X, HeightAt(point.X, point.Y), point.Y)
        );
        // Draws one colour per triangle and repeats it for its three corners, for a faceted look.
        mesh.Colors =
        [
            .. mesh
                .Indices.Chunk(3)
                .Select(_ => (Color32)Color.Lerp(Color.Parse("#7DBE58"), Color.Parse("#8FCA60"), Rng.Range(0f, 1f)))
                .SelectMany(color => Enumerable.Repeat(color, 3)),
        ];
        return mesh;
    }

    private static Mesh Body()
    {
        var mesh = Join(
            (StockMeshes.Sphere, new(0, 1.15f, 0), new(0.62f, 0.85f, 0.45f), Color.Parse("#3F6FD0"), 0),
            (StockMeshes.Sphere, new(0, 1.72f, 0), new(0.42f), _skin, 0),
            (StockMeshes.Cube, new(-0.13f, 0.42f, 0), new(0.2f, 0.84f, 0.22f), Color.Parse("#5A4636"), 1),
            (StockMeshes.Cube, new(0.13f, 0.42f, 0), new(0.2f, 0.84f, 0.22f), Color.Parse("#5A4636"), 2),
            (StockMeshes.Cube, new(0.38f, 1.1f, 0), new(0.15f, 0.7f, 0.15f), _skin, 3),
            (StockMeshes.Cube, new(-0.38f, 1.1f, 0), new(0.15f, 0.7f, 0.15f), _skin, 4)
        );
        // One joint height per bone: the trunk at 0, the legs at their top of 0.84 and the arms at
        // 1.4, near the shoulder. The joints' x is left out because limbs turn about the x axis
        // only, where it makes no difference.
        mesh.BindPoses = [.. new[] { 0, 0.84f, 0.84f, 1.4f, 1.4f }.Select(y => Matrix4x4.CreateTranslation(0, -y, 0))];
        return mesh;
    }

    /// <summary>
    /// Merges the parts into one mesh that needs a single renderer. Positions, colours and weights
    /// all come from the same list of corners and have to keep its order. Each corner follows one
    /// bone fully.
    /// </summary>
    private static Mesh Join(params (Mesh Shape, Vector3 At, Vector3 Size, Color Color, int Bone)[] parts)
    {
        var corners = parts
            .SelectMany(part => part.Shape.Positions, (part, point) => (Part: part, Point: point))
            .ToList();
        var mesh = StockMeshes.Flat("Parts", corners.Select(each => each.Part.At + each.Point * each.Part.Size));
        mesh.Colors = [.. corners.Select(each => (Color32)each.Part.Color)];
        mesh.Weights = [.. corners.Select(each => BoneWeights.Rigid(each.Part.Bone))];
        return mesh;
    }

    private static void AddUnit(Mesh body, Vector3 position, bool marked)
    {
        var unit = new SceneObject("Unit") { Layer = Layers.Find("Monster") };
        var renderer = unit.AddComponent<SkinnedMeshRenderer>();
        (renderer.Mesh, renderer.Material) = (body, Material.Parse("Unit"));
        // Bones are created as children in the order of the bind poses, so child index and bone
        // index are the same. Each is placed at the negated translation, such as y = 1.4 for an
        // arm, which leaves the body undeformed at rest.
        renderer.Bones = Array.ConvertAll(body.BindPoses, _ => new SceneObject("Bone", unit.Transform).Transform);
        for (var i = 0; i < renderer.Bones.Length; i++)
            renderer.Bones[i]!.LocalPosition = -body.BindPoses[i].Translation;
        unit.Transform.SetPose(position, Quaternion.Euler(0, Rng.Range(0f, 360f), 0));
        unit.AddComponent<Marching>();
        if (!marked)
            return;

        // The mark is an object of its own, as Marching would swing a further child of the unit
        // like a limb. It hangs 2 above the ground and is turned to project downwards.
        var mark = new SceneObject("Mark").AddComponent<Projector>();
        mark.Material = Material.Parse("Projector; _MainTex = Stock/Area; _Color = #FF5030");
        mark.Transform.SetPose(position + Vector3.Up * 2, Quaternion.Euler(90, 0, 0));
    }

    private static void AddFire()
    {
        var fire = new SceneObject("Fire");
        fire.Transform.Position = Vector3.Up * 0.4f;
        var flames = fire.AddComponent<ParticleSystem>();
        (flames.Loop, flames.Rate, flames.Shape, flames.Radius) = (true, 60, EmitterShape.Cone, 0.4f);
        flames.StartSpeed = new(1, 2.5f);
        flames.StartSize = new(0.4f, 0.9f);
        flames.StartColor = Color.Parse("#FF6A20");
        var glow = fire.AddComponent<Light>();
        (glow.Color, glow.Range, glow.Intensity) = (flames.StartColor, 4, 2);
    }

    private sealed class Marching : Behaviour
    {
        protected override void OnUpdate()
        {
            // Swings up to 35 degrees either way, about once a second. The instance number shifts
            // the phase, so the units don't march in step.
            var swing = MathF.Sin(Time.Now * 6 + InstanceId) * 35;
            // Starts at 1 to leave the trunk still. Odd and even limbs swing against each other,
            // so leg 1 goes with arm 3 on the other side, as in walking.
            for (var limb = 1; limb < Transform.ChildCount; limb++)
                Transform.GetChild(limb).LocalRotation = Quaternion.Euler(limb % 2 == 0 ? swing : -swing, 0, 0);
        }
    }
}
