/*
 * Keeps the set of pieces and weapon hands that an order still waits for, strikes each off as it
 * is loaded and runs the callbacks when both sets are empty. Add all types before the first is
 * reported done, or the sets may run empty too early.
 */
namespace ZV;

/// <summary>Follows one dressing order, and calls back when the last of its pieces and weapons is in place.</summary>
public sealed class EquipElementLoadListner
{
    private static uint _orderIndex;

    /// <summary>
    /// Being a set, it counts a type added twice once, and one report clears it.
    /// </summary>
    private readonly HashSet<Hero.ElementType> _currentElementTypeLoadList = [];
    private readonly HashSet<Hero.WeaponHandType> _currentHandTypeLoadList = [];
    private Action? CallbackAllElementLoaded;

    /// <summary>
    /// Starts at 1 and rises with each listener, so a later order has the higher number.
    /// </summary>
    public uint OrderIndex { get; } = ++_orderIndex;
    public HeroRef DestHero { get; }
    public int ElementTypeListCount => _currentElementTypeLoadList.Count;
    public int HandTypeListCount => _currentHandTypeLoadList.Count;
    public bool IsComplete => ElementTypeListCount == 0 && HandTypeListCount == 0;

    public static EquipElementLoadListner IssueListner(HeroRef destHero) => new(destHero);

    public void AddCallback(Action? callback) => CallbackAllElementLoaded += callback;

    public void AddElementType(Hero.ElementType type) => _currentElementTypeLoadList.Add(type);

    public void AddWeaponHandType(Hero.WeaponHandType type) => _currentHandTypeLoadList.Add(type);

    public void LoadDoneElementType(Hero.ElementType type)
    {
        _currentElementTypeLoadList.Remove(type);
        CallBackWhenComplete();
    }

    public void LoadDoneWeaponHandType(Hero.WeaponHandType type)
    {
        _currentHandTypeLoadList.Remove(type);
        CallBackWhenComplete();
    }

    private EquipElementLoadListner(HeroRef destHero) => DestHero = destHero;

    /// <summary>
    /// Reached just from the two LoadDone methods: an order with nothing added is complete at once,
    /// yet calls nobody back by itself.
    /// </summary>
    private void CallBackWhenComplete()
    {
        if (IsComplete)
            OneShot.Run(ref CallbackAllElementLoaded);
    }
}
