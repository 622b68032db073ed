namespace ZV.UI;

/// <summary>A cell of the board, counted from its top left.</summary>
public readonly record struct BoardCoordinate(int x, int y);
