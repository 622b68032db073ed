/*
 * Checks sphere casts and raycasts against results worked out another way, and trigger events
 * against scripted moves. Random scenes are compared with marching along Gap, a distance function
 * written here for boxes, spheres and capsules. Mesh colliders are compared with a box of the same
 * pose instead. Random choices follow from Rng, so a seed repeats its scene only while the order
 * of the draws stays the same.
 */
using System.Numerics;

namespace ZV.Engine.Tests;

public sealed class CollisionTests : SimulationTest
{
    [Theory]
    [InlineData(1, 0f)]
    [InlineData(2, 0.3f)]
    [InlineData(3, 2f)]
    public void CastsAgreeWithMarchingThroughARandomScene(int seed, float radius)
    {
        Rng.Seed(seed);
        Collider[] colliders = [.. Enumerable.Range(0, 90).Select(RandomCollider)];
        var hits = 0;
        for (var cast = 0; cast < 600; cast++)
        {
            // Colliders move and switch on or off between casts, so the query must follow changes
            // and not only the first layout.
            colliders[cast % colliders.Length].Transform.Position = RandomPoint(20);
            colliders[Rng.Range(0, colliders.Length)].Enabled = cast % 5 > 0;
            var (origin, direction, reach) = (
                RandomPoint(20),
                RandomPoint(1).Normalized,
                cast % 4 == 0 ? 200 : Rng.Range(1f, 30)
            );
            // Layers run from 0 to 2, so masks 1 to 7 cover each non-empty choice of them.
            var mask = Rng.Range(1, 8);
            // Colliders that the sphere already touches at its start are left out, as the cast
            // does not report them.
            var candidates = colliders.Where(c =>
                c.Enabled && Layers.Includes(mask, c.SceneObject.Layer) && Gap(c, origin) > radius
            );
            float[] expected = [.. candidates.Select(March).Where(distance => distance <= reach).Order()];

            // The direction is passed at three times unit length, while reach and distance still
            // have to be in world units.
            Assert.Equal(
                expected.Length > 0,
                Collisions.SphereCast(origin, radius, direction * 3, out var hit, reach, mask)
            );
            if (radius == 0)
                Assert.Equal(
                    expected,
                    Collisions.RaycastAll(origin, direction, reach, mask).Select(h => h.Distance),
                    (a, b) => Math.Abs(a - b) < 0.01f
                );
            if (expected.Length == 0)
                continue;

            hits++;
            Assert.Equal(expected[0], hit.Distance, 0.01);
            // The point must lie on the surface, and one unit along the normal the gap must be 1,
            // which holds only for an outward normal of unit length.
            Assert.Equal(0, Gap(hit.Collider, hit.Point), 0.01);
            Assert.Equal(1, Gap(hit.Collider, hit.Point + hit.Normal), 0.01);

            // Steps forward by the current gap, which cannot jump over the surface because nothing
            // is nearer than that. It ends at contact or beyond reach, and the caller drops
            // distances beyond reach.
            float March(Collider collider)
            {
                float distance = 0;
                while (
                    distance <= reach && Gap(collider, origin + direction * distance) - radius is > 2e-5f and var gap
                )
                    distance += gap;
                return distance;
            }
        }
        // Between 10 and 90 percent of the 600 casts must hit, or the comparison would say little
        // about one of the two outcomes.
        Assert.InRange(hits, 60, 540);
    }

    [Theory]
    [InlineData(0f, 1)]
    [InlineData(0.7f, 1)]
    [InlineData(0.7f, -1)]
    public void AMeshOfABoxIsHitWhereTheBoxIs(float radius, int mirror)
    {
        var (box, mesh) = (Add<BoxCollider>(), Add<MeshCollider>());
        // The mesh collider is given no mesh of its own; its shape comes from the renderer on the
        // child.
        new SceneObject("Drawn", mesh.Transform).AddComponent<MeshRenderer>().Mesh = StockMeshes.Cube;
        // On layer 1 the mesh answers to mask 2 and the box to mask 1, so each can be cast at
        // alone in the same place.
        mesh.SceneObject.Layer = 1;
        for (var cast = 0; cast < 1000; cast++)
        {
            var (turn, size) = (Quaternion.Euler(RandomPoint(180)), Vector3.Abs(RandomPoint(4)) + Vector3.One);
            foreach (var each in new[] { box.Transform, mesh.Transform })
                (each.Rotation, each.LocalScale) = (turn, size * mirror);
            var origin = RandomPoint(1).Normalized * 10;
            var direction = RandomPoint(3) - origin;
            Assert.Equal(
                Collisions.SphereCast(origin, radius, direction, out var expected, layerMask: 1),
                Collisions.SphereCast(origin, radius, direction, out var hit, layerMask: 2)
            );
            AssertNear(expected.Point, hit.Point);
            AssertNear(expected.Normal, hit.Normal);
            // Cast from the centre, inside both shapes, so neither may be reported.
            Assert.False(Collisions.SphereCast(Vector3.Zero, radius, direction, out _));
        }
    }

