/*
 * Keeps items in slots in the order they were added, with a dictionary from each item to its slot.
 * Remove only empties the slot, so the index of a running walk stays valid, and CloseGaps packs
 * the slots later, when no walk is open.
 */
using System.Collections;

namespace ZV.Engine;

/// <summary>
/// A set in insertion order that may change while it is walked; a walk skips what was added during it.
/// </summary>
public sealed class LiveList<T> : IReadOnlyCollection<T>
    where T : class
{
    private readonly List<T?> _slots = [];
    private readonly Dictionary<T, int> _places = new(ReferenceEqualityComparer.Instance);
    private int _walkers;

    public int Count => _places.Count;

    public bool Contains(T item) => _places.ContainsKey(item);

    public void Add(T item)
    {
        // Packs when over half the slots are empty: 5 slots for 2 items are, 4 are not. This comes
        // before the new place is read from the slot count.
        if (_slots.Count > 2 * Count)
            CloseGaps();
        if (_places.TryAdd(item, _slots.Count))
            _slots.Add(item);
    }

    public void Remove(T item)
    {
        if (_places.Remove(item, out var place))
            _slots[place] = null;
    }

    public Enumerator GetEnumerator()
    {
        if (_slots.Count > 2 * Count)
            CloseGaps();
        _walkers++;
        return new Enumerator(this);
    }

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void CloseGaps()
    {
        if (_walkers > 0)
            return;

        _slots.RemoveAll(static item => item is null);
        for (var i = 0; i < _slots.Count; i++)
            _places[_slots[i]!] = i;
    }

    public struct Enumerator(LiveList<T> list) : IEnumerator<T>
    {
        /// <summary>
        /// Fixed at the start, so items added later lie beyond it, even one removed and added
        /// again.
        /// </summary>
        private readonly int _end = list._slots.Count;
        private int _next;

        public T Current { get; private set; } = null!;

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (_next < _end)
            {
                if (list._slots[_next++] is not { } item)
                    continue;

                Current = item;
                return true;
            }
            return false;
        }

        public void Reset() => _next = 0;

        /// <summary>
        /// Must run once per walk, as foreach ensures; a missed call would keep gaps from ever
        /// closing.
        /// </summary>
        public readonly void Dispose() => list._walkers--;
    }
}
