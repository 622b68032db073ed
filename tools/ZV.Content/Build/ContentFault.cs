namespace ZV.Content;

/// <summary>A line of a content file.</summary>
public readonly record struct SourceLine(string File, int Line)
{
    public override string ToString() => $"{File}({Line})";
}

/// <summary>A mistake in the content, printed the way that the build and editors recognise.</summary>
public sealed record ContentFault(SourceLine Place, string Message)
{
    public override string ToString() => $"{Place}: error ZVC001: {Message}";
}
