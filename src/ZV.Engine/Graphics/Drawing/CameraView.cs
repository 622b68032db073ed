/*
 * Turns the running renderers, projectors and quad batches into one sorted list of draw items.
 * Collect empties the view through Begin, copies the camera's state and gathers the lights; then
 * Cull tests each renderer and hands this view to those that matter, which add items through
 * AddMesh or AddQuads. Both rely on the bounds and flags that Cull sets just before. Projectors
 * come after the renderers, because they draw on the receivers that Cull has noted. Graphics uses
 * one view for all its cameras, so items hold good only until the next Begin.
 */
namespace ZV.Engine;

/// <summary>Everything that one camera draws, culled and in order. It is filled anew for each camera.</summary>
public sealed partial class CameraView
{
    private static readonly Comparison<DrawItem> _byOrder = (a, b) => a.Order.CompareTo(b.Order);

    /// <summary>
    /// Items are reused from view to view: the first _used of them are handed out, the rest are
    /// reset and free.
    /// </summary>
    private readonly List<DrawItem> _pool = [];
    private readonly List<(MeshRenderer Renderer, Bounds Bounds)> _receivers = [];
    private int _used;

    // About the renderer that is being submitted.
    private Bounds _bounds;
    private bool _inView;
    /// <summary>
    /// Apart from _inView, since a thing outside the picture can still throw a shadow into it.
    /// </summary>
    private bool _inShadowView;

    public RenderTexture? Target { get; private set; }
    public (int X, int Y, int Width, int Height) Viewport { get; private set; }
    public ClearMode ClearMode { get; private set; }
    public Color Background { get; private set; }

    /// <summary>The image effects will read the depth.</summary>
    public bool KeepsDepth { get; private set; }

    /// <summary>The image effects will read the motion.</summary>
    public bool KeepsMotion { get; private set; }
    public Matrix4x4 ViewProjection { get; private set; }

    /// <summary>Leads from where this view shows a point to where the frame before would have shown it.</summary>
    public Matrix4x4 ToLastView { get; private set; }
    public Vector3 Position { get; private set; }
    public Quaternion Rotation { get; private set; }
    public Vector3 Forward { get; private set; }

    /// <summary>Props that fade do so where they stand between this place and the camera.</summary>
    public Vector3 Subject { get; private set; }
    public List<DrawItem> Items { get; } = [];

    /// <summary>The solid things among them that have themselves moved, in views that keep the motion.</summary>
    public List<DrawItem> Moved { get; } = [];

    /// <summary>An empty view that blackens the screen.</summary>
    internal void Blank()
    {
        Begin(null, new Rect(Vector2.Zero, Screen.Size));
        (ClearMode, Background) = (ClearMode.Color, Color.Black);
        // Collect may have left these on for the camera before.
        KeepsDepth = KeepsMotion = false;
    }

    internal void Collect(Camera camera, RenderTexture? target, Rect viewport)
    {
        Begin(target, viewport);
        (ClearMode, Background) = (camera.ClearMode, camera.Background);
        // Any flag keeps the depth, so motion vectors alone turn on both.
        KeepsDepth = camera.DepthTextures != DepthTextures.None;
        KeepsMotion = (camera.DepthTextures & DepthTextures.MotionVectors) != 0;
        Position = camera.Transform.Position;
        Rotation = camera.Transform.Rotation;
        Forward = camera.Transform.Forward;
        Subject = camera.Subject ?? Position;
        ViewProjection = camera.ViewProjection;
        if (KeepsMotion)
            ToLastView = LeadBack(camera.Trace.Follow(ViewProjection));
        CollectLights(camera);

        var frustum = new Frustum(ViewProjection);
        foreach (var renderer in Renderer.Running)
        {
            if (camera.Sees(renderer.SceneObject.Layer))
                Cull(renderer, frustum);
        }
        foreach (var projector in Projector.Running)
        {
            if (camera.Sees(projector.SceneObject.Layer))
                Project(projector, frustum);
        }
        foreach (var batch in QuadBatch.Shown)
        {
            if (camera.Sees(batch.Layer) && batch is { Count: > 0, Alpha: > 0 })
                AddBatch(batch);
        }

        // Known only after all culling, which itself reads the light. When no item in view takes
        // shadows, the view counts as having none.
        if (!Items.Exists(static item => item.Shadowed))
            Shadows.Light = null;
        // List.Sort may swap equals, but the arrival number in Order makes each key unique, so the
        // result is stable.
        Items.Sort(_byOrder);
    }

