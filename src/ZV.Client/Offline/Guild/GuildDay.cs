using Shared;

namespace ZV.Network;

/// <summary>What one hero has given its guild today, and had from it.</summary>
internal sealed class GuildDay
{
    /// <param name="last">The last day on which anything was asked. What was given yesterday earns more today.</param>
    public GuildDay(GuildDay? last = null)
    {
        if (last?.Day == Day.AddDays(-1))
            Donations = last
                .Donations.FindAll(gift => !gift.possible)
                .ConvertAll(gift => gift.Copy(next => next.possible = true));
    }

    public DateTime Day { get; } = GameDay.Today;
    public List<GuildDonationInfo> Donations { get; } = [];
    public List<TributeDonationCount> Tributes { get; } = [];
    public int DungeonEntries { get; set; }
    public int DungeonRewards { get; set; }

    public void Pay(TributeCostType kind, int points)
    {
        var today = Tributes.GetOrAdd(given => given.CostType == (byte)kind, () => new() { CostType = (byte)kind });
        today.Count += kind == TributeCostType.Item ? points : 1;
    }
}
