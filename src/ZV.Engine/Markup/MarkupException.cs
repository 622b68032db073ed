namespace ZV.Engine;

/// <summary>A fault in markup. The message starts with the file and line.</summary>
public sealed class MarkupException(string message) : Exception(message);
