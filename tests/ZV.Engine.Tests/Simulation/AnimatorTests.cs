/*
 * Checks Animator state times, cross-fades, bone writes and culling, along with clips imported
 * from glTF, lip sync and spring bones. The constructor gives the shared animator three clips that
 * move only X, so one number tells which clip is applied and how far it has run. Tests usually
 * start a state, step the host by frames of 0.125 s, and then compare normalized time and X. The
 * model, lip sync and spring tests build their own objects instead.
 */
using System.Numerics;

namespace ZV.Engine.Tests;

public sealed class AnimatorTests : SimulationTest
{
    private readonly Animator _animator;

    public AnimatorTests()
    {
        Host.FrameTime = 0.125f;
        _animator = Add<Animator>();
        // X stays at 0 in idle, climbs 4 a second to 8 in run, and stays at -4 in hit. The first
        // clip is the state the animator starts in.
        _animator.Controller = new AnimationSet
        {
            Clips = [Clip("idle", "0: 0; 1: 0"), Clip("run", "0: 0; 2: 8"), Clip("hit", "0: -4; 1: -4")],
        };
    }

    private float X => _animator.Transform.LocalPosition.X;

    [Fact]
    public void TimeRunsPastTheEndAndAPlayResetsItAtOnce()
    {
        _animator.Speed = 2;
        _animator.PlayFromSeconds("run", 0.5f);
        Assert.Equal(0.25f, _animator.CurrentState.NormalizedTime);
        // Ten steps at speed 2 add 2.5 s to the 0.5 s start. 3 s of a 2 s clip is 1.5, while X
        // holds at the last key.
        Host.Step(10);
        Assert.Equal((1.5f, 8), (_animator.CurrentState.NormalizedTime, X));

        Assert.False(_animator.Play("missing"));
        Assert.True(_animator.Play(Animator.StringToHash("run"), 0.5f));
        // Disabled, the animator writes no pose in the step. The state's time has already changed
        // to 0.5, but X keeps its 8.
        _animator.Enabled = false;
        Host.Step();
        Assert.Equal((0.5f, 8), (_animator.CurrentState.NormalizedTime, X));
    }

    [Fact]
    public void TheOldStateStaysCurrentDuringACrossFade()
    {
        Host.Step();
        _animator.CrossFade("hit", 0.5f);
        // Two steps are 0.25 s, half of the fade, so X is midway between 0 and -4.
        Host.Step(2);
        Assert.Equal(("idle", "hit", -2), (_animator.CurrentState.Name, _animator.NextState.Name, X));

        // Interrupted, by the same state: the pose goes on from where it was.
        _animator.CrossFade("hit", 0.5f);
        _animator.Sample();
        Assert.Equal((0, -2), (_animator.NextState.NormalizedTime, X));
        // Four steps complete the new fade of 0.5 s. Hit then becomes the current state, and its
        // time has counted from the second CrossFade.
        Host.Step(4);
        Assert.Equal((false, 0.5f, -4), (_animator.IsInTransition, _animator.CurrentState.NormalizedTime, X));
    }

    [Fact]
    public void BonesAreRewrittenEachFrame()
    {
        var head = new SceneObject("Head", _animator.Transform).Transform;
        _animator.Controller!.Bones.Add("Head");
        Host.Step();
        // A turn made between frames does not add up: the next step puts the bone back to the
        // rotation it had when created.
        head.Rotate(new(30, 0, 0));
        Host.Step();
        Assert.Equal(Quaternion.Identity, head.LocalRotation);
    }

    [Fact]
    public void TimeRunsOnWhileTheModelIsOffScreen()
    {
        _animator.SceneObject.AddComponent<MeshRenderer>().Mesh = StockMeshes.Cube;
        _animator.CullWhenOffScreen = true;
        Host.Step();
        _animator.Play("run");
        Host.Step(8);
        // One second of the 2 s clip has passed, yet X is untouched because no camera sees the
        // cube.
        Assert.Equal((0.5f, 0), (_animator.CurrentState.NormalizedTime, X));
        Add<Camera>(new(0, 0, -10));
        Host.Step();
        // In view again, the pose jumps to the time reached: 1.125 s at 4 a second is 4.5.
        Assert.Equal(4.5f, X);
    }

