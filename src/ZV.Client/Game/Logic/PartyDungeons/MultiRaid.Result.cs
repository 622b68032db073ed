/*
 * Handles the end of a party raid: it builds a PartyOutcome from the server's message, hands out
 * the rewards, remembers who won the bonus and shows the result screen. The outcome has to be
 * built before the rewards are given, because it compares the items with the bag as it was. The
 * same outcome is kept in a callback so that the screen can be shown again.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class MultiRaid
{
    public static LastLuckyMember? LastBonusMemberInfo { get; private set; }

    public static void Receive_SendPartyRaid_Result(byte clear_rank_type, int play_time, List<PartyRaidResult> results)
    {
        if (!WorldScreen.IsReady || Raid is not { } raid)
            return;

        Ui?.CloseViewMode();
        if (clear_rank_type == (byte)ClearRankType.Rank_None)
            raid.SetEndExp();
        // ReceivedModeCurrentState reads this flag, so an end state that comes after the result
        // does not set IsProcessingReward again.
        raid.IsReceiveResult = true;
        // The message gives seconds and the outcome takes milliseconds: 90 becomes 90000.
        var outcome = new PartyOutcome(
            raid,
            CurrentPairIDInfo.DungeonID,
            clear_rank_type,
            play_time * (int)TimeSpan.MillisecondsPerSecond,
            results.ConvertAll(MemberResult.Of)
        );
        outcome.GiveRewards();
        // The winner is read from the first listed member. If the lookup fails, the former winner
        // stays, and an empty record stands in when there was none, so a cleared raid with members
        // leaves this non-null.
        if (outcome is { IsCleared: true, Members: [var first, ..] })
            LastBonusMemberInfo = LuckyMember(first.LuckyHeroIdx, results) ?? LastBonusMemberInfo ?? new(0, 0, "");

        Show(outcome);
        WorldScreen.DungeonCorner?.InitMultiRaidResultCallBack(() => Show(outcome));
        outcome.LogScore();
        IsProcessingReward = false;
    }

    private static LastLuckyMember? LuckyMember(long heroIdx, List<PartyRaidResult> results)
    {
        // Current party data comes first, then the player's own hero, then the result lines, which
        // carry no second class and so give 0.
        if (Me.PartyDataContainer.GetMemberData(heroIdx) is { } member)
            return new(member.heroType, member.partyInfo?.OwnerHeroSecondClassID ?? 0, member.heroName);
        if (IsMyHero(heroIdx))
            return new(MyHeroData.ZParamID, MyHeroData.SecondClassID, MyHeroData.HeroName);
        // Who has left the party since still wins.
        if (results.Find(result => result.HIDX == heroIdx) is { } gone)
            return new(gone.HeroZParamID, 0, gone.HeroName);

        Logger.error("The hero with the bonus reward is not in the party: {0}", heroIdx);
        return null;
    }

    private static void Show(PartyOutcome outcome)
    {
        WorldScreen.Main?.HideUIWhenDungeonEnd();
        Rig?.setFollowTarget(MyHeroRef, true);
        Rig?.setDofHeroFocus(MyHero);
        Ride.Dismount(MyHero);
        PartyOutcome
            .CreateScreen<DungeonResult_MultiRaid>()
            ?.SetResultInfo(
                outcome.Data,
                outcome.Standings,
                () => outcome.StageHero(withAnimation: MyHero?.isCorpse() == false),
                level => Heroes.heroLevelupEffect(false, level),
                level => Heroes.heroAwakenLevelupEffect(false, level)
            );
    }

    /// <summary>The hero who won a raid's bonus reward.</summary>
    public sealed record LastLuckyMember(int HeroID, int SecondClassId, string name);
}
