namespace ZV.Engine;

/// <summary>
/// Marks <c>static T? Read(string text)</c> as a way to write values of a type. Null leaves the text to the usual
/// reading; a <see cref="FormatException"/> rejects it.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MarkupValueAttribute : Attribute;
