namespace ZV.Engine;

/// <summary>
/// Flat quads of one texture, drawn in one call by every camera that sees their layer for as long as they are visible.
/// Batches and renderers are drawn by sorting order, then render queue. Quads ignore depth, light and fog.
/// </summary>
public sealed class QuadBatch : QuadList
{
    internal static readonly LiveList<QuadBatch> Shown = [];

    static QuadBatch() => Frame.Resetting += () => Shown.ToList().ForEach(batch => batch.Visible = false);

    /// <summary>Without a texture the quads are plain colour.</summary>
    public Texture? Texture { get; set; }
    public QuadStyle Style { get; set; }
    public Matrix4x4 LocalToWorld { get; set; } = Matrix4x4.Identity;
    public int Layer { get; set; }
    public int SortingOrder { get; set; }
    public int RenderQueue { get; set; } = RenderQueues.Transparent;

    /// <summary>Multiplies the alpha of every corner.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Nothing is drawn outside this rectangle, given in the quads' own space.</summary>
    public Rect? Clip { get; set; }

    /// <summary>How far inside the clip rectangle the quads start to fade out.</summary>
    public Vector2 ClipSoftness { get; set; }

    /// <summary>Off at first. The owner must switch it off again before dropping the batch.</summary>
    public bool Visible
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            if (value)
                Shown.Add(this);
            else
                Shown.Remove(this);
        }
    }
}
