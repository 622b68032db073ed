namespace ZV.Engine;

/// <summary>
/// Remembers what something was drawn with in the frame before, from which its motion on the screen follows.
/// </summary>
internal struct Trace<T>
{
    private int? _frame;
    private T _current;
    private T _before;

    /// <summary>
    /// Takes this frame's value and gives that of the frame before, or the same if it was not drawn then.
    /// </summary>
    public T Follow(T value)
    {
        if (_frame != Time.FrameCount)
            _before = _frame == Time.FrameCount - 1 ? _current : value;
        (_frame, _current) = (Time.FrameCount, value);
        return _before;
    }
}
