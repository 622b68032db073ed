namespace ZV.UI;

/// <summary>Anything that the interface's update pump ticks.</summary>
public interface IUpdatable
{
    bool IsRemoved { get; set; }
    bool IsAdded { get; set; }

    void fixedUpdate(float elapsed_time);
    void update(float elapsed_time);
    void lateUpdate(float elapsed_time);
}
