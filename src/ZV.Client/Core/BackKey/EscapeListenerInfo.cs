namespace ZV;

/// <summary>A back-key registration, which its owner releases when it closes.</summary>
public sealed class EscapeListenerInfo(EscapeListenerManager manager, int groupIndex, IEscapeKeyListener listener)
{
    private EscapeListenerManager? _listnerManager = manager;

    public int GroupIndex { get; } = groupIndex;

    /// <summary>Null once released.</summary>
    public IEscapeKeyListener? EscapeListener { get; private set; } = listener;

    public void Release()
    {
        _listnerManager?.Release(this);
        Clear();
    }

    public void Clear()
    {
        _listnerManager = null;
        EscapeListener = null;
    }
}
