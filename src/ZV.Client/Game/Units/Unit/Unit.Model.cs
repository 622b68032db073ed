/*
 * Builds a unit in two steps: a root with colliders that is there at once, and a model that goes
 * under it when loaded. appear makes the root, stores the description and calls _buildModel, which
 * passes the asset, now or later, to _modelLoadCompleted. From there TryAdopt calls InitModel,
 * which settles layer, scale and body size before bones, animation and the load callback. Place
 * and facing belong to the root, so the unit can be moved and turned while _model is still null.
 */
namespace ZV;

// The root object with its colliders, and the model under it.
public partial class Unit
{
    protected const string ModelName = "Model";
    private const float HeightPerRadius = 3;
    /// <summary>
    /// Stands for "no layer chosen yet", in which case InitModel takes the layer that the asset
    /// came with.
    /// </summary>
    private const int ModelsOwnLayer = -1;

    protected SceneObject? _root;
    protected SceneObject? _model;

    /// <summary>Set from <see cref="appear"/> on, and still readable after the root is gone.</summary>
    protected Transform _root_transform = null!;
    protected CapsuleCollider? _collider;
    /// <summary>
    /// The scale that the asset came with. setScale multiplies this and not the current scale, so
    /// repeated calls do not build up.
    /// </summary>
    protected Vector3 _origin_scale = Vector3.One;
    protected ModelLoadCompleteCallback? _loadcompleted_callback;

    /// <summary>
    /// Keeps the constant radius given in appear, as FitBody resizes only the other capsule.
    /// </summary>
    private CapsuleCollider? _collider_small;
    private int _layer = ModelsOwnLayer;

    public SceneObject? Model => _model;

    /// <summary>Null once the unit has disappeared, and for a fairy dummy.</summary>
    public SceneObject getRootObject() => _root!;

    public Transform getRootTransform() => _root_transform;

    public CapsuleCollider? getCollider() => _collider;

    public bool isLoadCompleted() => _model != null;

    public virtual void appear(UnitDescription desc, bool async, ModelLoadCompleteCallback? callback)
    {
        _root = new SceneObject(_unitType.ToString());
        _root_transform = _root.Transform;
        _collider = AddCapsule(_root, desc.Radius);
        _collider_small = AddCapsule(_root, Constants.COLLIDER_RADIUS_FOR_MOVING_ATK);
        _root.AddComponent<KinematicBody>();
        _root.AddComponent<UnitColliderData>().OwnerUnit = new UnitRef(this);

        // These fields must be set before _buildModel, because a synchronous load runs InitModel
        // and the callback before appear returns.
        UnitIdx = desc.InstantIdx;
        ZParamID = desc.ZParamID;
        _description = desc;
        _loadcompleted_callback = callback;
        _buildModel(desc.ModelFileName, async);
    }

    public void enableCollider() => SwitchColliders(true);

    public void disableCollider() => SwitchColliders(false);

    public int getLayer() => _layer;

    public void setLayer(string layer) => setLayer(Layers.Find(layer));

    /// <summary>A model that is still loading takes the layer on arrival.</summary>
    public void setLayer(int layer)
    {
        _layer = layer;
        // The root changes layer together with the model, so it too waits until there is one.
        if (_model != null)
            _model.Layer = _root_transform.SceneObject.Layer = layer;
    }

    public Vector3 getModelPosition() => _model.OrNull()?.Transform.Position ?? getPosition();

    public void setModelPosition(Vector3 position) => _model.OrNull()?.Transform.Position = position;

    public void setModelRotation(Quaternion rotation) => _model.OrNull()?.Transform.Rotation = rotation;

    public void resetModelPosition()
    {
        if (_model != null)
            PutUnder(_root_transform, _model, Vector3.One);
    }

    public float getScale() => _description.Scale;

    /// <summary>
    /// Includes the scale that the asset came with, which getScale leaves out: an asset scale of 2
    /// with a factor of 1.5 gives 3 here and 1.5 there. Only X is read, so it speaks for all axes.
    /// </summary>
    public float getActuallyScale() => _model.OrNull()?.Transform.LocalScale.X ?? _description.Scale;

    public void setScale(float scale)
    {
        _model.OrNull()?.Transform.LocalScale = _origin_scale * scale;
        // Kept even without a model, so that InitModel can apply the factor on arrival.
        _description.Scale = scale;
    }

