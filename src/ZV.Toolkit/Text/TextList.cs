namespace ZV.Toolkit;

/// <summary>A log of paragraphs in the label of the same object, of which the newest lines that fit are shown.</summary>
public sealed class TextList : Component
{
    private readonly Queue<string> entries = [];

    /// <summary>How many entries are kept.</summary>
    [Authored]
    public int History { get; set; } = 50;

    public Label? Label => GetComponent<Label>();

    public void Add(string entry)
    {
        entries.Enqueue(entry);
        while (entries.Count > History)
            entries.Dequeue();
        Show();
    }

    public void Clear()
    {
        entries.Clear();
        Show();
    }

    private void Show()
    {
        Label?.Overflow = Overflow.KeepLast;
        Label?.Text = string.Join('\n', entries).TrimEnd('\n');
    }
}
