using System.Collections.Immutable;

namespace ZV.Engine;

public sealed partial class Transform
{
    private Transform? _parent;
    private ImmutableArray<Transform> _children = [];

    /// <summary>Setting it keeps the world pose.</summary>
    public Transform? Parent
    {
        get => _parent;
        set => SetParent(value);
    }

    public Transform Root => _parent?.Root ?? this;

    /// <summary>A snapshot: children may be moved or destroyed while it is walked.</summary>
    public ImmutableArray<Transform> Children => _children;

    public int ChildCount => _children.Length;

    public int SiblingIndex
    {
        get => _parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (_parent is null)
                return;

            var others = _parent._children.Remove(this);
            _parent._children = others.Insert(Math.Clamp(value, 0, others.Length), this);
        }
    }

    /// <summary>The names from the root down, joined by slashes.</summary>
    public string Path => _parent is null ? Name : $"{_parent.Path}/{Name}";

    /// <summary>Differs whenever components or objects have come into the tree below, or left it.</summary>
    internal int TreeVersion { get; private set; }

    public Transform GetChild(int index) => _children[index];

    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        parent = parent.OrNull();
        if (IsDestroyed || ReferenceEquals(parent, _parent))
            return;
        if (parent is not null && parent.IsChildOf(this))
            throw new InvalidOperationException($"'{Path}' cannot become a child of '{parent.Path}'.");

        var (position, rotation, scale) = keepWorldPose ? (Position, Rotation, WorldScale) : default;
        LeaveParent();
        _parent = parent;
        parent?._children = parent._children.Add(this);
        parent?.TreeChanged();
        Invalidate();
        if (keepWorldPose)
        {
            SetPose(position, rotation);
            LocalScale = Divide(scale, parent?.WorldScale ?? Vector3.One);
        }
        SceneObject.Reparented();
    }

    /// <summary>True for the ancestor itself, too.</summary>
    public bool IsChildOf(Transform ancestor) =>
        ReferenceEquals(this, ancestor) || _parent?.IsChildOf(ancestor) == true;

    /// <summary>The child of that name, or the descendant at a path such as "Body/Head"; active or not.</summary>
    public Transform? Find(ReadOnlySpan<char> path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in _children)
        {
            if (name.SequenceEqual(child.Name) && (slash < 0 ? child : child.Find(path[(slash + 1)..])) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>This transform or the first under it of that name, in pre-order; active or not.</summary>
    public Transform? FindInTree(string name)
    {
        if (Name == name)
            return this;

        foreach (var child in _children)
        {
            if (child.FindInTree(name) is { } found)
                return found;
        }
        return null;
    }

    internal void BecomeRoot()
    {
        LeaveParent();
        _parent = null;
        Invalidate();
    }

    internal void LeaveParent()
    {
        _parent?._children = _parent._children.Remove(this);
        _parent?.TreeChanged();
    }

    internal void TreeChanged()
    {
        for (var each = this; each is not null; each = each._parent)
            each.TreeVersion++;
    }

    internal override void Dismantle() => Log.Error($"The transform of '{Name}' can only go with its object.");
}
