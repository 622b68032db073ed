/*
 * Turns the member results of a party dungeon into the figures for its result screen, and later
 * hands out the rewards. The constructor does the counting: it filters the members, lists the
 * player's own gains, adds what the mode collected on the way and settles clear or fail. Callers
 * must build the outcome first and call GiveRewards afterwards, since the gains are measured
 * against the bag. StageHero and LogScore only read the finished data.
 */
using Shared;
using ZV.GameMode;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.Logic;

/// <summary>What a party dungeon's result screen shows, and the rewards that come with it.</summary>
internal sealed class PartyOutcome
{
    /// <summary>
    /// Null when no such mode is running. The level and experience figures then fall back to 0, and
    /// IsPreMaxLevel is false because a comparison with null is false.
    /// </summary>
    private readonly PartyDungeon? _mode;
    private readonly Data_DungeonInfo? _dungeon;

    public PartyOutcome(PartyDungeon? mode, int dungeonID, byte rank, int milliseconds, List<MemberResult> results)
    {
        (_mode, _dungeon) = (mode, Design.GetData_DungeonInfo(dungeonID));
        Data = new()
        {
            DungeonID = dungeonID,
            Rank = (ClearRankType)rank,
            PlayTime = milliseconds,
            CurrentLv = mode?.WhenEndGameLevel ?? 0,
            StartExp = mode?.WhenEndGameStartExp ?? 0,
            BoundExp = mode?.WhenEndGameBoundExp ?? 0,
            CurrentAwakenLv = Me.AwakenData.AwakenLevel,
            IsPreMaxLevel = mode?.WhenEndGameLevel >= Account.GetHeroMaxLevel(),
            CurrentRemainCurrency = _dungeon is null ? 0 : TicketsFor(_dungeon),
        };
        // Mine filters Members, so this has to be set before the gains are listed.
        Members = results.FindAll(result => IsListed(result, isAlone: results.Count == 1));
        Mine.ForEach(ListGains);
        // Has to follow ListGains, which assigns the gains, while this adds to them; the other way
        // round the spoils would be overwritten.
        AddSpoils(mode?.Spoils ?? default);
        // A run that ran out of time is shown as failed even when it has a rank. IsCleared looks
        // at the rank alone, so the drops below are still listed then.
        Data.DisplayType =
            IsCleared && !Data.IsTimeOver ? DungeonResult.DisplayType.Clear : DungeonResult.DisplayType.Fail;
        if (IsCleared)
            mode?.GetItems_Diff().ForEach(ListDrop);
    }

    public DungeonResult.Data Data { get; }
    public List<MemberResult> Members { get; }

    /// <summary>
    /// The shown level is the sum of both levels: 60 and 5 give 65. Built anew on each read.
    /// </summary>
    public List<PartyDungeonResult.RankInfo> Standings =>
        Members.ConvertAll(member => new PartyDungeonResult.RankInfo
        {
            IsMyInfo = member.IsMine,
            HeroName = member.HeroName,
            Rank = member.Ranking,
            Level = member.Level.HeroLevel + member.Level.BeyondLevel,
            Damage = member.Damage,
            LuckyIdx = member.LuckyHeroIdx,
        });

    public bool IsCleared => Data.Rank != ClearRankType.Rank_None;

    private List<MemberResult> Mine => Members.FindAll(member => member.IsMine);

    public static int TicketsFor(Data_DungeonInfo dungeon) => Holdings.Of(DungeonEntry.TicketOf(dungeon));

    public static T? CreateScreen<T>()
        where T : DungeonResult => WorldScreen.CreateOnTop<T>(Constants.DEPTH_DUNGEON_RESULT);

    public void GiveRewards()
    {
        foreach (var mine in Mine)
        {
            // What dropped on the way is in the bag already, and may have been put on or used up since.
            Items.updateItems(mine.Items);
            Items.updateCurrency(mine.Costs, (_ID_XRL_Action_ID)(_dungeon?.Action_id ?? 0));
        }
    }

    public void StageHero(bool withAnimation)
    {
        // Does nothing while a loading screen is up.
        if (Loading.Instance?.NowLoading() == true)
            return;

        FrameHero();
        if (withAnimation)
            Heroes.PlayCombatResultAnimation(Data.DisplayType);
    }

    public void LogScore()
    {
        if (_dungeon is not { } row)
            return;

        var name = row.Name == 0 ? "0" : Names.Dungeon(row.ID);
        XRLLog.Score(row.Mode_id, row.Submode_id, name, 0, (int)Data.Rank, "0", 0);
    }

    private bool IsListed(MemberResult result, bool isAlone)
    {
        var (hero, name) = (result.HeroIdx, result.HeroName);
        // A single result is listed whoever it belongs to; a foreign hero is only logged.
        if (isAlone)
        {
            if (!IsMyHero(hero))
                Logger.error("나 혼자 했는데 결과정보에 내 hIdx가 아니다? Idx:{0}, Name:{1}", hero, name);
            return true;
        }

        // With several results, a hero is kept if it is the player's own, is in the party now, or
        // is known to the mode as a member, which can cover someone who has left.
        if (
            result.IsMine
            || Me.PartyDataContainer.GetMemberData(hero) is not null
            || _mode?.IsPartyMember(hero) == true
        )
            return true;

        // In a multi raid an unknown hero is dropped without an error.
        if (_mode is not GameMode.MultiRaid)
            Logger.error("파티멤버에 없는 결과? hIdx:{0}, Name:{1}", hero, name);
        return false;
    }

    // What the bag holds already is no gain, so this comes before the rewards are handed out.
    private void ListGains(MemberResult mine)
    {
        Data.IsTimeOver = (GameClearType)mine.ClearType == GameClearType.GCT_TimeOver;
        (Data.GainExp, Data.GainBeyondExp) = (Math.Max(mine.Exp, 0), Math.Max(mine.BeyondExp, 0));
        Data.GainEther = mine.Ether;
        // The cost entry only tells that gold was earned; the amount comes from the mode.
        if (mine.Costs.Exists(cost => IsGold(cost.CostSet)))
            Data.GainGold = _mode?.GetGainGoldAtDungeonFinish() ?? 0;
        Data.GainItemList.AddRange(mine.Items.Select(item => item.AsGain(item.GainOverBag())));

        // Skill points are ruled out before the cost is converted to a currency type.
        static bool IsGold(CostSet cost) =>
            cost.Type != (int)CostType.CT_SkillPoint
            && CurrencyContainer.ConvertToCurrencyType(cost) == CurrencyType.Gold;
    }

    private void AddSpoils((int Gold, int Exp, int BeyondExp) spoils)
    {
        Data.GainGold += spoils.Gold;
        Data.GainExp += spoils.Exp;
        Data.GainBeyondExp += spoils.BeyondExp;
        // The spoils were earned before the end, so the starting point moves back by the same
        // amount: a start of 500 with 120 spoils becomes 380. Below the top ordinary level Exp
        // counts, from there on BeyondExp.
        Data.StartExp -= Data.CurrentLv < Heroes.TopOrdinaryLevel ? spoils.Exp : spoils.BeyondExp;
    }

    private void ListDrop(ItemData drop)
    {
        // Drops with the same ID share one entry: a stack of 3 and a drop of 2 show as 5. The
        // stack is raised on the listed item itself.
        if (Data.GainItemList.Find(gain => gain.ZParamID == drop.ZParamID) is { } same)
            same.ItemStack += drop.ItemStack;
        else
            Data.GainItemList.Add(drop);
    }
}
