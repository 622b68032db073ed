namespace ZV;

/// <summary>
/// An effect that its starter holds on to. Once it has ended, its helper may be carrying somebody else's.
/// </summary>
public readonly struct HeldFX(FXHelper? helper)
{
    private readonly int _loan = helper?.Loan ?? 0;

    /// <summary>Null when it never started or is over.</summary>
    public FXHelper? Playing => helper != null && helper.Loan == _loan && !helper.isDestroyed() ? helper : null;

    public void Destroy() => Playing?.destroyImmediately();

    /// <summary>Lets the particles that are out play to their end.</summary>
    public void Fade() => Playing?.destroy(immediately: false);
}
