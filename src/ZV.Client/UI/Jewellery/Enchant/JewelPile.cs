/*
 * Keeps jewels in the order they were added, each with a count, and draws the last one into a
 * slot. Entries counts additions while Total counts single jewels: a stack of 3 and a stack of 2
 * are 2 entries and 5 jewels. Changes do not redraw, so the owner calls Draw afterwards.
 */
namespace ZV.UI;

/// <summary>The materials or the corrections of a jewel enchant. Its slot shows the entry added last.</summary>
public sealed class JewelPile : Component
{
    private readonly List<(Item Jewel, int Count)> _entries = [];
    private ItemSlot _slot = null!;
    private SceneObject _outLine = null!;
    private Label _caption = null!;

    public ItemSlot Slot => _slot;
    public int Entries => _entries.Count;
    public int Total => _entries.Sum(entry => entry.Count);
    /// <summary>
    /// An empty list yields a default pair, so this is null.
    /// </summary>
    public Item? Last => _entries.LastOrDefault().Jewel;
    public List<Item> Items => _entries.ConvertAll(entry => entry.Jewel);
    public List<int> Stacks => _entries.ConvertAll(entry => entry.Count);

    /// <summary>An item index for each single jewel.</summary>
    public List<long> Units => [.. _entries.SelectMany(entry => Enumerable.Repeat(entry.Jewel.Idx, entry.Count))];

    /// <summary>
    /// The same jewel added twice makes two entries; they are not merged.
    /// </summary>
    public void Add(Item jewel, int count) => _entries.Add((jewel, count));

    public void Remove(long itemIdx) => _entries.RemoveAll(entry => entry.Jewel.Idx == itemIdx);

    /// <summary>
    /// Drops the newest entries. KeepFirst(0) empties the pile, and a number at or above Entries
    /// changes nothing.
    /// </summary>
    public void KeepFirst(int entries)
    {
        if (entries < Entries)
            _entries.RemoveRange(entries, Entries - entries);
    }

    public void Draw(string caption, bool awaited, bool counted)
    {
        _caption.Text = caption;
        _outLine.SetActive(awaited);
        JewelLook.Show(_slot, Last, counted ? _entries.LastOrDefault().Count : 0);
    }
}
