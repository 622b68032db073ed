namespace ZV.Content.Art;

/// <summary>Everything that goes into one glTF file, in the game's own axes.</summary>
public sealed class Model
{
    /// <summary>Parents come before their children.</summary>
    public List<ModelNode> Nodes { get; } = [];
    public List<ModelClip> Clips { get; } = [];

    /// <summary>What the model's template adds to its root.</summary>
    public List<ModelComponent> Components { get; } = [];

    /// <summary>Multiplies every length as the file is written.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>"ClipPlayer" for the simple player; otherwise the clips get an animator.</summary>
    public string? Player { get; init; }

    public ModelNode? Find(string name) => Nodes.Find(node => node.Name == name);
}