    internal void AddMesh(
        Renderer renderer,
        Mesh mesh,
        Matrix4x4 model,
        Vector4 tint,
        Vector4[]? bones = null,
        Vector4[]? lastBones = null
    )
    {
        var materials = renderer.Materials;
        // Followed once for all submeshes. The trace gives the same earlier matrix however often
        // it is asked in a frame, so several cameras agree; a renderer not followed in the frame
        // before gets its present matrix, which means no motion.
        var lastModel = KeepsMotion ? renderer.Trace.Follow(model) : model;
        for (var i = 0; i < mesh.SubMeshes.Length; i++)
        {
            if (mesh.SubMeshes[i].Count == 0)
                continue;

            var item = NewItem();
            (item.Mesh, item.Range, item.Model, item.Tint, item.Bones) = (mesh, mesh.SubMeshes[i], model, tint, bones);
            (item.LastModel, item.LastBones) = (lastModel, lastBones);
            // The last material serves all submeshes beyond the list: three submeshes with two
            // materials use 0, 1 and 1.
            Add(
                item,
                renderer,
                materials.Length == 0 ? StockMaterials.Lit : materials[Math.Min(i, materials.Length - 1)]
            );
        }
    }

    /// <param name="quads">In the world's space.</param>
    internal void AddQuads(Renderer renderer, QuadList quads, Material material)
    {
        var item = NewItem();
        item.Quads = quads;
        Add(item, renderer, material);
    }

    private static bool IsSolid(Material material) =>
        material.Shader.Program == ShaderProgram.Surface && !material.Shader.Has(ShaderFeatures.Transparent);

    // Reckoned from the camera, where the numbers are small: far from the origin they would be too coarse.
    private Matrix4x4 LeadBack(Matrix4x4 lastViewProjection)
    {
        // The product reads from left to right: from this view's picture to a place relative to
        // the camera, to the world, to the last view's picture. If there is no inverse, the
        // identity stands for no motion.
        var fromCamera = Matrix4x4.CreateTranslation(Position);
        return Matrix4x4.Invert(fromCamera * ViewProjection, out var back)
            ? back * fromCamera * lastViewProjection
            : Matrix4x4.Identity;
    }

    private void Begin(RenderTexture? target, Rect viewport)
    {
        Target = target;
        Viewport = ((int)viewport.X, (int)viewport.Y, (int)viewport.Width, (int)viewport.Height);
        // Resetting here also lets go of the meshes and materials that the last view's items held.
        while (_used > 0)
            _pool[--_used].Reset();
        Items.Clear();
        Moved.Clear();
        _receivers.Clear();
        Shadows.Casters.Clear();
        Shadows.Light = null;
    }

    private DrawItem NewItem()
    {
        // The pool grows to the largest number of items needed at once. A new item is reset too,
        // because its drawing defaults, such as a white tint, are set there.
        if (_used == _pool.Count)
        {
            _pool.Add(new DrawItem());
            _pool[_used].Reset();
        }
        return _pool[_used++];
    }

