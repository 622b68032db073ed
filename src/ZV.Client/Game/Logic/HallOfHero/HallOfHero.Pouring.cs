/*
 * Spends the shared pool of bonus experience on the selected hero, or on the account's awakening
 * level once that hero has reached the top ordinary level. ReqUseAwakenBonusExp checks, locks and
 * sends one pour; its reply unlocks, credits the hero, stores what is left and redraws. The lock
 * lets the held button call again at every interval without overlapping requests.
 */
using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

// Pouring the pool of bonus experience into a hero, a tenth of a level at a time, while the button is held.
public static partial class HallOfHero
{
    private const int PoursPerLevel = 10;
    private const string HeroNotOwned =
        "보유하지 않은 영웅에 각성 보너스 경험치를 주입하려고 한다!!! - ReqUseAwakenBonusExp";

    public static void ReqUseAwakenBonusExp()
    {
        if (PacketChecker.Instance.IsLock(PacketCheckType.HallOfHero_BonusExp))
            return;

        // Fixed here so that the reply credits this hero even if the selection changes meanwhile.
        var heroID = (int)SelectedHeroID;
        var isPlayed = heroID == MyHeroData.ZParamID;
        if (MyHero is null)
            Logger.error("메인히어로가 null이다!!! - ReqUseAwakenBonusExp");
        if (isPlayed && RefusesInBattle(T_SYSTEM_MESSAGE_HALLOFHERO_NOT_INTO_BONUSEXP))
            return;
        if (LevelOf(heroID) is not { } level)
        {
            Logger.error(HeroNotOwned);
            return;
        }

        var awakens = level >= Heroes.TopOrdinaryLevel;
        if (awakens && Awaken.AwakenLevel >= SharedConstants.MAX_AWAKEN_LEVEL)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_HALLOFHERO_NOT_INTO_BONUSEXP_MAXLEVEL);
            return;
        }

        // Kept for the reply: the poured amount is the pool before less the pool left, and a level
        // higher than before triggers the effect.
        var (poolBefore, levelBefore) = (Awaken.BonusExp, awakens ? Awaken.AwakenLevel : level);
        PacketChecker.Instance.ForceLock(PacketCheckType.HallOfHero_BonusExp);
        SoundHelper.startSound(Constants.GAUZE_BAR_SOUND);
        Server.ReqUseAwakenBonusExp(
            isPlayed ? MyHeroData.HIDX : HeroEntryOf(heroID)!.HIDX,
            _GetReqBonusExp(heroID),
            (result, poolLeft, leveled) =>
            {
                PacketChecker.Instance.UnLock(PacketCheckType.HallOfHero_BonusExp);
                if (result != Error_HollOfHeros.SUCCESS)
                {
                    Logger.error("각성 경험치 주입 실패!!! - 받은 exp : {0}", poolLeft);
                    return;
                }

                // The played hero's level and the awakening level arrive in notices of their own.
                if (!awakens && !isPlayed)
                    Credit(HeroEntryOf(heroID), poolBefore - poolLeft, leveled);
                // Comes after Credit, which raises the level compared here.
                if ((awakens ? Awaken.AwakenLevel : LevelOf(heroID)) > levelBefore)
                    ShowLevelupEffect(awakens);
                // Stored before OnHeroSelected, which redraws from this value.
                Awaken.BonusExp = poolLeft;
                OnHeroSelected(SelectedHeroID);
            }
        );
    }

    private static int? LevelOf(int heroID) =>
        heroID == MyHeroData.ZParamID ? MyHeroData.Level : HeroEntryOf(heroID)?.Level;

    private static void Credit(HeroSimpleData2? hero, int exp, bool leveled)
    {
        hero?.Exp += exp;
        if (hero is null || !leveled)
            return;

        // One reply raises the hero by at most one level.
        hero.Level++;
        if (AnalyticsMain.Instance is { } analytics)
            analytics.SendLevelUpEvent(analytics.AttributionModule, hero.ZParamID, hero.Level);
    }

    private static int _GetReqBonusExp(int heroZParamID)
    {
        var level = LevelOf(heroZParamID) ?? 0;
        Heroes.GetStartAndEndExp(level, out var start, out var end);
        var span = level < Heroes.TopOrdinaryLevel ? end - start : Account.AwakenSpan;
        // Rounds up so that ten pours cover the level: a span of 1234 gives 1243 / 10 = 124, while
        // a pool of only 50 gives 50.
        return (int)Math.Min(Awaken.BonusExp, (span + PoursPerLevel - 1) / PoursPerLevel);
    }
}
