namespace ZV.Content.Art;

/// <summary>A component of a model's template, with its members as markup has them.</summary>
public sealed record ModelComponent(string Type, IReadOnlyList<KeyValuePair<string, string>> Members);
