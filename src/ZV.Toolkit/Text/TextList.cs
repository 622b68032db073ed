namespace ZV.Toolkit;

/// <summary>
/// A log of paragraphs in the label of the same object, of which the newest lines that fit are shown.
/// </summary>
public sealed class TextList : Component
{
    private readonly Queue<string> _entries = [];

    /// <summary>How many entries are kept.</summary>
    [Authored]
    public int History { get; set; } = 50;

    public Label? Label => GetComponent<Label>();

    public void Add(string entry)
    {
        _entries.Enqueue(entry);
        while (_entries.Count > History)
            _entries.Dequeue();
        Show();
    }

    public void Clear()
    {
        _entries.Clear();
        Show();
    }

    private void Show()
    {
        Label?.Overflow = Overflow.KeepLast;
        Label?.Text = string.Join('\n', _entries).TrimEnd('\n');
    }
}
