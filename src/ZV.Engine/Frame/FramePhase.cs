namespace ZV.Engine;

/// <summary>The places in a frame where engine systems run, in their order.</summary>
public enum FramePhase
{
    /// <summary>Time and input are up to date; no behaviour has run yet.</summary>
    Begin,

    /// <summary>After the fixed updates of each fixed step: none, one or several times a frame.</summary>
    Physics,

    /// <summary>After updates and routines.</summary>
    Navigation,

    /// <summary>Just before the late updates.</summary>
    Animation,

    /// <summary>After the late updates: particles and trails.</summary>
    Effects,
    Audio,

    /// <summary>After the frame's deferred destruction: the interface's geometry.</summary>
    Interface,
    Render,

    /// <summary>After the routines that waited for the end of the frame.</summary>
    End,
}