    [Theory]
    [InlineData("LINEAR")]
    [InlineData("CUBICSPLINE")]
    public void AModelBringsItsClipsMirroredLikeItsNodes(string interpolation)
    {
        // Two times; then two positions, or each of them between its tangents.
        float[] keys =
            interpolation == "LINEAR" ? [0, 2, 0, 0, 0, 4, 0, 8] : [0, 2, .. new float[12], 4, 0, 8, 0, 0, 0];
        var data = Convert.ToBase64String([.. keys.SelectMany(BitConverter.GetBytes)]);
        var model = $$"""
            { "asset": { "version": "2.0" }, "scenes": [{ "nodes": [0] }],
              "nodes": [{ "name": "Root", "children": [1] }, { "name": "Wolf" }],
              "buffers": [{ "byteLength": {{keys.Length
                * 4}}, "uri": "data:application/octet-stream;base64,{{data}}" }],
              "bufferViews": [{ "buffer": 0, "byteLength": {{keys.Length * 4}} }],
              "accessors": [
                { "bufferView": 0, "componentType": 5126, "count": 2, "type": "SCALAR", "min": [0], "max": [2] },
                { "bufferView": 0, "byteOffset": 8, "componentType": 5126, "count": {{(keys.Length - 2)
                / 3}}, "type": "VEC3" }],
              "animations": [{ "name": "N_RUN", "extras": { "loop": true },
                "samplers": [{ "input": 0, "output": 1, "interpolation": "{{interpolation}}" }],
                "channels": [{ "sampler": 0, "target": { "node": 1, "path": "translation" } }] }] }
            """;
        Resources.Add(FileOf("Wolf.gltf", model));
        // The pack lists the model twice, but its clips must come in once.
        Resources.Add(FileOf("Pack.animations", "Wolf\nWolf\n"));
        var wolf = Resources.Load<Template>("Wolf")!.Instantiate().GetComponent<Animator>()!;
        Host.Run(3);
        // 3 s into a looped 2 s clip is 1 s, which gives (2, 0, 4) in the file. X changes sign on
        // import.
        AssertNear(new(-2, 0, 4), wolf.Transform.Find("Root/Wolf")!.Position);
        Assert.Equal(["Wolf", "Root"], wolf.Controller!.Bones);
        Assert.Equal(wolf.Clips, Resources.Load<AnimationSet>("Pack")!.Clips);
    }

    [Fact]
    public void LipSyncMovesTheMouthAndLeavesTheFaceAsItWas()
    {
        var face = Add<SkinnedMeshRenderer>();
        face.Mesh = new Mesh { BlendShapes = [new("ah", [], []), new("oh", [], [])] };
        face.SetBlendShapeWeight(1, 10);
        var player = Add<LipSyncPlayer>();
        player.SceneObject.AddComponent<BlendShapeDriver>().Target = face;
        // A mark without a weight counts as 100. At 0.375 s, halfway between the marks, ah has
        // fallen to 50 and oh has risen to 30; the face's own 10 is not mixed in, but comes back
        // at the end.
        player.Play(new LipSyncClip { Marks = MarkupValues.Parse<List<LipSyncMark>>("0.25 ah, 0.5 oh 60") });
        Host.Step(3);
        Assert.Equal((50, 30), (face.GetBlendShapeWeight(0), face.GetBlendShapeWeight(1)));
        Host.Run(1);
        Assert.Equal((0, 10, false), (face.GetBlendShapeWeight(0), face.GetBlendShapeWeight(1), player.IsPlaying));
    }

    [Fact]
    public void ARebindReturnsToTheFirstState()
    {
        _animator.Play("run");
        Host.Run(0.5f);
        _animator.Rebind();
        // No step follows the rebind, so it must put the pose back by itself.
        Assert.Equal((0, "idle"), (X, _animator.CurrentState.Name));
    }

    [Fact]
    public void ASpringBoneTrailsAndSettles()
    {
        Host.FrameTime = 1f / 60;
        var root = new SceneObject("Hair").Transform;
        var tip = new SceneObject("Tip", root) { Transform = { LocalPosition = Vector3.Down } }.Transform;
        var spring = root.SceneObject.AddComponent<SpringBone>();
        Swing(3, 0.2f);
        Assert.True(tip.Position.X < root.Position.X - 0.2f);
        Assert.Equal(1, Vector3.Distance(tip.Position, root.Position), 0.001);
        Swing(300, 0);
        AssertNear(root.Position + Vector3.Down, tip.Position);
        // A leap of 100 in one frame carries the tip along at rest, without any swing.
        Swing(1, 100);
        AssertNear(root.Position + Vector3.Down, tip.Position);

        // Moves the root first and then calls both updates by hand, since the host is not stepped
        // here.
        void Swing(int frames, float pace)
        {
            for (var i = 0; i < frames; i++)
            {
                root.Position += Vector3.Right * pace;
                spring.Update(Host.FrameTime);
                spring.LateUpdate(Host.FrameTime);
            }
        }
    }
}
