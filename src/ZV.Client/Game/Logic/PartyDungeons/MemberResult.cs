/*
 * Brings the result lines of elite dungeons, event dungeons and party raids into one shape, so
 * that PartyOutcome reads them all the same way. Callers pass Of to ConvertAll, where the type of
 * the list picks the overload. A value that an overload does not set stays 0, such as BeyondExp
 * for events or Ether and Damage for raids.
 */
using Shared;

namespace ZV.Logic;

/// <summary>One hero's line of a party dungeon's result, whichever message brought it.</summary>
internal sealed record MemberResult(
    long HeroIdx,
    string HeroName,
    int Ranking,
    byte ClearType,
    ExpLevelData Level,
    List<CostData> Costs,
    List<ItemData> Items
)
{
    public int Exp { get; init; }
    public int BeyondExp { get; init; }
    public int Ether { get; init; }
    public int Damage { get; init; }
    public long LuckyHeroIdx { get; init; }

    public bool IsMine => IsMyHero(HeroIdx);

    /// <summary>
    /// The cost and item lists are passed on without a copy being made here, so treat them as
    /// shared with the message.
    /// </summary>
    public static MemberResult Of(EliteDungeonResult r) =>
        new(r.HIDX, r.HeroName, r.Ranking, r.ClearType, r.ExpLevelData, r.CostDatas, r.ItemDatas)
        {
            Exp = r.AddExp,
            BeyondExp = r.AddBeyondExp,
            Ether = r.AddEther,
            Damage = r.TotalDamage,
        };

    public static MemberResult Of(EventDungeonResult r) =>
        new(r.HIDX, r.HeroName, r.Ranking, r.ClearType, r.ExpLevelData, r.CostDatas, r.ItemDatas)
        {
            Exp = r.AddExp,
            Ether = r.AddEther,
            Damage = r.TotalDamage,
        };

    public static MemberResult Of(PartyRaidResult r) =>
        new(r.HIDX, r.HeroName, r.Ranking, r.ClearType, r.ExpLevelData, r.CostDatas, r.ItemDatas)
        {
            Exp = r.AddExp,
            BeyondExp = r.AddBeyondExp,
            LuckyHeroIdx = r.luckyHIDX,
        };
}