    private void Cull(Renderer renderer, Frustum frustum)
    {
        _bounds = renderer.Bounds;
        // Clamping gives the point of the box nearest to the camera, or the camera's own place
        // when it is inside, so a large thing stays until its near side is too far. Beyond that it
        // casts no shadow either.
        if (Vector3.Distance(Position, Vector3.Clamp(Position, _bounds.Min, _bounds.Max)) > renderer.DrawDistance)
            return;

        // A picture with a clear background is laid over something else, which the sky would hide.
        _inView = renderer.IsSky ? Target is null || Background.A > 0 : frustum.Touches(_bounds);
        _inShadowView =
            renderer.CastsShadows
            && Shadows.Light is { } sun
            && Layers.Includes(sun.CullingMask, renderer.SceneObject.Layer)
            && Shadows.Frustum.Touches(_bounds);
        if (_inView || _inShadowView)
            renderer.Submit(this);
        if (
            _inView
            && renderer is MeshRenderer { Mesh: not null } rigid
            && IsSolid(rigid.Material ?? StockMaterials.Lit)
        )
            _receivers.Add((rigid, _bounds));
    }

    private void Add(DrawItem item, Renderer renderer, Material material)
    {
        (item.Material, item.Overrides) = (material, renderer.Overrides);
        // Comes before the test of _inView, so that things out of the picture still cast. An item
        // may stand in both lists.
        if (_inShadowView && IsSolid(material))
            Shadows.Casters.Add(item);
        if (!_inView)
            return;
        if (KeepsMotion && item.HasMoved && IsSolid(material))
            Moved.Add(item);
        Illuminate(item, renderer, material.Shader);
        // All submeshes of a renderer share the depth of its centre; with equal queues they keep
        // the order in which they were added.
        Enqueue(item, renderer.SortingOrder, material.RenderQueue, Vector3.Dot(_bounds.Center - Position, Forward));
    }

    private void AddBatch(QuadBatch batch)
    {
        var item = NewItem();
        item.Quads = batch;
        Enqueue(
            item,
            batch.SortingOrder,
            batch.RenderQueue,
            Vector3.Dot(batch.LocalToWorld.Translation - Position, Forward)
        );
    }

    private void Enqueue(DrawItem item, int sortingOrder, int queue, float depth)
    {
        // Compared from left to right. Opaque things go from near to far, so that the depth test
        // can spare hidden pixels; the others go from far to near, so that they blend over what is
        // behind them: depths 5 and 20 become -5 and -20, and 20 is drawn first.
        item.Order = (sortingOrder, queue, queue <= RenderQueues.LastOpaque ? depth : -depth, Items.Count);
        Items.Add(item);
    }

    private void Project(Projector projector, Frustum frustum)
    {
        var boxToWorld = projector.BoxToWorld;
        var box = Bounds.FromMinMax(Vector3.Zero, Vector3.One).Transformed(boxToWorld);
        // A box flattened to no volume has no inverse and projects nothing.
        if (!frustum.Touches(box) || !Matrix4x4.Invert(boxToWorld, out var worldToBox))
            return;

        var material = projector.Material ?? StockMaterials.BlobShadow;
        foreach (var (receiver, bounds) in _receivers)
        {
            if (Layers.Includes(projector.IgnoreMask, receiver.SceneObject.Layer) || !bounds.Intersects(box))
                continue;

            // The box goes into the mesh's space once, instead of every cluster going into the
            // world's.
            var localBox = box.Transformed(receiver.Transform.WorldToLocal);
            DrawItem? run = null;
            foreach (var (range, clusterBounds) in receiver.Mesh!.Clusters)
            {
                if (!clusterBounds.Intersects(localBox))
                    continue;
                // Neighbouring clusters share a draw call: a run that ends at 30 takes in a
                // cluster of 12 that starts there. A skipped cluster leaves a gap, and the next
                // one begins a new run. The run is already in Items, but its order does not depend
                // on its range, so it may still grow.
                if (run?.Range.End == range.Start)
                {
                    run.Range = run.Range with { Count = run.Range.Count + range.Count };
                    continue;
                }
                run = NewItem();
                (run.Mesh, run.Range, run.Model) = (receiver.Mesh, range, receiver.Transform.LocalToWorld);
                (run.Material, run.WorldToProjector) = (material, worldToBox);
                Enqueue(run, receiver.SortingOrder, material.RenderQueue, 0);
            }
        }
    }
}
