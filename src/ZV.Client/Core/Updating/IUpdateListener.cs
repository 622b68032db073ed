namespace ZV;

/// <summary>Something that the <see cref="Updater"/> ticks, with the unscaled frame time.</summary>
public interface IUpdateListener
{
    /// <summary>The wanted ticks. The updater keeps its own state in the bits above them.</summary>
    UpdateType UpdateType { get; set; }

    void update(float elapsed_time);

    void lateUpdate(float elapsed_time);

    void fixedUpdate(float elapsed_time);
}
