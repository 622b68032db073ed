namespace ZV;

/// <summary>A hero's permission to load the equipment that changed while it was hidden.</summary>
public sealed class RenderTicket(int id, Func<bool> tryLoadingTicketing)
{
    public int ID { get; set; } = id;
    public Func<bool> TryLoadingTicketing { get; set; } = tryLoadingTicketing;
}
