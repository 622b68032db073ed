/*
 * Holds what the kinds of area share: an active flag, a name, a direction and an optional visual
 * object. OnCreate takes name and direction once, so a later rename, rotation or
 * setRandomDirection does not change what GetAreaName and getDirection return. Register hands the
 * area to AreaManager, which must exist by then.
 */
namespace ZV;

/// <summary>A named place or volume of a map.</summary>
public abstract class Area : Behaviour
{
    public bool randomDirection = true;
    public SceneObject? visual;

    private string _areaName = "";
    private bool _activated = true;
    private Vector3 _direction = Vector3.Forward;

    public SceneObject? Visual
    {
        get => visual;
        set => visual = value;
    }

    /// <summary>Called once by whoever loaded the area.</summary>
    public virtual void Register() => AreaManager.Instance.addArea(this);

    public virtual void activate() => _activated = true;

    public virtual void deactivate() => _activated = false;

    public bool isActivated() => _activated;

    public Transform getTransform() => Transform;

    public Vector3 getPosition() => Transform.Position;

    public Vector3 getPosition2D() => Transform.Position.Flat;

    public Vector3 getDirection() => _direction;

    public string GetAreaName() => _areaName;

    public bool IsRandomDirection() => randomDirection;

    public void setRandomDirection(bool isRandomdir) => randomDirection = isRandomdir;

    public SceneObject? GetVisualObj() => visual;

    protected override void OnCreate()
    {
        // The field is passed by ref, so visual may be a different value afterwards.
        DesignMarker.Remove(ref visual, this, nameof(Area));
        _areaName = Name;
        // Without random direction the area faces where its transform does: an unrotated one gives
        // Vector3.Forward.
        _direction = randomDirection ? Rng.Heading : Transform.Rotation * Vector3.Forward;
    }

    /// <summary>Switches the active flag alone, for kinds whose base does more.</summary>
    protected void SetActivated(bool activated) => _activated = activated;
}
