/*
 * Notices items whose period has ended, tells the registered callbacks and queues the items for a
 * popup. UpdatePeriodEnds fills the queue and marks the saved list as changed, and
 * SavePeriodEndPopupedIdxList writes the file only when that mark is set.
 * _LoadPeriodEndPopupedIdxList reads the saved ids back into _periodEndPopupDoneIdxList.
 */
using System.Globalization;
using System.Text;

namespace ZV;

// Items that expire. A small file remembers whose "has expired" popup the player has seen.
public sealed partial class ItemContainer
{
    private readonly List<long> _periodEndItemIdxListForPopup = [];
    private readonly List<long> _periodEndPopupDoneIdxList = [];
    private readonly List<Action<Item>> _period_Item_End_Callback_List = [];
    private bool _periodEndIdxListModified;

    private static string PopupFile => $"{Utility.GetMiscPath()}/periodpopup.txt";

    /// <summary>
    /// Adding the same callback again has no effect, so it runs once per expired item.
    /// </summary>
    public void AddCallbackPeriodEnd(Action<Item> callbackPeriodEndAction)
    {
        if (!_period_Item_End_Callback_List.Contains(callbackPeriodEndAction))
            _period_Item_End_Callback_List.Add(callbackPeriodEndAction);
    }

    public void RemoveCallbackPeriodEnd(Action<Item> callbackPeriodEndAction) =>
        _period_Item_End_Callback_List.Remove(callbackPeriodEndAction);

    public List<long> GetListPeriodEndItemIdxListForPopup() => _periodEndItemIdxListForPopup;

    public void SavePeriodEndPopupedIdxList()
    {
        if (!_periodEndIdxListModified)
            return;

        // The file is rewritten whole from the items held now, so ids of items that are gone drop
        // out of it.
        var seen = GetAllItems(item => item.GetPeridoInfo() is { DisplayedPopup: true });
        LocalFiles.TryWrite(
            PopupFile,
            string.Concat(seen.Select(item => item.Idx.ToString(CultureInfo.InvariantCulture) + Environment.NewLine))
        );
        _periodEndIdxListModified = false;
    }

    private void _LoadPeriodEndPopupedIdxList()
    {
        if (!File.Exists(PopupFile))
            LocalFiles.TryWrite(PopupFile, "");
        // The empty piece after the last line break fails to parse and is skipped; a carriage
        // return left by the split counts as white space and does no harm.
        foreach (var line in LocalFiles.Read(PopupFile, Encoding.UTF8.GetString)?.Split('\n') ?? [])
        {
            if (long.TryParse(line, CultureInfo.InvariantCulture, out var idx))
                _periodEndPopupDoneIdxList.Add(idx);
        }
    }

    private void UpdatePeriodEnds()
    {
        // A callback may change the bag or the callbacks, so neither list is walked across one.
        while (
            _haveAllItemList.Find(static item => item.GetPeridoInfo() is { CallbackDone: false } && item.IsPeriodEnd())
                is { } item
        )
        {
            var period = item.GetPeridoInfo()!;
            // Set before the callbacks run: the loop searches for items without this mark, so it
            // would otherwise find the same item forever.
            period.CallbackDone = true;
            foreach (var callback in _period_Item_End_Callback_List.ToArray())
                callback(item);
            if (period.DisplayedPopup)
                continue;

            _periodEndItemIdxListForPopup.Add(item.Idx);
            _periodEndIdxListModified = true;
        }
    }
}