    [Fact]
    public void ACastWithoutADirectionHitsNothing()
    {
        Add<BoxCollider>(new(0, 0, 2));
        // Proves that the box is in the way, so the misses below come from the bad input.
        Assert.True(Collisions.Raycast(Vector3.Zero, Vector3.Forward, out _));
        foreach (var direction in new[] { Vector3.Zero, Vector3.NaN })
            Assert.False(Collisions.SphereCast(Vector3.Zero, 1, direction, out _));
        Assert.Empty(Collisions.RaycastAll(Vector3.NaN, Vector3.Forward));
    }

    [Theory]
    [InlineData(typeof(BoxCollider), typeof(CapsuleCollider))]
    [InlineData(typeof(CapsuleCollider), typeof(CapsuleCollider))]
    [InlineData(typeof(SphereCollider), typeof(BoxCollider))]
    [InlineData(typeof(BoxCollider), typeof(BoxCollider))]
    public void ATriggerReportsEachColliderOfABody(Type triggerType, Type bodyType)
    {
        var area = Add<Witness>();
        var trigger = (Collider)area.SceneObject.AddComponent(triggerType);
        trigger.IsTrigger = true;
        // A collider without a body, right inside the trigger. The first Expect() shows that it
        // sends nothing.
        Add<BoxCollider>();
        var unit = Add<KinematicBody>(new(0, 0, 1.1f)).SceneObject;
        // Two colliders on one body, so each change is expected twice.
        unit.AddComponent(bodyType);
        unit.AddComponent(bodyType);

        Expect();
        unit.Transform.Position = new(0, 0, 0.9f);
        Expect("enter", "enter");
        Expect();
        // Off and on again with no step between: the colliders enter anew, and no exit is sent.
        trigger.Enabled = false;
        trigger.Enabled = true;
        Expect("enter", "enter");
        unit.Transform.Position = new(50, 0, 0);
        Expect("exit", "exit");
        unit.Transform.Position = Vector3.Zero;
        Expect("enter", "enter");
        // Destroying the body sends no exit.
        unit.DestroyNow();
        Expect();

        void Expect(params string[] events)
        {
            Host.Run(0.1f);
            Assert.Equal(events, area.Seen);
            area.Seen.Clear();
        }
    }

    private static Collider RandomCollider(int number)
    {
        Collider collider = (number % 3) switch
        {
            0 => Add<BoxCollider>(),
            1 => Add<SphereCollider>(),
            _ => Add<CapsuleCollider>(),
        };
        (collider as BoxCollider)?.Size =
            number == 0 ? new(40, 0.2f, 40) : Vector3.Abs(RandomPoint(2)) + new Vector3(0.1f);
        (collider as CapsuleCollider)?.Height = Rng.Range(0f, 4);
        collider.SceneObject.Layer = Rng.Range(0, 3);
        collider.Transform.SetPose(RandomPoint(20), Quaternion.Euler(RandomPoint(180)));
        // The scale is the same on the three axes, which Gap relies on when it multiplies by X
        // alone.
        collider.Transform.LocalScale = new(Rng.Range(2f, 4));
        return collider;
    }

    /// <summary>
    /// World distance from a point to the surface, taken in local space, where absolute values fold
    /// the symmetric shape into one corner. A capsule of height 3 has a core reaching 1 up: local
    /// (0, 2, 0) gives 2 - 1 - 0.5 = 0.5, or 1 at scale 2. Spheres and capsules count on a radius
    /// of 0.5; inside a box the gap is 0.
    /// </summary>
    private static float Gap(Collider collider, Vector3 point)
    {
        var local = Vector3.Abs(collider.Transform.InverseTransformPoint(point));
        var gap = collider switch
        {
            BoxCollider box => Vector3.Max(local - box.Size / 2, Vector3.Zero).Length(),
            CapsuleCollider capsule => (
                local with
                {
                    Y = Math.Max(0, local.Y - Math.Max(0, capsule.Height / 2 - 0.5f)),
                }
            ).Length() - 0.5f,
            _ => local.Length() - 0.5f,
        };
        return gap * collider.Transform.LocalScale.X;
    }
}
