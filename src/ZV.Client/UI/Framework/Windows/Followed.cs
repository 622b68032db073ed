namespace ZV.UI;

/// <summary>
/// What redraws a window when it changes: the items of a container, a currency, how many of an item there are, or
/// another figure.
/// </summary>
public sealed class Followed
{
    private readonly Func<Action, Action> _start;

    private Followed(Func<Action, Action> start) => _start = start;

    public static implicit operator Followed(ItemContainer items) =>
        new(changed =>
        {
            items.Changed += changed;
            return () => items.Changed -= changed;
        });

    public static implicit operator Followed(CurrencyType currency) => (ValueNotification.Type)currency;

    public static implicit operator Followed(ValueNotification.Type figure) =>
        new(changed =>
        {
            Action<int> told = _ => changed();
            ValueNotification.Register(figure, told);
            return () => ValueNotification.Unregister(figure, told);
        });

    public static implicit operator Followed(_ID_Item item) =>
        new(changed =>
        {
            Action<int> told = _ => changed();
            ValueNotification.Register((int)item, told);
            return () => ValueNotification.Unregister((int)item, told);
        });

    /// <summary>Returns what ends it.</summary>
    public Action Start(Action changed) => _start(changed);
}
