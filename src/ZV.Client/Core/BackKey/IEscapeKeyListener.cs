namespace ZV;

/// <summary>Something that the back key closes.</summary>
public interface IEscapeKeyListener
{
    void OnTouchEscapeKey();
}
