namespace ZV.Engine;

/// <summary>The calls that the frame makes on behaviours.</summary>
[Flags]
internal enum Hook
{
    None = 0,
    Start = 1,
    FixedUpdate = 2,
    Update = 4,
    LateUpdate = 8,
    Pause = 16,
    Resume = 32,
    Quit = 64,
}
