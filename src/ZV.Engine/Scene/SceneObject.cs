namespace ZV.Engine;

/// <summary>A node of the scene: a name, a transform and components.</summary>
public sealed partial class SceneObject : EngineObject
{
    public const string Untagged = "Untagged";

    private bool _ending;

    /// <summary>Creates an active object at the root of the scene.</summary>
    public SceneObject(string name = "Object")
        : this(name, dormant: false) { }

    /// <summary>Creates an active child at its parent's origin and on its parent's layer.</summary>
    public SceneObject(string name, Transform? parent)
        : this(name, dormant: false)
    {
        if (parent is null)
            return;

        Layer = parent.SceneObject.Layer;
        Transform.SetParent(parent, keepWorldPose: false);
    }

    public Transform Transform { get; }

    /// <summary>One of <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    public string Tag { get; set; } = Untagged;

    public bool ActiveSelf { get; private set; } = true;

    /// <summary>Whether the object and all its ancestors are active, and in the scene.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>Keeps a root object, and whatever is under it then, when another scene is loaded.</summary>
    public bool SurvivesSceneChange { get; set; }

    internal bool IsDormantRoot { get; private set; }

    /// <summary>
    /// Whether the object is one of the scene's roots. A dormant tree never is, so any thread may build one.
    /// </summary>
    private bool IsRoot
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            if (value)
                Scenes.RootList.Add(this);
            else
                Scenes.RootList.Remove(this);
        }
    }

    /// <summary>
    /// Creates a root outside the scene. No hook runs in its tree: build it, then make a template of it.
    /// </summary>
    public static SceneObject Dormant(string name) => new(name, dormant: true);

    public void SetActive(bool active)
    {
        if (ActiveSelf == active || IsDestroyed)
            return;

        ActiveSelf = active;
        RefreshActive();
    }

    /// <summary>Puts the object and everything under it on a layer.</summary>
    public void SetLayerOfTree(int layer)
    {
        Layer = layer;
        foreach (var child in Transform.Children)
            child.SceneObject.SetLayerOfTree(layer);
    }

    /// <summary>Copies the tree into the scene, keeping its name and local pose, and runs its creation hooks.</summary>
    public SceneObject Instantiate(Transform? parent = null)
    {
        var copy = CopyDormant();
        copy.Wake(parent);
        return copy;
    }

    /// <summary>Copies the tree to a place in the world; its creation hooks already see it there.</summary>
    public SceneObject Instantiate(Vector3 position, Quaternion rotation)
    {
        var copy = CopyDormant();
        copy.Transform.SetPose(position, rotation);
        copy.Wake();
        return copy;
    }

    /// <summary>Copies the tree without putting the copy into the scene.</summary>
    public SceneObject CopyDormant() => CopyMap.CopyTree(this);

    /// <summary>Brings a dormant root into the scene, or under a parent.</summary>
    public void Wake(Transform? parent = null)
    {
        if (parent is not null)
            Transform.SetParent(parent, keepWorldPose: false);
        else if (IsDormantRoot)
            Reparented();
    }

    /// <summary>Makes roots of a dormant object's children; all are in the scene before the first hook runs.</summary>
    internal void WakeChildren()
    {
        List<Component> woken = [];
        foreach (var child in Transform.Children)
        {
            child.BecomeRoot();
            child.SceneObject.IsRoot = true;
            if (child.SceneObject.ActiveSelf)
                child.SceneObject.Spread(true, woken);
        }
        Announce(true, woken);
    }

    internal void Reparented()
    {
        IsDormantRoot = false;
        IsRoot = Transform.Parent is null;

        var wasActive = ActiveInHierarchy;
        RefreshActive();
        if (!wasActive || !ActiveInHierarchy)
            return;

        using var moved = Scratch<Component>.Rent();
        GetComponentsInChildren(moved.Items);
        foreach (var component in moved.Items)
            component.ParentChanged();
    }

    internal override void Dismantle()
    {
        if (_ending || IsDestroyed)
            return;

        _ending = true;

        // Every hook of the tree runs while the whole tree still counts as alive.
        using var components = Scratch<Component>.Rent();
        int count;
        do
        {
            count = components.Items.Count;
            components.Items.Clear();
            GetComponentsInChildren(components.Items, includeInactive: true);
            foreach (var component in components.Items)
            {
                if (component.Transform.IsChildOf(Transform))
                    component.End();
            }
        } while (components.Items.Count != count);

        MarkTreeDestroyed();
        Transform.LeaveParent();
        IsRoot = false;
    }

    private SceneObject(string name, bool dormant)
    {
        Name = name;
        Transform = new Transform { SceneObject = this };
        _components = [Transform];
        IsDormantRoot = dormant;
        IsRoot = ActiveInHierarchy = !dormant;
    }

    private static void Announce(bool active, List<Component> changed)
    {
        foreach (var component in changed)
        {
            if (active)
                component.Create();
            else
                component.ObjectDeactivated();
        }
        foreach (var component in changed)
            component.Refresh();
    }

    private void MarkTreeDestroyed()
    {
        IsDestroyed = true;
        ActiveInHierarchy = false;
        foreach (var component in _components)
            component.MarkDestroyed();
        foreach (var child in Transform.Children)
            child.SceneObject.MarkTreeDestroyed();
    }

    private void RefreshActive()
    {
        var active = ActiveSelf && (Transform.Parent?.SceneObject.ActiveInHierarchy ?? !IsDormantRoot);
        if (active == ActiveInHierarchy)
            return;

        using var changed = Scratch<Component>.Rent();
        Spread(active, changed.Items);
        Announce(active, changed.Items);
    }

    private void Spread(bool active, List<Component> changed)
    {
        ActiveInHierarchy = active;
        changed.AddRange(_components);
        foreach (var child in Transform.Children)
        {
            if (child.SceneObject.ActiveSelf)
                child.SceneObject.Spread(active, changed);
        }
    }
}
