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

    /// <summary>What is held after the refills that are due, and the seconds to the next.</summary>
    public List<CostData> Refill() => [.. _tickets.Select(Refill)];

    private CostData Refill(CurrencyType ticket)
    {
        var (row, held, now) = (CurrencyContainer.GetCostTypeInfo(ticket)!, Me.getCurrency(ticket), Time.LocalNow);
        var (isDaily, due) = (row.ChargeType == (int)CostChargedType.CCT_Reset, _due.GetValueOrDefault(ticket, now));
        var pause = TimeSpan.FromSeconds(isDaily ? GameSender_Internal.SecondsToNextDay : Math.Max(1, row.ChargeTime));
        if (!_due.ContainsKey(ticket))
            due = now + pause;
        while (due <= now)
        {
            due += pause;
            held = Math.Max(held, isDaily ? row.ChargeCount : Math.Min(held + 1, row.ChargeCount));
        }
        _due[ticket] = due;
        return new()
        {
            CostSet = GameSender_Internal.Amount(ticket, held),
            ChargedRemainTime = (int)Math.Ceiling((due - now).TotalSeconds),
        };
    }
}
