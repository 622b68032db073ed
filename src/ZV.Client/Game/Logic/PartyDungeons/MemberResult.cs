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

    public bool IsMine => HeroIdx == Me.ConnectedHeroIdx;

    public static MemberResult Of(EliteDungeonResult result) =>
        new(
            result.HIDX,
            result.HeroName,
            result.Ranking,
            result.ClearType,
            result.ExpLevelData,
            result.CostDatas,
            result.ItemDatas
        )
        {
            Exp = result.AddExp,
            BeyondExp = result.AddBeyondExp,
            Ether = result.AddEther,
            Damage = result.TotalDamage,
        };

    public static MemberResult Of(EventDungeonResult result) =>
        new(
            result.HIDX,
            result.HeroName,
            result.Ranking,
            result.ClearType,
            result.ExpLevelData,
            result.CostDatas,
            result.ItemDatas
        )
        {
            Exp = result.AddExp,
            Ether = result.AddEther,
            Damage = result.TotalDamage,
        };

    public static MemberResult Of(PartyRaidResult result) =>
        new(
            result.HIDX,
            result.HeroName,
            result.Ranking,
            result.ClearType,
            result.ExpLevelData,
            result.CostDatas,
            result.ItemDatas
        )
        {
            Exp = result.AddExp,
            BeyondExp = result.AddBeyondExp,
            LuckyHeroIdx = result.luckyHIDX,
        };
}
