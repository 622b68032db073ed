namespace ZV.Toolkit;

/// <summary>
/// A glyph with its measures in ems and the index of its first character. Control characters have no face.
/// </summary>
internal readonly record struct ShapedGlyph(FontFace? Face, ushort Id, int Character, float Advance, Vector2 Offset);
