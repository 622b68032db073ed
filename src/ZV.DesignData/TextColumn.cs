namespace ZParam3;

/// <summary>A translatable column, by the numbers of its table and of itself in <c>TextInfo</c>.</summary>
public readonly record struct TextColumn(int Table, int Number);
