namespace ZV.UI;

/// <summary>A window that is asked for by its class, as its class tells its id.</summary>
public interface IWindow
{
    static abstract WinID ID { get; }
}
