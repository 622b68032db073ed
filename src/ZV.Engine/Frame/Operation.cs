namespace ZV.Engine;

/// <summary>Work that ends in a later frame, on the main thread. A routine may yield it.</summary>
public class Operation
{
    /// <summary>Raised once, when the work ends.</summary>
    public event Action? Completed;

    public bool IsDone { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; protected internal set; }

    protected internal void Complete()
    {
        if (IsDone)
            return;

        IsDone = true;
        Progress = 1;
        Guard.Run(Completed);
    }
}
