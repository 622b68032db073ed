/*
 * Fixes the conventions for rotation, parenting and curves with hand-computed numbers. Transforms
 * and quaternions are compared within small tolerances, since their results carry rounding errors.
 */
using System.Numerics;

namespace ZV.Engine.Tests;

public sealed class SpaceTests : EngineTest
{
    /// <summary>
    /// Positive pitch looks down, and yaw 90 turns forward to +x. Angles come back between 0 and
    /// 360, so an upward tilt of 30 degrees reads 330. At pitch 90, yaw and roll share an axis, and
    /// the turn must be reported as yaw.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 40, 0, 0, -1, 0)]
    [InlineData(0, 180, 30, 0, 0, -1)]
    [InlineData(330, 270, 0, -0.866f, 0.5f, 0)]
    public void AnglesTurnTheWayTheGameExpects(float pitch, float yaw, float roll, float x, float y, float z)
    {
        var (rotation, forward) = (Quaternion.Euler(pitch, yaw, roll), new Vector3(x, y, z));
        Assert.True((rotation * Vector3.Forward).IsNear(forward, 1e-3f));
        Assert.True(rotation.EulerAngles.IsNear(new(pitch, yaw, roll), 0.05f), rotation.EulerAngles.ToString());
        Assert.True(Quaternion.Angle(rotation, Quaternion.LookRotation(forward, rotation * Vector3.Up)) < 0.05f);
        Assert.True((Quaternion.FromTo(Vector3.Forward, forward) * Vector3.Forward).IsNear(forward, 1e-3f));
    }

    [Fact]
    public void ReparentingKeepsTheWorldPoseAndChildrenFollow()
    {
        var (parent, child) = (new SceneObject().Transform, new SceneObject().Transform);
        parent.SetPose(new(10, 0, 0), Quaternion.Euler(0, 90, 0));
        parent.LocalScale = new(2);
        child.Position = new(14, 0, 0);

        child.Parent = parent;
        // The child is 4 units along x from the parent, which is the parent's forward axis, and
        // the scale of 2 halves that to a local z of 2.
        Assert.True(
            child.LocalPosition.IsNear(new(0, 0, 2), 1e-4f)
                && child.WorldScale == Vector3.One
                && child.Forward.IsNear(Vector3.Forward)
        );

        parent.Position = Vector3.Zero;
        Assert.True(child.Position.IsNear(new(4, 0, 0), 1e-4f));
        // A transform cannot be placed under its own descendant.
        Assert.Throws<InvalidOperationException>(() => parent.Parent = child);
    }

    /// <summary>
    /// A key is time, value and optional slope. With flat slopes, time 0.25 gives 3·0.25² − 2·0.25³
    /// = 0.15625. Past the end the last value holds, loop maps 2.25 to 0.25, and pingpong maps 1.25
    /// back to 0.75.
    /// </summary>
    [Theory]
    [InlineData("0 0 0, 1 1 0", 0.25f, 0.15625f)]
    [InlineData("0 0 2, 2 0 -2", 1, 1)]
    [InlineData("0 0, 1 4, 3 0", 2, 2)]
    [InlineData("0 0, 1 4", 9, 4)]
    [InlineData("loop: 0 0, 1 4", 2.25f, 1)]
    [InlineData("pingpong: 0 0, 1 4", 1.25f, 3)]
    public void CurvesFollowTheirSlopesAndWrap(string keys, float time, float expected) =>
        Assert.Equal(expected, MarkupValues.Parse<Curve>(keys).Evaluate(time), 4);
}
