namespace ZV;

/// <summary>The ticks that a listener wants from the <see cref="Updater"/>.</summary>
[Flags]
public enum UpdateType
{
    None = 0,
    Update = 1,
    LateUpdate = 2,
    FixUpdate = 4,

    /// <summary>Keeps ticking while the component is disabled.</summary>
    WithAlwaysUpdate = 8,
}
