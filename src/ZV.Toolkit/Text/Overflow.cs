namespace ZV.Toolkit;

/// <summary>What a label does with a text that is too long for its box.</summary>
public enum Overflow
{
    /// <summary>Wraps, then sets it smaller, and at last ends it in dots.</summary>
    Shrink,

    /// <summary>Wraps, and ends it in dots.</summary>
    Ellipsis,

    /// <summary>Wraps, and leaves out the rest.</summary>
    Clamp,

    /// <summary>Wraps, and leaves out the first lines.</summary>
    KeepLast,

    /// <summary>Wraps, and takes the height that the text needs.</summary>
    ResizeHeight,

    /// <summary>Takes the width and the height that the text needs.</summary>
    ResizeFreely,
}