    /// <summary>Adopts a loaded model. One without an animator gets no bones, timeline or load callback.</summary>
    public void InitModel(SceneObject asset)
    {
        _model = asset;
        // setLayer stores what it is given, so from here on the asset's own layer counts as the
        // chosen one.
        setLayer(_layer == ModelsOwnLayer ? asset.Layer : _layer);
        // Must be read before PutUnder, which overwrites the local scale.
        _origin_scale = asset.Transform.LocalScale;
        // A factor of 0 counts as not set and leaves the asset's own scale.
        PutUnder(_root_transform, asset, _description.Scale == 0 ? _origin_scale : _origin_scale * _description.Scale);
        FitBody(asset);
        if (asset.GetComponent<Animator>() is not { } animator)
            return;

        // Bones come before the animation, because starting it runs the timeline's setup track,
        // and effect events can name bones.
        CollectBones(asset);
        StartAnimation(animator);
        AdoptSpringBones(asset);
        // Catches up an effector that was attached while the model was still loading.
        _bone_effector?.reset(new UnitRef(this));
        _loadCompletedCallback();

        // The callback may have given the unit its tag.
        if (!IsShowUnitTag())
            EnableUnitTag(false);
    }

    protected virtual string _getModelPath() => "";

    protected virtual void _buildModel(string model_name, bool async)
    {
        // A unit without a model name keeps just its root, and its load callback is not called.
        if (string.IsNullOrEmpty(model_name))
            return;

        if (async)
            ResourceManager.Instance.LoadAsync(
                _getModelPath(),
                model_name,
                asset => _modelLoadCompleted(asset as SceneObject)
            );
        else
            _modelLoadCompleted(ResourceManager.Instance.Load(_getModelPath(), model_name) as SceneObject);
    }

    protected virtual void _modelLoadCompleted(SceneObject? asset) => TryAdopt(asset, _isFieldUnit);

    protected virtual void _loadCompletedCallback() => _loadcompleted_callback?.Invoke(new UnitRef(this));

    protected virtual void _unloadAsset(bool with_texture) => _root.Destroy();

    /// <summary>Sets up a loaded model and its renderer; destroys the model when the unit has left meanwhile.</summary>
    protected bool TryAdopt(SceneObject? asset, bool distanceLod)
    {
        if (_root == null || asset == null)
        {
            asset.Destroy();
            // False tells an override, such as the one in Trap, to skip the steps that need a
            // model.
            return false;
        }

        InitModel(asset);
        InitRenderManager(new UnitRef(this), _unitType, distanceLod, true);
        return true;
    }

    private static CapsuleCollider AddCapsule(SceneObject root, float radius)
    {
        var capsule = root.AddComponent<CapsuleCollider>();
        capsule.Height = Config.DefaultColliderHeight;
        capsule.Center = Vector3.Up * Config.DefaultColliderCenterHeight;
        capsule.Radius = radius;
        return capsule;
    }

    private static void PutUnder(Transform parent, SceneObject child, Vector3 scale)
    {
        // The pose is reset after parenting so that it is relative to the new parent. The scale
        // comes last, so nothing the reset does to it can remain.
        child.Transform.SetParent(parent, keepWorldPose: false);
        child.Transform.ResetLocalPose();
        child.Transform.LocalScale = scale;
    }

    private void FitBody(SceneObject model)
    {
        // Scaled in place, so setMoveAgent later reads the scaled value. Radius 0.5 at scale 2
        // becomes 1, and a model without a capsule then gets height 3.
        _description.Radius *= _description.Scale;
        var radius = _description.Radius;
        var own = model.GetComponent<CapsuleCollider>();
        // The model's own capsule only lends its height; switched off, it does not collide
        // alongside the root's.
        own?.Enabled = false;
        _collider?.Radius = radius;
        _collider?.Height = own is null ? HeightPerRadius * radius : own.Height * _description.Scale;
        // Serves an agent set before the model arrived; setMoveAgent passes the radius to one set
        // later.
        _move_agent?.SetRadius(radius);
    }

    private void SwitchColliders(bool on)
    {
        _collider.OrNull()?.Enabled = on;
        _collider_small.OrNull()?.Enabled = on;
    }
}
