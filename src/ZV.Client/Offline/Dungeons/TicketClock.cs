using Shared;
using CostChargedType = ZParam3.ZParamData_Ziv.CostChargedType;

namespace ZV.Network;

/// <summary>
/// When one hero's tickets come back in offline play: one after another, or all of them with the new day.
/// </summary>
internal sealed class TicketClock
{
    private readonly CurrencyType[] _tickets =
    [
        .. Enum.GetValues<CurrencyType>().Distinct().Where(CurrencyContainer.IsRecharged),
    ];

    private readonly Dictionary<CurrencyType, DateTime> _due = [];

    /// <summary>
    /// What is held of each ticket after the refills that are due, wherever the hero was when they fell due.
    /// </summary>
    public List<CostData> Refill(Func<CurrencyType, int> held) =>
        [.. _tickets.Select(ticket => GameSender_Internal.Total(ticket, Refill(ticket, held(ticket))))];

    /// <summary>0 for a full stock: its time begins with the first ticket that is spent.</summary>
    public int SecondsToRefill(CurrencyType ticket, int held)
    {
        var row = RowOf(ticket);
        if (held >= row.ChargeCount)
        {
            _due.Remove(ticket);
            return 0;
        }
        if (!_due.TryGetValue(ticket, out var due))
            _due[ticket] = due = Time.UtcNow + PauseOf(row);
        return Math.Max(1, Clock.SecondsUntil(due));
    }

    private static Data_CostTypeInfo RowOf(CurrencyType ticket) => CurrencyContainer.GetCostTypeInfo(ticket)!;

    private static bool IsDaily(Data_CostTypeInfo row) => row.ChargeType == (int)CostChargedType.CCT_Reset;

    private static TimeSpan PauseOf(Data_CostTypeInfo row) =>
        TimeSpan.FromSeconds(IsDaily(row) ? GameDay.SecondsLeft : Math.Max(1, row.ChargeTime));

    private int Refill(CurrencyType ticket, int held)
    {
        var row = RowOf(ticket);
        while (held < row.ChargeCount && _due.TryGetValue(ticket, out var due) && due <= Time.UtcNow)
        {
            held = IsDaily(row) ? row.ChargeCount : held + 1;
            _due[ticket] = due + PauseOf(row);
        }
        return held;
    }
}
