/*
 * Lets the player choose a number of quick clears and sends them as one request. Counter and text
 * field both go through AskFor, which limits the number, reports a refusal and calls Refresh.
 * Refresh lowers _suppressionCnt to what the account can afford and writes it back to the
 * controls. When the answer comes, ShowResult passes the rewards to WinSuppressionResult and
 * refreshes again.
 */
using static ZV.DungeonManager.ReasonCantSuppression;
using DungeonStartType = ZParam3.ZParamData_Ziv.DungeonStartType;

namespace ZV.UI;

/// <summary>Clears a dungeon that was beaten with the best rank several times at once, without playing it.</summary>
public sealed class WigSuppression : Widget
{
    private WigCounter _counter = null!;
    private SceneObject _suppressionBtn = null!;
    private TextInput _input = null!;
    private ProgressBar _slider = null!;
    private SceneObject _blockCollider = null!;
    private Label _lockNote = null!;
    private Label _costNote = null!;
    private _ID_DungeonInfo _dungeonID;
    private int _suppressionCnt;

    private static int MaxCount => SharedConstants.MAX_DUNGEON_QUICK_CLEAR;

    /// <summary>
    /// Starting from MaxCount makes Refresh settle on the largest affordable count.
    /// </summary>
    public void Init(_ID_DungeonInfo dungeonID)
    {
        (_dungeonID, _suppressionCnt) = (dungeonID, MaxCount);
        Refresh();
    }

    public void Refresh()
    {
        var dungeon = Design.GetData_DungeonInfo(_dungeonID);
        var entry = Me.DungeonManager.GetEnterableDungeonInfo(_dungeonID);
        // A missing entry or design row makes this false, so Affordable is called only when both
        // exist.
        var canQuickClear =
            entry?.clearRank == ClearRankType.Rank_S && dungeon?.StartType == (int)DungeonStartType.DST_Count;
        _suppressionCnt = canQuickClear ? Math.Clamp(_suppressionCnt, 0, Affordable(dungeon!, entry!)) : 0;
        // Asks about a single run, so the reason explains why not even one is possible.
        Me.DungeonManager.IsEnableSuppression(_dungeonID, 1, out var reason);
        _suppressionBtn.SetUsable(
            _suppressionCnt > 0,
            ButtonFace.Accent,
            why: RefusalText(reason) ?? T_REFUSED_NO_AMOUNT
        );
        _counter.SetCount(_suppressionCnt);
        // The bar is a share of MaxCount, not of the affordable count: 4 of a maximum of 10 fills
        // 0.4.
        _slider.Value = _suppressionCnt < 1 ? 0 : (float)_suppressionCnt / MaxCount;
        _input.Text = Formats.Grouped(_suppressionCnt);
        _blockCollider.SetActive(!canQuickClear);
        if (Design.GetData_DungeonClearInfo((int)_dungeonID) is { } ranks)
            _lockNote.Text = T_QUICKCLEAR_LOCKED.Text(Utility.GetRemainTime(ranks.Rank_S_Time));
        if (dungeon is { QuickClearItemID: var voucher and not 0 })
            _costNote.Text = T_QUICKCLEAR_NOTE.Text(Names.Item(voucher), Holdings.CountOf(voucher));
    }

    public void OnChangeInputValue(string value)
    {
        // Ignoring an unchanged number keeps the text that Refresh writes from starting another
        // round. Text that is not a number is ignored too.
        if (int.TryParse(value, out var count) && count != _suppressionCnt)
            AskFor(count);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _suppressionBtn.OnTap(QuickClear);
        _input.Changed = OnChangeInputValue;
        _counter.Set_MinMax(0, MaxCount, MaxCount);
        _counter.SetOnClickBtnCallback(AskFor);
    }

    private static int Affordable(Data_DungeonInfo dungeon, DungeonManager.EnterableDungeonInfo entry)
    {
        // The scarcest resource decides: 8 tickets, 5 vouchers and 3 entries left allow 3 runs if
        // MaxCount is no lower. Unlimited entry counts as int.MaxValue and so drops out.
        int[] limits =
        [
            Holdings.Of(DungeonEntry.TicketOf(dungeon)),
            Holdings.CountOf(dungeon.QuickClearItemID),
            entry.InfiniteEnter ? int.MaxValue : entry.enterRemainCount,
            MaxCount,
        ];
        // Math.Clamp in Refresh throws if its upper bound is below 0.
        return Math.Max(limits.Min(), 0);
    }

    private static _ID_TextTable? RefusalText(DungeonManager.ReasonCantSuppression reason) =>
        reason switch
        {
            HaveNotTicket => T_SYSTEM_MESSAGE_HAVE_NOT_QUICKCLEAR_TICKET,
            HaveNotCurrency => T_SYSTEM_MESSAGE_NEED_ENTERREMAINCOUNT,
            HaveNotEnterCount => T_SYSTEM_MESSAGE_HAVE_NOT_PROGRESS,
            _ => null,
        };

    private void AskFor(int count)
    {
        // Limited only by MaxCount here, so the check below sees the number asked for and can name
        // what is lacking before Refresh lowers it.
        _suppressionCnt = Math.Clamp(count, 0, MaxCount);
        Me.DungeonManager.IsEnableSuppression(_dungeonID, _suppressionCnt, out var reason);
        if (RefusalText(reason) is { } why)
            Prompts.Tell(why);
        if (reason == HaveNotTicket)
            OfferTickets();
        Refresh();
    }

    private void OfferTickets()
    {
        // Only story dungeons offer the shortcut to their quick clear item.
        if (Design.GetData_DungeonInfo(_dungeonID) is { Type: (int)DungeonType.Story } dungeon)
            Prompts.Ask(
                T_COMMON_NOTICE,
                T_MB_SHOPQUICKLINK_CLEARTICKET,
                () => Logic.Shortcut.Execute(Logic.Shortcut.TargetType.Item, dungeon.QuickClearItemID)
            );
    }

    private void QuickClear() => Logic.Map.RequestDungeonSuppression(_dungeonID, _suppressionCnt, ShowResult);

    private void ShowResult(int exp, int beyondExp, int gold, List<Shared.QuickClearReward> rewards)
    {
        if (WorldScreen.Window<WinSuppressionResult>() is { } window)
        {
            // The order matters: opening disables the confirm button, SetReward builds the rows,
            // and StartEffect queues those rows.
            window.Open();
            window.SetReward(exp, beyondExp, gold, rewards);
            window.StartEffect();
        }
        else
        {
            Logger.error("토벌이 완료 되었는데 WinSuppressionResult를 가져오지 못했다.");
        }
        // Runs even without a result window, so the controls follow the holdings after the clear.
        Refresh();
    }
}
