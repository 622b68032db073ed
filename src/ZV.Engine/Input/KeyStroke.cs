namespace ZV.Engine;

/// <summary>One step of typing: a key press or repeat (with no text), or entered text (with no key).</summary>
public readonly record struct KeyStroke(Key Key, string Text);
