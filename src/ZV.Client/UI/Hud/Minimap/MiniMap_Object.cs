/*
 * Places an icon on the map picture according to a point in the world. Init stores the handle, the
 * followed transform and the map's frame. After that the core asks UpdateCheck whether the marker
 * is due and, if so, calls DataUpdate, which passes the target's position to MoveTo. Derived
 * markers choose their depth, icon and pace in their own set-up, which comes after Init.
 */
namespace ZV.UI;

/// <summary>A marker on the minimap, which follows something in the world.</summary>
public abstract class MiniMap_Object(MiniMap_Object.Type type) : Behaviour
{
    [Runtime]
    protected Transform? _objTrans;
    protected MapFrame _frame;

    private const float ShortestInterval = 0.05f;
    private const float LongestInterval = 0.08f;

    private Vector2 _ratio;
    /// <summary>
    /// Null until the first move, so that even a target at the world's origin gets placed.
    /// </summary>
    private Vector3? _prePos;
    private Ticker _intervalCheckTimer;
    private float _intervalCheckTime;

    public enum Type
    {
        None,
        Hero,
        Npc,
        Monster,
        Gimmick,
    }

    public string Handle { get; set; } = "";

    protected Sprite Icon => field ??= GetComponent<Sprite>()!;

    public Type GetObjectType() => type;

    public Vector2 GetRatio() => _ratio;

    public string GetIconName() => Icon.SpriteName;

    public Transform? GetObjectTrans() => _objTrans.OrNull();

    public virtual void Init(string handle, Transform? follow, MapFrame frame)
    {
        (Handle, _objTrans, _frame) = (handle, follow, frame);
        // Starts with a random interval; a derived marker may ask for every tick afterwards.
        CheckEveryTick(false);
        if (follow != null)
            MoveTo(follow.Position);
    }

    /// <summary>
    /// The timer stands still while the marker is hidden, as the second test is then skipped.
    /// </summary>
    public virtual bool UpdateCheck(float elapsed_time) =>
        this.IsShown() && _intervalCheckTimer.Ticks(elapsed_time, _intervalCheckTime);

    public virtual void DataUpdate(float elapsed_time)
    {
        if (_objTrans != null)
            MoveTo(_objTrans.Position);
    }

    public virtual void Show() => this.SetShown(true);

    public virtual void Hide() => this.SetShown(false);

    public virtual void Destroy() => SceneObject.Destroy();

    public void SetClickCallback(Action<MiniMap_Object>? callback)
    {
        // A null callback leaves an earlier one in force.
        if (callback is not null)
            SceneObject.OnTap(() => callback(this), offset: false, replace: true);
    }

    protected virtual void _setDepth(int depth) => Icon.Depth = depth;

    /// <param name="size">0 for the sprite's own.</param>
    protected void _setIcon(string name, int size = 0)
    {
        // With an unchanged name the size is left as it is too, even if another one is asked for.
        if (name == Icon.SpriteName)
            return;

        Icon.SpriteName = name;
        if (size == 0)
            Icon.UseNaturalSize();
        else
            Icon.SetSize(size, size);
    }

    // The lesser markers take turns, each at an interval of its own.
    protected void CheckEveryTick(bool everyTick) =>
        _intervalCheckTime = everyTick ? 0 : Rng.Range(ShortestInterval, LongestInterval);

    protected void MoveTo(Vector3 world)
    {
        if (world == _prePos)
            return;

        (_prePos, _ratio) = (world, _frame.RatioOf(world));
        // On a picture of size 400, a ratio of 0.75, 0.25 gives 100, 100: right of the middle and
        // above it.
        Transform.LocalPosition = _frame.PlaceOf(_ratio);
    }
}
