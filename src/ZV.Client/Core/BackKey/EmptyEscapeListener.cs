namespace ZV;

/// <summary>Swallows the back key while it is on top.</summary>
public sealed class EmptyEscapeListener : IEscapeKeyListener
{
    public void OnTouchEscapeKey() { }
}
