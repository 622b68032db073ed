namespace ZV.UI;

/// <summary>
/// A page of the smithy: one kind of work. It holds the items that are registered for it, and answers whatever the
/// window, its grid and the item popups ask.
/// </summary>
public abstract class SmithyPage : WorkTab
{
    public abstract _ID_Advice Advice { get; }

    /// <summary>The owned items that may be chosen next.</summary>
    public abstract IEnumerable<Item> Candidates { get; }

    /// <summary>The text in place of an empty list.</summary>
    public virtual _ID_TextTable NoCandidates => T_BAG_NOTHING_HERE;

    /// <summary>The item that the work changes.</summary>
    public Item? Target { get; protected set; }

    /// <summary>The second item, which the work uses up.</summary>
    public Item? Partner { get; protected set; }

    public virtual bool TakesTwoItems => false;

    /// <summary>The chances that an event may raise.</summary>
    public virtual ProbControlType[] Boosts => [];

    protected WinItemWork? Smithy => GetComponentInParent<WinItemWork>();

    public bool IsRegistered(Item item) => item == Target || item == Partner;

    /// <summary>Whether the work could be done on the item at once.</summary>
    public virtual bool IsReady(Item item) => false;

    /// <summary>Whether an item may be brought here from elsewhere. The player may be told why not.</summary>
    public virtual bool CheckAdmission(Item item) => IsReady(item);

    public virtual bool IsDimmed(Item item) => false;

    /// <summary>Tells the player why the item cannot be chosen now, if it cannot.</summary>
    public virtual bool Refuses(Item item) => false;

    public abstract void Register(Item item);

    public virtual void Unregister(Item? item) => Clear();

    public abstract void Clear();

    /// <summary>Holds the price of the work against what is owned by now.</summary>
    public virtual void RefreshCosts()
    {
        if (Target is { } item)
            Register(item);
    }

    public abstract void ActiveWorkEffect(Action done);

    /// <summary>Shows what came of the work, and lets go of the items that it has used up.</summary>
    public abstract void ShowResult(bool succeeded, Item target);
}
