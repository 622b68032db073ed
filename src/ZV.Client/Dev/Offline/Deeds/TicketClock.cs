using Shared;
using CostChargedType = ZParam3.ZParamData_Ziv.CostChargedType;

namespace ZV.Network;

/// <summary>When one hero's tickets come back in offline play: one after another, or all of them with the new day.</summary>
internal sealed class TicketClock
{
    private readonly CurrencyType[] _tickets =
    [
        .. Enum.GetValues<CurrencyType>().Distinct().Where(CurrencyContainer.IsRecharged),
    ];

    private readonly Dictionary<CurrencyType, DateTime> _due = [];

    /// <summary>What is held of each ticket after the refills that are due, wherever the hero was when they fell due.</summary>
    public List<CostData> Refill(Func<CurrencyType, int> held) =>
        [.. _tickets.Select(ticket => GameSender_Internal.Total(ticket, Refill(ticket, held(ticket))))];

    /// <summary>A full stock waits for nothing: its time begins with the first ticket that is spent.</summary>
    public int SecondsToRefill(CurrencyType ticket)
    {
        var row = RowOf(ticket);
        if (
            !_due.TryGetValue(ticket, out var due)
            || (due <= Time.LocalNow && Me.getCurrency(ticket) >= row.ChargeCount)
        )
            _due[ticket] = due = Time.LocalNow + PauseOf(row);
        return Math.Max(1, (int)Math.Ceiling((due - Time.LocalNow).TotalSeconds));
    }

    private static Data_CostTypeInfo RowOf(CurrencyType ticket) => CurrencyContainer.GetCostTypeInfo(ticket)!;

    private static bool IsDaily(Data_CostTypeInfo row) => row.ChargeType == (int)CostChargedType.CCT_Reset;

    private static TimeSpan PauseOf(Data_CostTypeInfo row) =>
        TimeSpan.FromSeconds(IsDaily(row) ? GameDay.SecondsLeft : Math.Max(1, row.ChargeTime));

    private int Refill(CurrencyType ticket, int held)
    {
        var (row, now) = (RowOf(ticket), Time.LocalNow);
        var due = _due.GetValueOrDefault(ticket, now + PauseOf(row));
        for (; due <= now; due = IsDaily(row) ? now + PauseOf(row) : due + PauseOf(row))
            held = Math.Max(held, IsDaily(row) ? row.ChargeCount : Math.Min(held + 1, row.ChargeCount));
        _due[ticket] = due;
        return held;
    }
}
