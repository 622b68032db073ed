namespace ZV.Toolkit;

/// <summary>How a layout's node places its children.</summary>
internal enum Flow
{
    /// <summary>On top of each other, each where it docks.</summary>
    Stack,
    Row,
    Column,
    Grid,
}

/// <summary>Where a row or column puts children that do not fill it.</summary>
internal enum Pack
{
    Start,
    Center,
    End,
    Spread,
}
